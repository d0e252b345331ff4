/*
 * Turns the state of a toast into class names and a vertical offset, and turns touches into a
 * request to close. It doesn't remove itself: it emits closeClick, and its owner then sets
 * isLeaveAnimation, which switches the motion class. Touches are heard on the whole document,
 * where the start decides whether the end counts. The owner also calls countPlaces to learn how
 * much room the toast takes.
 */
import { Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { HeaderScrollState } from '@core/layout/header-scroll-state';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { IsApp } from '@core/settings/tokens';
import { MessageBaseDirective } from './message-base.directive';

/** Height of a toast's place, in rem. */
const PLACE = 4.375;

type Direction = 'top' | 'left' | 'right';

/** A toast. What lies beneath can be pressed through it, unless the toast itself leads somewhere. */
@Component({
  selector: 'orv-message',
  templateUrl: './message.component.html',
  styleUrl: './message.component.scss',
  host: {
    '[class]': 'classes()',
    '[style.--above.rem]': 'above()',
    '[attr.role]': "type() === 'error' ? 'alert' : 'status'",
    '(click)': 'onClick($event)',
    '(document:touchstart)': 'onTouchStart($event)',
    '(document:touchend)': 'onTouchEnd($event)',
  },
})
export class MessageComponent extends MessageBaseDirective {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly isApp = inject(IsApp);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly title = input('');
  readonly subtitle = input('');
  readonly isLeaveAnimation = input(false);
  /** Somebody answers a press on it. */
  readonly isPressable = input(false);

  private readonly scrolling = toSignal(HeaderScrollState.scrolling$, { initialValue: false });
  private readonly isSmallestHeader = toSignal(HeaderScrollState.isSmallestHeader$, {
    initialValue: false,
  });
  private readonly swiped = signal<Direction | null>(null);
  private touchStart?: Touch;

  /** What the toasts above it take. */
  protected readonly above = computed(() => this.totalOpenMessages() * PLACE);

  protected readonly classes = computed(() => {
    const desktop = this.layoutUtils.isDesktop();
    // On a desktop a toast comes and goes at the right. Elsewhere it comes from the top and leaves
    // as it was swiped, or to the left when no direction was found.
    const out = desktop ? 'right' : (this.swiped() ?? 'left');
    const motion = this.isLeaveAnimation()
      ? `slide-out-${out}`
      : `slide-in-${desktop ? 'right' : 'top'}`;
    const flags = {
      mobile: !desktop,
      site: !this.isApp,
      scrolling: this.scrolling(),
      'less-space-from-top': this.isSmallestHeader() && !this.scrolling(),
      pressable: this.isPressable(),
    };
    const names = Object.entries(flags).flatMap(([name, on]) => (on ? name : []));
    return [this.type(), motion, ...names].join(' ');
  });

  /** A long text takes several places. */
  countPlaces() {
    const rem = parseFloat(getComputedStyle(this.host.ownerDocument.documentElement).fontSize);
    // With 16 px to the rem a place is 70 px, so a toast of 100 px takes 2. One without a height
    // still counts as 1.
    return Math.ceil(this.host.offsetHeight / (PLACE * rem)) || 1;
  }

  protected close(event: Event) {
    event.preventDefault();
    this.closeClick.emit();
  }

  protected onTouchStart({ changedTouches: [touch] }: TouchEvent) {
    const { left, right, top, bottom } = this.host.getBoundingClientRect();
    const { clientX: x, clientY: y } = touch;
    const isOnToast = x >= left && x <= right && y >= top && y <= bottom;
    // A touch that begins elsewhere clears the former start, so its end closes nothing.
    this.touchStart = isOnToast ? touch : undefined;
  }

  /** Any touch of a toast sends it away, in the direction of the swipe. */
  protected onTouchEnd({ changedTouches: [end] }: TouchEvent) {
    const start = this.touchStart;
    if (!start) return;
    const right = end.screenX - start.screenX;
    const distances: [Direction, number][] = [
      ['top', start.screenY - end.screenY],
      ['left', -right],
      ['right', right],
    ];
    // Moving 40 px left and 10 px up gives left 40, top 10, right -40: left wins over 10. A tap, a
    // straight pull downwards or a tie has no clear winner and gives null.
    const [[direction, longest], [, second]] = distances.sort(([, a], [, b]) => b - a);
    // Must be set before closeClick, so that the direction is known when the leaving class is
    // chosen.
    this.swiped.set(longest > Math.max(second, 0) ? direction : null);
    this.closeClick.emit();
  }
}
