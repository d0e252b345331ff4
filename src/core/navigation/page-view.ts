import { ElementRef, inject, Service } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  merge,
  MonoTypeOperatorFunction,
  Observable,
  of,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import { backInView, LONG_ABSENCE } from '../dom/back-in-view';
import { changedInOtherTab } from '../storage/other-tabs';
import { CLIENTE_TOKEN_KEY } from '../storage/storage';

/**
 * Whether a page is the one on screen: the pages beneath it stay alive and go on listening. Each
 * page provides its own, and so does a frame with pages of its own: what covers it covers them.
 */
@Service({ autoProvided: false })
export class PageView {
  // Not a signal made into a stream: effects of a page that is covered don't run.
  private readonly inView$ = new BehaviorSubject(true);

  readonly isInView$: Observable<boolean> = combineLatest([this.inView$, frameInView()]).pipe(
    map(([page, frame]) => page && frame),
    distinctUntilChanged(),
  );
  readonly isInView = toSignal(this.isInView$, { requireSync: true });

  constructor() {
    const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    page.addEventListener('ionViewWillEnter', () => this.inView$.next(true));
    page.addEventListener('ionViewWillLeave', () => this.inView$.next(false));
  }

  /**
   * Each entry, the first included. Whoever comes back to the shop after an `absence` enters the page
   * on screen anew, and so does a visitor who has logged in in another tab. Counted from 0.
   */
  entries$(absence = LONG_ABSENCE): Observable<number> {
    const login$ = changedInOtherTab(CLIENTE_TOKEN_KEY).pipe(filter(({ oldValue }) => !oldValue));
    return this.isInView$.pipe(
      switchMap((isInView) =>
        isInView ? merge(backInView(absence), login$).pipe(startWith(null)) : EMPTY,
      ),
      map((_, entry) => entry),
    );
  }

  /** Acts at each entry. To be called while the caller is built. */
  onEnter(action: () => unknown, absence?: number) {
    this.entries$(absence).pipe(takeUntilDestroyed()).subscribe(action);
  }

  /** Holds the latest value back until the page is on screen again. */
  whenInView<T>(): MonoTypeOperatorFunction<T> {
    return (source$: Observable<T>) =>
      source$.pipe(
        switchMap((value) =>
          this.isInView$.pipe(
            filter(Boolean),
            take(1),
            switchMap(() => [value]),
          ),
        ),
      );
  }
}

/** Whether the frame around the page is on screen, if there is one. */
function frameInView(): Observable<boolean> {
  return inject(PageView, { skipSelf: true, optional: true })?.isInView$ ?? of(true);
}
