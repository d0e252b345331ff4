import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { ChoiceLabelDirective } from '../form-control/choice-label.directive';
import { RippleDirective } from '../ripple/ripple.directive';
import { RadioColor, RadioSet } from './radio-set';

/**
 * One choice of several, labelled by its content. A control that looks otherwise extends this class
 * and provides itself as a `RadioButtonComponent`, by which its group finds it.
 */
@Component({
  selector: 'orv-radio-button',
  imports: [ChoiceLabelDirective, RippleDirective],
  template: `
    <label
      orvChoiceLabel
      orvRipple
      rippleColor="color-primary-main"
      [rippleDisabled]="isDisabled()"
      [class]="groupColor()"
    >
      <input
        type="radio"
        class="orv-visually-hidden"
        [name]="groupName()"
        [checked]="isChecked()"
        [disabled]="isDisabled()"
        (click)="onClick()"
      />
      <span class="circle"></span>
      <span class="text"><ng-content /></span>
    </label>
  `,
  styleUrl: './radio-button.component.scss',
})
export class RadioButtonComponent {
  private readonly group = inject(RadioSet, { optional: true });

  readonly checked = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly name = input('');
  readonly value = input<unknown>('');
  /** A press on the chosen one takes the choice back. */
  readonly allowUncheck = input(false);
  readonly color = input<RadioColor>('primary');

  /** The user has pressed it and changed it. */
  readonly changed = output<RadioButtonComponent>();
  /** Also when another radio of the group was pressed. */
  readonly checkedChange = output<boolean>();

  readonly isChecked = linkedSignal(this.checked);
  readonly isDisabled = computed(() => this.disabled() || !!this.group?.isDisabled());
  protected readonly groupName = computed(() => this.group?.name() ?? this.name());
  protected readonly groupColor = computed(() => this.group?.color() ?? this.color());

  onClick() {
    if (this.isChecked() && !this.allowUncheck()) return;
    this.setChecked(!this.isChecked());
    if (this.isChecked()) this.group?.choose(this);
    this.changed.emit(this);
  }

  setChecked(isChecked: boolean) {
    if (isChecked === this.isChecked()) return;
    this.isChecked.set(isChecked);
    this.checkedChange.emit(isChecked);
  }
}
