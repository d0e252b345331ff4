/*
 * Shows an embedded player with a close button. The videoId input, a whole address or a bare id,
 * is reduced to an id and joined to the configured site. The component doesn't remove itself: the
 * button and the Escape key emit closeModal, and whoever opened it has to act on that.
 */
import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { returnFocus } from '@core/dom/return-focus';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { ENVIRONMENT } from '@core/settings/environment';
import { videoId } from './video-id';

/** The video service's player, floating over the page, which stays in use. */
@Component({
  selector: 'orv-video-modal',
  template: `
    @if (address(); as address) {
      <iframe
        title="YouTube video player"
        allow="accelerometer; autoplay; clipboard-write; encrypted-media; gyroscope; picture-in-picture"
        allowfullscreen
        [src]="address"
      ></iframe>
    }
    <button #close type="button" aria-label="Fechar vídeo" (click)="closeModal.emit($event)">
      <i class="icon-close"></i>
    </button>
  `,
  styleUrl: './video-modal.component.scss',
  host: {
    role: 'dialog',
    'aria-label': 'Vídeo',
    '[class.flat]': 'flat()',
    '[class.desktop]': 'isDesktop()',
    '(keydown.escape)': 'closeModal.emit($event)',
  },
})
export class VideoModalComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly videos = inject(ENVIRONMENT).videos;
  private readonly closeButton = viewChild.required<ElementRef<HTMLElement>>('close');

  readonly videoId = input('');
  /** From edge to edge; a wide window makes no difference. */
  readonly flat = input(false);

  readonly closeModal = output<Event>();

  /**
   * Empty when no id is found or no video site is configured; the template then leaves out the
   * iframe but keeps the button. Angular refuses a plain string as an iframe's source, hence the
   * bypass. Being computed, it keeps the same object between renders, so the player isn't loaded
   * again.
   */
  protected readonly address = computed(() => {
    const id = videoId(this.videoId());
    return (
      id &&
      this.videos &&
      this.sanitizer.bypassSecurityTrustResourceUrl(`${this.videos.siteUrl}/embed/${id}`)
    );
  });

  constructor() {
    returnFocus();
    // The button exists only once the view is rendered; reading the required query in the
    // constructor would throw.
    afterNextRender(() => this.closeButton().nativeElement.focus({ preventScroll: true }));
  }

  protected isDesktop() {
    return this.layoutUtils.isDesktop();
  }
}
