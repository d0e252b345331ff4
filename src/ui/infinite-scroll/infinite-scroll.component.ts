import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';

const PAGE_CONTENT = '.orv-page-content';

/** Asks for more of its list when the end of the list comes into view. */
@Component({
  selector: 'orv-infinite-scroll',
  template: `
    <div
      #scrollContainer
      [class.scrolls]="scrollListener() === 'element'"
      [attr.tabindex]="scrollListener() === 'element' ? 0 : null"
    >
      <div #content><ng-content /></div>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      min-height: 0;
    }
    .scrolls {
      overflow: auto;
      overscroll-behavior: contain;
    }
  `,
})
export class InfiniteScrollComponent {
  /** Whose scrolling counts: the window's, this component's own, or that of `selector`. */
  readonly scrollListener = input<'window' | 'element' | 'selector'>('window');
  /** Pixels below the visible part that count as the end. */
  readonly distance = input(10);
  readonly selector = input<string>();

  readonly loadMore = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly scrollContainer = viewChild.required<ElementRef<HTMLElement>>('scrollContainer');
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  constructor() {
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const box = this.findBox();
      if (box) destroyRef.onDestroy(this.watch(box));
    });
  }

  /** Kept out of the template, so that scrolling redraws nothing. */
  private watch(box: Element) {
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Measured once the frame is on screen: within it, that would hold up the scrolling.
    const check = () => {
      timer ??= setTimeout(() => {
        timer = undefined;
        this.onScroll(box);
      });
    };
    const scrolled = this.scrollListener() === 'window' ? this.host.ownerDocument : box;
    scrolled.addEventListener('scroll', check, { passive: true });
    // A list shorter than its box never scrolls: it asks when it appears, or either one grows.
    const resized = new ResizeObserver(check);
    resized.observe(this.content().nativeElement);
    resized.observe(box);
    return () => {
      scrolled.removeEventListener('scroll', check);
      resized.disconnect();
      clearTimeout(timer);
    };
  }

  private onScroll(box: Element) {
    const isHidden = !this.content().nativeElement.offsetHeight;
    const remainder = Math.round(box.scrollHeight - box.scrollTop - box.clientHeight);
    if (!isHidden && Math.abs(remainder) < this.distance()) this.loadMore.emit();
  }

  private findBox(): Element | null {
    const document = this.host.ownerDocument;
    switch (this.scrollListener()) {
      case 'window':
        return document.documentElement;
      case 'element':
        return this.scrollContainer().nativeElement;
      case 'selector': {
        // The page beneath is still in the document: the nearest box is the list's own.
        const selector = this.selector() ?? PAGE_CONTENT;
        return (
          this.host.closest(selector) ??
          this.host.querySelector(selector) ??
          document.querySelector(selector)
        );
      }
    }
  }
}
