/*
 * Wraps a native checkbox in a label, so that the browser itself handles clicks, keys and the
 * disabled state. A change made by the user runs inputChange, which updates the checked model and
 * then emits toggle; a value set by the parent only flows down into the checkbox.
 */
import { Component, input, model, output } from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';

/** Turns something on and off; its content is the label. */
@Component({
  selector: 'orv-toggle',
  imports: [RippleDirective],
  template: `
    <label
      orvRipple
      rippleColor="color-primary-main"
      rippleBorderRadius="100px"
      [rippleDisabled]="disabled()"
    >
      <input
        type="checkbox"
        role="switch"
        class="orv-visually-hidden"
        [checked]="checked()"
        [disabled]="disabled()"
        [attr.aria-label]="ariaLabel()"
        (change)="inputChange()"
      />
      <span class="track" [class.desktop]="isDesktopView()"></span>
      <span class="text"><ng-content /></span>
    </label>
  `,
  styleUrl: './toggle.component.scss',
})
export class ToggleComponent {
  readonly checked = model(false);
  readonly disabled = input(false);
  /** The small form. */
  readonly isDesktopView = input(false);
  /** The name of a toggle without a label. */
  readonly ariaLabel = input<string>();

  // eslint-disable-next-line @angular-eslint/no-output-native
  readonly toggle = output<boolean>();

  protected inputChange() {
    // The model flips before the event goes out, so listeners get the new state: from false, they
    // receive true.
    this.checked.update((checked) => !checked);
    this.toggle.emit(this.checked());
  }
}
