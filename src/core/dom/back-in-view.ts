import { filter, fromEvent, timeInterval } from 'rxjs';

/** Long enough to have changed a cart or a shopping list in another tab, or on another device. */
export const SHORT_ABSENCE = 10_000;
/** Long enough for prices and offers to have changed. */
export const LONG_ABSENCE = 10 * 60_000;

/** Each time that the customer comes back to the shop after at least so many milliseconds. */
export const backInView = (away: number) =>
  fromEvent(document, 'visibilitychange').pipe(
    timeInterval(),
    filter(({ interval }) => !document.hidden && interval >= away),
  );
