import { filter, fromEvent, timeInterval } from 'rxjs';

/** Each time that the customer comes back to the shop after at least so many milliseconds. */
export const backInView = (away: number) =>
  fromEvent(document, 'visibilitychange').pipe(
    timeInterval(),
    filter(({ interval }) => !document.hidden && interval >= away),
  );
