import { computed, Directive, inject, input, model, output } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';

/** Inputs, outputs and closing rules of everything that stands in a modal frame. */
@Directive()
export abstract class ModalBaseDirective {
  private readonly layoutUtils = inject(LayoutUtilsService);

  /** The user can't close it. */
  readonly disabled = input(false);
  /** A sheet at the bottom edge; only phones have it. */
  readonly bottom = input(false);
  readonly open = model(false);
  readonly showCloseButton = input(true);
  readonly fullscreen = input(false);
  readonly large = input(false);
  readonly ultraLarge = model(false);
  readonly paddingZoom = model(false);

  readonly closeClick = output<void>();
  readonly afterClose = output<void>();

  protected readonly isMobile = this.layoutUtils.isMobileUserAgent();
  protected readonly isTablet = this.layoutUtils.isTabletUserAgent();
  protected readonly isBottom = computed(() => this.bottom() && this.isMobile);

  handleClick() {
    if (this.disabled()) return;
    this.open.set(false);
    this.closeClick.emit();
    this.ultraLarge.set(false);
    this.paddingZoom.set(false);
  }
}
