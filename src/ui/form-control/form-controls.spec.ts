/*
 * Binds a checkbox, a radio group and a select to one `FormControl`, so a single value has to show
 * in all three alike. Outputs call `report`, which stores what was announced beside what the form
 * held at that instant. That pair makes the order visible: had an output fired before the form was
 * told, the second entry would still be the old value.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CheckboxComponent } from '../checkbox/checkbox.component';
import { RadioButtonComponent } from '../radio/radio-button.component';
import { RadioGroupComponent } from '../radio/radio-group.component';
import { SelectComponent } from '../select/select.component';

@Component({
  imports: [
    CheckboxComponent,
    RadioButtonComponent,
    RadioGroupComponent,
    ReactiveFormsModule,
    SelectComponent,
  ],
  template: `
    <orv-checkbox [formControl]="control" (checkboxValueChange)="report($event)" />
    <orv-radio-group [formControl]="control" (valueChange)="report('valueChange')">
      @for (option of options(); track $index) {
        <orv-radio-button [value]="option.value" (changed)="report($event.value())" />
      }
    </orv-radio-group>
    <orv-select
      [formControl]="control"
      [options]="options()"
      (itemSelected)="report($event.value)"
    />
  `,
})
class HostComponent {
  readonly control = new FormControl<unknown>(true);
  readonly options = signal([
    { value: true, text: 'Sim' },
    { value: false, text: 'Não' },
  ]);
  /** What an output gave, and what the form held at that moment. */
  readonly reports: unknown[][] = [];

  /**
   * The radio group passes the fixed text `valueChange`, so an announcement by the group itself
   * would stand out in the list.
   */
  report(value: unknown) {
    this.reports.push([value, this.control.value]);
  }
}

describe('Form controls', () => {
  async function create() {
    const fixture = TestBed.createComponent(HostComponent);
    await fixture.whenStable();
    const find = <E extends Element>(selector: string) =>
      [...fixture.nativeElement.querySelectorAll(selector)] as E[];
    // One snapshot of all three: the checkbox's state, each radio's state in order, and the
    // select's text. For `true` that is `[true, [true, false], 'Sim']`.
    const shown = () => [
      find<HTMLInputElement>('[type=checkbox]')[0].checked,
      find<HTMLInputElement>('[type=radio]').map(({ checked }) => checked),
      find<HTMLInputElement>('[role=combobox]')[0].value,
    ];
    const host = fixture.componentInstance;
    return { fixture, find, shown, host };
  }

  it('show what the form writes; only the select announces it, once', async () => {
    const { fixture, shown, host } = await create();
    expect(shown()).toEqual([true, [true, false], 'Sim']);
    expect(host.reports).toEqual([[true, true]]);

    host.control.setValue(false);
    await fixture.whenStable();
    expect(shown()).toEqual([false, [false, true], 'Não']);
    // Writing the same value again must add no report: the list below still has one entry for
    // `true` and one for `false`.
    host.control.setValue(false);
    await fixture.whenStable();
    expect(host.reports).toEqual([
      [true, true],
      [false, false],
    ]);
    // Values written by the form are no act of the user, so they must not mark the control as
    // touched.
    expect(host.control.touched).toBe(false);

    // `reset` makes the value `null`, which matches neither option: no radio is checked and the
    // select's text is empty.
    host.control.reset();
    await fixture.whenStable();
    expect(shown()).toEqual([false, [false, false], '']);
  });

  it.each([
    'orv-checkbox input',
    'orv-radio-button:nth-child(2) input',
    'orv-dropdown-item:nth-child(3)',
  ])('tell the form first of a change by the user: %s', async (selector) => {
    const { find, host } = await create();
    // Drops the select's announcement of the initial value, so that only the effect of the click
    // is compared.
    host.reports.length = 0;
    find<HTMLElement>(selector)[0].click();
    // Read straight after the click, with no wait: the form and the output must both have been
    // served synchronously. The second `false` proves that the form already had the new value.
    expect(host.reports).toEqual([[false, false]]);
    expect(host.control.touched).toBe(true);
  });

  it('keep the choice of the form when their options are replaced', async () => {
    const { fixture, shown, host } = await create();
    // The order is reversed along with the texts. The radios are tracked by index, so the existing
    // ones get new values, and the check has to move from the first to the second while the
    // control stays `true`.
    host.options.set([
      { value: false, text: 'Nunca' },
      { value: true, text: 'Sempre' },
    ]);
    await fixture.whenStable();
    expect(shown()).toEqual([true, [false, true], 'Sempre']);
  });

  it('take no change while the form has disabled them', async () => {
    const { fixture, find, host } = await create();
    // Angular passes the disabled state on to the accessor of each bound control.
    host.control.disable();
    await fixture.whenStable();
    expect(find<HTMLInputElement>('input').every(({ disabled }) => disabled)).toBe(true);
  });
});
