import { BehaviorSubject } from 'rxjs';

const scrolling = new BehaviorSubject(false);
const isSmallestHeader = new BehaviorSubject(false);

/** What the storefront's header looks like at this moment: toasts place themselves below it. */
export const HeaderScrollState = {
  scrolling$: scrolling.asObservable(),
  isSmallestHeader$: isSmallestHeader.asObservable(),

  set smallestHeader(smallest: boolean) {
    isSmallestHeader.next(smallest);
  },

  /** To be called when the window has been scrolled. */
  onScroll() {
    scrolling.next(window.scrollY > 2);
  },
};
