/*
 * Checks how long a ripple lasts and which of two nested hosts draws it. Events are fired at the
 * inner host and bubble to the outer one, and fake timers stop the clock just before and at the
 * removal.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RippleDirective } from './ripple.directive';

@Component({
  imports: [RippleDirective],
  template: `<div id="outer" orvRipple><p id="inner" orvRipple [rippleDisabled]="off()"></p></div>`,
})
class Host {
  readonly off = signal(false);
}

describe('RippleDirective', () => {
  it('shows one circle, in the innermost enabled host, until the release is 300 ms past', () => {
    vi.useFakeTimers();
    const fixture = TestBed.createComponent(Host);
    fixture.detectChanges();
    const element: HTMLElement = fixture.nativeElement;
    const inner = element.querySelector('#inner');
    const fire = (type: string) => inner?.dispatchEvent(new MouseEvent(type, { bubbles: true }));
    // Each circle lies in a container within its host, so the id is two parents up.
    const hosts = () =>
      [...element.querySelectorAll('.orv-ripple')].map((c) => c.parentElement?.parentElement?.id);

    fire('mousedown');
    // A second press without a release replaces the first container, which leaves one circle.
    fire('mousedown');
    expect(hosts()).toEqual(['inner']);
    fire('mouseup');
    vi.advanceTimersByTime(299);
    expect(hosts()).toEqual(['inner']);
    vi.advanceTimersByTime(1);
    expect(hosts()).toEqual([]);

    fixture.componentInstance.off.set(true);
    fixture.detectChanges();
    // A disabled host returns before it marks the event as answered, so the outer one still draws.
    fire('mousedown');
    expect(hosts()).toEqual(['outer']);
  });
});
