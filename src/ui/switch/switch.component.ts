/*
 * Draws a button for each option given and keeps the chosen one in a two-way model. A press goes
 * through `checkOption`, which stores the option and then emits it. Options are compared by
 * identity throughout, in the template as in the model, so the page has to pass the same objects
 * each time.
 */
import { Component, computed, input, model, output } from '@angular/core';
import { isOnlyOneEnable } from '@core/format/text';
import { RippleDirective } from '../ripple/ripple.directive';

export interface SwitchOption {
  label: string;
  /** Class of the icon before the label. */
  icon: string;
  disabled?: boolean;
}

/** Two or three options side by side in one frame, of which the chosen one is filled. */
@Component({
  selector: 'orv-switch',
  imports: [RippleDirective],
  template: `
    <div class="frame" role="group" [class.disabled]="isOnlyOneEnabled()">
      @for (option of options(); track option) {
        <button
          type="button"
          orvRipple
          rippleColor="color-primary-main"
          [rippleDisabled]="!!option.disabled"
          [class]="option === optionChecked() ? 'active' : 'inactive'"
          [class.disabled]="option.disabled"
          [disabled]="option.disabled"
          [attr.aria-pressed]="option === optionChecked()"
          (click)="checkOption(option)"
        >
          <i [class]="option.icon" aria-hidden="true"></i>
          {{ option.label }}
        </button>
      }
    </div>
  `,
  styleUrl: './switch.component.scss',
})
export class SwitchComponent<Option extends SwitchOption> {
  readonly firstOption = input.required<Option>();
  readonly secondOption = input.required<Option>();
  readonly thirdOption = input<Option>();
  /** One of the three records themselves, not a copy. */
  readonly optionChecked = model<Option>();

  /**
   * Emits on every press, even of the option already chosen. The model's own change event stays
   * quiet then, because its value is the same.
   */
  readonly changedItemActive = output<Option>();

  /**
   * Leaves out a third option that was not given, so the template draws two buttons or three.
   */
  protected readonly options = computed(() =>
    [this.firstOption(), this.secondOption(), this.thirdOption()].filter((option) => !!option),
  );
  /**
   * Puts a class on the frame only; whether a button can be pressed still depends on its own
   * `disabled`.
   */
  protected readonly isOnlyOneEnabled = computed(() => isOnlyOneEnable(this.options()));

  protected checkOption(option: Option) {
    // Set before emitting, so that a listener that reads the model finds the new choice.
    this.optionChecked.set(option);
    this.changedItemActive.emit(option);
  }
}
