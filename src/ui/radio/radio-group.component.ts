import { Component, contentChildren, effect, input, linkedSignal, output } from '@angular/core';
import { FormControlBaseDirective } from '../form-control/form-control-base.directive';
import { RadioButtonComponent } from './radio-button.component';
import { RadioColor, RadioSet } from './radio-set';

let groups = 0;

/**
 * Keeps one of the radios in its content chosen. Which one it is comes from the form, from `value`
 * or `default`, or, where none of them is given, from the radios' own `checked`.
 */
@Component({
  selector: 'orv-radio-group',
  template: `
    @if (label()) {
      <p class="caption orv-text-ellipsis" [id]="captionId">{{ label() }}</p>
    }
    <div [class]="['items', direction()]" [class.wrap]="wrap()" [class.visible]="visible()">
      <ng-content />
    </div>
  `,
  styleUrl: './radio-group.component.scss',
  providers: [{ provide: RadioSet, useExisting: RadioGroupComponent }],
  host: {
    role: 'radiogroup',
    '[attr.aria-labelledby]': 'label() ? captionId : null',
    '[attr.aria-disabled]': 'isDisabled() || null',
  },
})
export class RadioGroupComponent extends FormControlBaseDirective<unknown> implements RadioSet {
  protected readonly captionId = `orv-radio-group-label-${groups}`;

  readonly default = input<unknown>();
  readonly value = input<unknown>();
  readonly direction = input<'vertical' | 'horizontal'>('vertical');
  readonly wrap = input(false);
  /** What overflows a row shows, where it would scroll. */
  readonly visible = input(false);
  readonly color = input<RadioColor>('primary');
  readonly name = input(`orv-radio-group-${groups++}`);
  readonly label = input('');

  /** Silent where a form hears of the choice. */
  readonly valueChange = output<unknown>();

  /** Undefined while nobody has given the group a value. */
  protected override readonly current = linkedSignal<unknown>(() => {
    const value = this.value();
    return value === undefined ? this.default() || undefined : value;
  });
  private readonly radios = contentChildren(RadioButtonComponent, { descendants: true });

  constructor() {
    super();
    effect(() => {
      const value = this.current();
      if (value === undefined) return;
      for (const radio of this.radios()) radio.isChecked.set(radio.value() === value);
    });
  }

  choose(chosen: RadioButtonComponent) {
    for (const radio of this.radios()) if (radio !== chosen) radio.setChecked(false);
    const value = chosen.value();
    if (this.propagateChange || this.current() !== undefined) this.change(value);
    if (!this.propagateChange) this.valueChange.emit(value);
  }
}
