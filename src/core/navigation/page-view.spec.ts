/*
 * Counts how often a page's two readers run as the page is hidden, shown, left and entered again,
 * and as a login happens in another tab. Each check also resets the counts, so the steps build on
 * each other and their order matters.
 */
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LONG_ABSENCE, SHORT_ABSENCE } from '../dom/back-in-view';
import { CLIENTE_TOKEN_KEY } from '../storage/storage';
import { PageView } from './page-view';

const prices = vi.fn();
const cart = vi.fn();

@Component({ selector: 'orv-page', template: '', providers: [PageView] })
class Page {
  /**
   * `onEnter` needs the injection context, which the constructor has. Without an absence of its
   * own, `prices` waits for `LONG_ABSENCE`.
   */
  constructor() {
    inject(PageView).onEnter(prices);
    inject(PageView).onEnter(cart, SHORT_ABSENCE);
  }
}

/** How often each has been read since the last time. */
const reads = () =>
  [prices, cart].map((read) => {
    const { length } = read.mock.calls;
    read.mockClear();
    return length;
  });

it('a page looked at again after a while is a page entered', () => {
  vi.useFakeTimers();
  const page: HTMLElement = TestBed.createComponent(Page).nativeElement;
  const goElsewhere = (ms: number) => {
    const hidden = vi.spyOn(document, 'hidden', 'get');
    for (const isHidden of [true, false]) {
      hidden.mockReturnValue(isHidden);
      document.dispatchEvent(new Event('visibilitychange'));
      // Time passes only between hiding and showing, so `ms` is exactly the length of the absence.
      if (isHidden) vi.advanceTimersByTime(ms);
    }
  };
  const logInElsewhere = (oldValue: string | null) =>
    dispatchEvent(new StorageEvent('storage', { key: CLIENTE_TOKEN_KEY, oldValue }));
  expect(reads()).toEqual([1, 1]);

  goElsewhere(SHORT_ABSENCE - 1);
  expect(reads()).toEqual([0, 0]);
  goElsewhere(SHORT_ABSENCE);
  expect(reads()).toEqual([0, 1]);
  goElsewhere(LONG_ABSENCE);
  expect(reads()).toEqual([1, 1]);
  logInElsewhere(null);
  expect(reads()).toEqual([1, 1]);
  // Only a login without an old value counts as an entry; replacing another token doesn't.
  logInElsewhere('of another customer');
  expect(reads()).toEqual([0, 0]);

  page.dispatchEvent(new Event('ionViewWillLeave'));
  goElsewhere(LONG_ABSENCE);
  expect(reads()).toEqual([0, 0]);
  page.dispatchEvent(new Event('ionViewWillEnter'));
  expect(reads()).toEqual([1, 1]);
});
