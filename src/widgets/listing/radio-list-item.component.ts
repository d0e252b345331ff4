/*
 * Draws a radio choice as a full row: a label around a native radio input that is hidden from
 * sight only, so keyboard and group behaviour stay with the browser. State and click handling come
 * from RadioButtonComponent, and the row adds just its text and look. The tint follows the input's
 * own checked state through :has, with no class to keep in step. The class also provides itself
 * under the token of its base, so whatever looks for a RadioButtonComponent finds this row too.
 */
import { Component, input } from '@angular/core';
import { ChoiceLabelDirective } from '@ui/form-control/choice-label.directive';
import { RadioButtonComponent } from '@ui/radio/radio-button.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';

/** One choice of several as a row that is tinted while it is chosen. */
@Component({
  selector: 'orv-radio-list-item',
  imports: [ChoiceLabelDirective, RippleDirective],
  template: `
    <label orvChoiceLabel orvRipple rippleColor="color-complementary-second-main">
      <input
        type="radio"
        class="orv-visually-hidden"
        [name]="groupName()"
        [checked]="isChecked()"
        [disabled]="isDisabled()"
        (click)="onClick()"
      />
      {{ label() }}
    </label>
  `,
  styles: `
    label {
      display: block;
      padding: var(--space-1) var(--space-3);
      border-radius: var(--corner-md);
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-sm);
      cursor: pointer;
      transition: background var(--quick);

      &:has(:checked) {
        background: var(--orv-color-complementary-second-main);
        color: var(--orv-color-complementary-second-contrast);
        font-weight: 700;
      }
      &:has(:focus-visible) {
        outline: 2px solid var(--orv-color-secondary-main);
      }
    }
    @media (hover: hover) {
      label:hover:not(:has(:checked)) {
        background: var(--orv-color-complementary-main);
        color: var(--orv-color-complementary-contrast);
      }
    }
  `,
  providers: [{ provide: RadioButtonComponent, useExisting: RadioListItemComponent }],
})
export class RadioListItemComponent extends RadioButtonComponent {
  /**
   * Plain text inside the label element, which makes it the accessible name of the input as well.
   */
  readonly label = input('');
}
