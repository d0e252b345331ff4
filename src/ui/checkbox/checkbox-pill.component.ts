/*
 * Draws a checkbox whose native input lies inside the label, so a press on the text reaches the
 * input as a click, and so does the space key. The handler sits on the input because a press on
 * the label makes two clicks bubble through the label, which would switch the choice twice.
 */
import { Component, input } from '@angular/core';
import { ChoiceLabelDirective } from '../form-control/choice-label.directive';
import { RippleDirective } from '../ripple/ripple.directive';
import { CheckboxBaseDirective, LabelSize } from './checkbox-base.directive';

/** A choice of a filter, tinted while it is on. */
@Component({
  selector: 'orv-checkbox-pill',
  imports: [ChoiceLabelDirective, RippleDirective],
  template: `
    <label
      orvChoiceLabel
      orvRipple
      rippleColor="color-primary-main"
      [rippleDisabled]="isDisabled()"
      [class]="'label-size__' + labelSize()"
      [class.rounded]="rounded()"
    >
      <input
        type="checkbox"
        class="orv-visually-hidden"
        [attr.aria-label]="ariaLabel()"
        [checked]="current()"
        [disabled]="isDisabled()"
        (click)="checkOption()"
      />
      {{ label() }}
    </label>
  `,
  styleUrl: './checkbox-pill.component.scss',
})
export class CheckboxPillComponent extends CheckboxBaseDirective {
  /**
   * Replaces the `md` of the base; the value ends up in the class, here `label-size__sm`.
   */
  override readonly labelSize = input<LabelSize>('sm');
  readonly rounded = input(false);
}
