import { ComponentRef, inject, Service } from '@angular/core';
import { ComponentInjector } from '@core/overlays/component-injector';
import { VideoModalComponent } from './video-modal.component';

/** Plays one video at a time; it goes on while the customer moves to another screen. */
@Service()
export class VideoModalService {
  private readonly componentInjector = inject(ComponentInjector);
  private modal?: ComponentRef<VideoModalComponent>;

  play(videoId: string, flat = false) {
    this.close();
    this.modal = this.componentInjector.show(VideoModalComponent, { videoId, flat });
    this.modal.instance.closeModal.subscribe(() => this.close());
  }

  close() {
    if (this.modal) this.componentInjector.destroyComponentInApplication(this.modal);
    this.modal = undefined;
  }
}
