/*
 * Checks how a radio group and its radios share one choice, through a host page that logs their
 * outputs in order. The group holds a plain radio and a pill, so both kinds must be found and
 * unchecked alike. The host's signals play the page's data, and the log tells reported changes
 * from silent ones.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RadioButtonComponent } from './radio-button.component';
import { RadioGroupComponent } from './radio-group.component';
import { RadioPillComponent } from './radio-pill.component';

@Component({
  imports: [RadioButtonComponent, RadioGroupComponent, RadioPillComponent],
  template: `
    <orv-radio-group [value]="value()" [default]="default()" (valueChange)="log('group ' + $event)">
      <orv-radio-button
        value="a"
        [checked]="value() === undefined && !default()"
        [allowUncheck]="true"
        (checkedChange)="log('a ' + $event)"
        (click)="log('press')"
      />
      <orv-radio-pill value="b" label="B" (checkedChange)="log('b ' + $event)" />
    </orv-radio-group>
  `,
})
class HostComponent {
  /**
   * Undefined leaves the choice to the default or to the radios themselves; null is a value like
   * others, which no radio here has.
   */
  readonly value = signal<string | null | undefined>(undefined);
  readonly default = signal('');
  readonly events: string[] = [];

  log(event: string) {
    this.events.push(event);
  }
}

describe('RadioGroupComponent', () => {
  const fixture = () => TestBed.createComponent(HostComponent);
  const inputs = ({ nativeElement }: { nativeElement: HTMLElement }) => [
    ...nativeElement.querySelectorAll('input'),
  ];

  it('moves the choice and reports each change once', async () => {
    const host = fixture();
    await host.whenStable();
    const { events } = host.componentInstance;
    const [a, b] = inputs(host);
    expect([a.checked, b.checked, a.name === b.name]).toEqual([true, false, true]);

    b.click();
    b.click();
    // The pressed radio reports first, then the one it replaces, and the group last. The second
    // press adds nothing, as a chosen radio without allowUncheck ignores it.
    expect(events).toEqual(['b true', 'a false', 'group b']);
    await host.whenStable();
    expect([a.checked, b.checked]).toEqual([false, true]);
  });

  it('lets a press take back a choice, and hands the press on once', async () => {
    const host = fixture();
    await host.whenStable();
    // A label's click is followed by one on its input, and both would normally bubble up to the
    // host. A single 'press' after 'a false' shows that only the input's click gets there. The
    // group stays silent, as it is told only of a radio that ends up checked.
    inputs(host)[0].closest('label')?.click();
    expect(host.componentInstance.events).toEqual(['a false', 'press']);
  });

  it('follows the value given by the page without reporting it', async () => {
    const host = fixture();
    const { default: initial, events, value } = host.componentInstance;
    initial.set('b');
    await host.whenStable();
    const checked = () => inputs(host).map((input) => input.checked);
    expect(checked()).toEqual([false, true]);
    value.set('a');
    await host.whenStable();
    expect(checked()).toEqual([true, false]);
    // The default is still 'b' here, but only undefined falls back to it.
    value.set(null);
    await host.whenStable();
    expect(checked()).toEqual([false, false]);
    // The group's effect sets isChecked directly, past setChecked, which would emit.
    expect(events).toEqual([]);
  });
});
