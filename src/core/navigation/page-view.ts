import { ElementRef, inject, Service } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  merge,
  MonoTypeOperatorFunction,
  Observable,
  of,
  switchMap,
  take,
} from 'rxjs';
import { backInView } from '../dom/back-in-view';

const LONG_AWAY = 10 * 60_000;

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
   * Acts at each entry, the first included, and when the customer comes back to the page after a
   * long time elsewhere. To be called while the caller is built.
   */
  onEnter(action: () => unknown) {
    merge(this.isInView$, backInView(LONG_AWAY).pipe(map(() => this.isInView())))
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(action);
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
