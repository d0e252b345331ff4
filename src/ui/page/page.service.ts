/*
 * Keeps at most one text on screen: opening another while one is open only changes its inputs, so
 * `closed` is subscribed to once per component.
 */
import { ComponentRef, inject, Service } from '@angular/core';
import { ComponentInjector, setInputs } from '@core/overlays/component-injector';
import { PageComponent } from './page.component';

/** A text of the branch over the whole screen, such as its terms during sign-up. */
@Service()
export class PageService {
  private readonly componentInjector = inject(ComponentInjector);
  private pageComponent?: ComponentRef<PageComponent>;

  openPage(page: { title: string; text: string }) {
    if (!this.pageComponent) {
      this.pageComponent = this.componentInjector.createComponentInApplication(PageComponent);
      this.pageComponent.instance.closed.subscribe(() => this.closePage());
    }
    setInputs(this.pageComponent, page);
  }

  closePage() {
    if (this.pageComponent) void this.componentInjector.remove(this.pageComponent);
    // Forgotten without waiting for the removal, so that `openPage` can create a new one
    // meanwhile.
    this.pageComponent = undefined;
  }

  isOpened() {
    return !!this.pageComponent;
  }
}
