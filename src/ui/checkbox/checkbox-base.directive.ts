/*
 * Keeps the state of a yes or no and tells its changes, for subclasses that draw a native checkbox
 * and call `checkOption` on its click.
 */
import { booleanAttribute, Directive, input, linkedSignal, output } from '@angular/core';
import { FormControlBaseDirective } from '../form-control/form-control-base.directive';

export type LabelSize = 'sm' | 'md' | 'lg';

/** A yes or no, whatever it looks like. */
@Directive()
export abstract class CheckboxBaseDirective extends FormControlBaseDirective<boolean> {
  readonly checkboxValue = input(false, { transform: booleanAttribute });
  readonly label = input('');
  readonly labelSize = input<LabelSize>('md');
  /** The name of a checkbox without a label. */
  readonly ariaLabel = input<string>();

  readonly checkboxValueChange = output<boolean>();
  readonly changeCheckout = output<boolean>();

  /**
   * A press overrides the input until the input gets a different value: after false and a press it
   * is true, and passing false again leaves it true.
   */
  protected override readonly current = linkedSignal(this.checkboxValue);

  checkOption() {
    // Worked out once before `change`, so that the control and both outputs get the same value.
    const value = !this.current();
    this.change(value);
    this.checkboxValueChange.emit(value);
    this.changeCheckout.emit(value);
  }
}
