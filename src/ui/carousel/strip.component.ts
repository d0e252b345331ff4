import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { isStill } from '@core/dom/is-still';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { ScrollableService } from '@core/scroll/scrollable.service';

/**
 * A row that scrolls sideways: by touch, or pulled with the mouse, on a phone, with arrows in a wide
 * window. Its items are the elements directly inside it and keep their own width. `--strip-gap`
 * stands between them, `--strip-inset` before the first and after the last.
 */
@Component({
  selector: 'orv-strip',
  templateUrl: './strip.component.html',
  styleUrl: './strip.component.scss',
  // The items come from the caller.
  encapsulation: ViewEncapsulation.None,
  providers: [ScrollableService],
  host: {
    '[class.more-before]': 'hasArrows() && !atStart()',
    '[class.more-after]': 'hasArrows() && !atEnd()',
  },
})
export class StripComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly scrollableService = inject(ScrollableService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly sliderRef = viewChild.required<ElementRef<HTMLElement>>('slider');

  /** Unless given: in a wide window. */
  readonly arrows = input<boolean>();
  /**
   * Milliseconds that each item stays. With them the strip turns by itself, begins anew after the
   * last item, and has marks.
   */
  readonly stays = input<readonly number[]>([]);

  /** The item at the start of the view. */
  readonly index = signal(0);
  protected readonly marks = signal<readonly number[]>([]);

  protected readonly atStart = signal(true);
  protected readonly atEnd = signal(true);
  protected readonly isEndless = computed(() => this.stays().length > 1 && this.marks().length > 1);

  constructor() {
    afterNextRender(() => {
      // Not in the template, where each step of the scrolling would have Angular look for changes.
      this.slider.addEventListener('scroll', () => this.index.set(this.findIndex()), {
        passive: true,
      });
    });
    afterRenderEffect((onCleanup) => {
      onCleanup(
        this.hasArrows() ? this.watchEdges() : this.scrollableService.listenTo(this.slider),
      );
    });
    afterRenderEffect((onCleanup) => {
      if (this.stays().length > 1) onCleanup(this.watchWidth());
    });
    effect((onCleanup) => {
      if (!this.isEndless()) return;
      const timer = setInterval(() => this.turn(), this.stays()[this.index()]);
      onCleanup(() => clearInterval(timer));
    });
  }

  goTo(index: number) {
    const stops = this.stops;
    this.slider.scrollTo({
      left: stops.at(Math.min(index, stops.length - 1)),
      behavior: isStill() ? 'instant' : 'smooth',
    });
  }

  protected hasArrows() {
    return this.arrows() ?? this.layoutUtils.isDesktop();
  }

  /** Brings what follows the items in view; the large ones that turn come one by one. */
  protected next() {
    if (this.isEndless()) return this.goTo((this.index() + 1) % this.marks().length);
    const end = this.slider.scrollLeft + this.slider.clientWidth + 1;
    this.goTo(this.items.findIndex((item) => item.offsetLeft + item.offsetWidth > end));
  }

  protected previous() {
    if (this.isEndless()) return this.goTo(this.index() - 1);
    const { items, slider } = this;
    const [nearest] = items.filter((item) => item.offsetLeft < slider.scrollLeft - 1).slice(-1);
    if (!nearest) return;
    const start = nearest.offsetLeft + nearest.offsetWidth - slider.clientWidth;
    this.goTo(items.findIndex((item) => item.offsetLeft - items[0].offsetLeft >= start));
  }

  private get slider() {
    return this.sliderRef().nativeElement;
  }

  private get items() {
    return [...this.slider.querySelectorAll<HTMLElement>(':scope > :not(.edge)')];
  }

  /** Where the strip can stop: at each item, until the last ones are in view together. */
  private get stops() {
    const { items, slider } = this;
    const end = Math.max(slider.scrollWidth - slider.clientWidth, 0);
    const starts = items.map((item) => item.offsetLeft - items[0].offsetLeft);
    return [...starts.filter((start) => start < end - 1), end];
  }

  private findIndex() {
    const { scrollLeft } = this.slider;
    return this.stops.findIndex(
      (stop, i, stops) => scrollLeft < (stop + (stops[i + 1] ?? Infinity)) / 2,
    );
  }

  /** There is a mark for each stop. The browser tells the first width once it has drawn the strip. */
  private watchWidth() {
    const observer = new ResizeObserver(() => this.marks.set(this.stops.map((_, i) => i)));
    observer.observe(this.slider);
    return () => observer.disconnect();
  }

  /** An arrow with nothing on its side goes. */
  private watchEdges() {
    const [start, end] = this.slider.querySelectorAll(':scope > .edge');
    const observer = new IntersectionObserver(
      (entries) => {
        for (const { target, isIntersecting } of entries) {
          (target === start ? this.atStart : this.atEnd).set(isIntersecting);
        }
      },
      { root: this.slider },
    );
    observer.observe(start);
    observer.observe(end);
    return () => observer.disconnect();
  }

  private turn() {
    const isInUse =
      (matchMedia('(hover: hover)').matches && this.host.matches(':hover')) ||
      this.host.querySelector(':focus-visible');
    const isSeen = !this.host.ownerDocument.hidden;
    if (isSeen && !isInUse && !isStill()) this.next();
  }
}
