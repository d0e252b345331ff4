/*
 * Puts the list into the second of two page contents and scrolls one of them, with heights that
 * are made up. It shows which box is listened to and how near the end counts.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { InfiniteScrollComponent } from './infinite-scroll.component';

@Component({
  imports: [InfiniteScrollComponent],
  template: `
    <section id="beneath" class="orv-page-content"></section>
    <section id="own" class="orv-page-content">
      <orv-infinite-scroll scrollListener="selector" (loadMore)="asked.set(asked() + 1)" />
    </section>
  `,
})
class Host {
  readonly asked = signal(0);
}

describe('InfiniteScrollComponent', () => {
  beforeEach(() => {
    vi.stubGlobal(
      'ResizeObserver',
      class {
        observe = vi.fn();
        disconnect = vi.fn();
      },
    );
  });
  afterEach(() => vi.restoreAllMocks());

  it.each([
    ['own', 9.4, 300, 1],
    ['own', 9.6, 300, 0],
    ['own', -3, 300, 1],
    ['own', 0, 0, 0],
    ['beneath', 0, 300, 0],
  ])('scrolled in #%s to %f px above the end, a list %i px high asks %i times', async (...args) => {
    const [id, remainder, height, expected] = args;
    vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(height);
    // With scrollTop at 0 the remainder is what was added to 500: 9.4 rounds to 9, below the
    // distance of 10, while 9.6 rounds to 10 and asks for nothing.
    vi.spyOn(Element.prototype, 'scrollHeight', 'get').mockReturnValue(500 + remainder);
    vi.spyOn(Element.prototype, 'clientHeight', 'get').mockReturnValue(500);
    const fixture = TestBed.createComponent(Host);
    await fixture.whenStable();
    fixture.nativeElement.querySelector(`#${id}`).dispatchEvent(new Event('scroll'));
    // The component measures in a timeout; this later one ends after it.
    await new Promise((resolve) => setTimeout(resolve));
    expect(fixture.componentInstance.asked()).toBe(expected);
  });
});
