import { computed, DestroyRef, DOCUMENT, inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { filter, firstValueFrom, fromEvent, merge, timer } from 'rxjs';
import { navigationSettled } from './navigation-settled';

/** So soon the browser begins to step back, if it does. */
const LONGEST_WAIT = 500;

/** Two presses of one finger are at most so far apart, in milliseconds and in CSS pixels. */
const DOUBLE_PRESS = { time: 500, distance: 40 };

const getPath = (url: string) => url.split(/[?#]/)[0];

/**
 * One press leads to one page. Whoever presses twice means the button that has led on or back, not
 * what has come into its place: that button works once until the next page stands, and until then
 * nothing else is pressed at the same place.
 */
@Service()
export class PageChangeService {
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);
  private readonly router = inject(Router);

  /** The control that was pressed last, and the page, dialog or bar around it. */
  private pressed: Element | null = null;
  private surface: Element | null = null;
  private last?: MouseEvent;
  /** The one that has led on or back. */
  private spent: Element | null = null;
  /** Pages that are coming in: a frame may bring one of its own. */
  private readonly coming = new Set<EventTarget | null>();
  private latest = Promise.resolve();
  private readonly presses = signal(0);
  /** Something has been pressed, or a page asked for, and the customer waits for what comes of it. */
  readonly isAwaited = computed(() => this.presses() > 0 || !!this.router.currentNavigation());

  constructor() {
    this.listen('ionViewWillEnter').subscribe(({ target }) => this.coming.add(target));
    this.listen('ionViewDidEnter').subscribe(({ target }) => this.coming.delete(target));
    this.listen<MouseEvent>('click').subscribe((event) => this.onClick(event));
    this.router.events.subscribe((event) => {
      // Nothing in the shop was pressed for the browser's own step, and a changed query leaves no page.
      if (!(event instanceof NavigationStart) || event.navigationTrigger === 'popstate') return;
      if (getPath(event.url) !== getPath(this.router.url)) void this.nextPage();
    });
  }

  /** No page is awaited: the one that was asked for last stands, or hasn't come. */
  get settled(): Promise<void> {
    return this.latest;
  }

  /** For whoever has just asked for another page: ends once it stands, or when none comes. */
  nextPage(): Promise<void> {
    return (this.latest = this.waitForPage());
  }

  /** Counts a press until the returned function is called. */
  hold() {
    this.presses.update((presses) => presses + 1);
    return () => this.presses.update((presses) => presses - 1);
  }

  private async waitForPage() {
    const control = (this.spent = this.pressed);
    // Nothing comes where the browser has no page before.
    const nothing$ = timer(LONGEST_WAIT).pipe(filter(() => !this.router.currentNavigation()));
    await firstValueFrom(merge(navigationSettled(this.router), nothing$));
    if (this.coming.size) {
      await firstValueFrom(this.listen('ionViewDidEnter'), { defaultValue: null });
    }
    if (this.spent === control) this.spent = null;
  }

  private listen<E extends Event>(name: string) {
    const event$ = fromEvent<E>(this.document, name, { capture: true });
    return event$.pipe(takeUntilDestroyed(this.destroyRef));
  }

  private onClick(event: MouseEvent) {
    const target = event.target as Element;
    const control = target.closest('a, button') ?? target;
    const surface = target.closest('.ion-page, [role=dialog]');
    // Phones don't count the presses of a finger.
    const isRepeated = event.detail > 1 || (this.coming.size > 0 && this.isDouble(event));
    if ((isRepeated && surface !== this.surface) || control === this.spent) {
      event.preventDefault();
      event.stopImmediatePropagation();
      return;
    }
    this.pressed = control;
    this.surface = surface;
    this.last = event;
  }

  private isDouble({ clientX, clientY, detail, timeStamp }: MouseEvent) {
    const { last } = this;
    return (
      !!last &&
      // Keyboards press without a place.
      detail > 0 &&
      timeStamp - last.timeStamp < DOUBLE_PRESS.time &&
      Math.hypot(clientX - last.clientX, clientY - last.clientY) < DOUBLE_PRESS.distance
    );
  }
}
