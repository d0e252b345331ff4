import { booleanAttribute, computed, Directive, inject, input, signal } from '@angular/core';
import type { WritableSignal } from '@angular/core';
import { ControlValueAccessor, NgControl } from '@angular/forms';

/** What every control has in common that a form can bind. */
@Directive({ host: { '(focusout)': 'onTouched?.()' } })
export abstract class FormControlBaseDirective<T> implements ControlValueAccessor {
  readonly disabled = input(false, { transform: booleanAttribute });

  private readonly disabledByForm = signal(false);
  readonly isDisabled = computed(() => this.disabled() || this.disabledByForm());

  /** The value shown. */
  protected abstract readonly current: WritableSignal<T>;
  protected propagateChange?: (value: T) => void;
  protected onTouched?: () => void;

  constructor() {
    const control = inject(NgControl, { optional: true, self: true });
    if (control) control.valueAccessor = this;
  }

  writeValue(value: T) {
    this.current.set(value);
  }

  registerOnChange(propagateChange: (value: T) => void) {
    this.propagateChange = propagateChange;
  }

  registerOnTouched(onTouched: () => void) {
    this.onTouched = onTouched;
  }

  setDisabledState(isDisabled: boolean) {
    this.disabledByForm.set(isDisabled);
  }

  /** A change by the user. The form hears of it first; the outputs of the control come after. */
  protected change(value: T) {
    this.current.set(value);
    this.propagateChange?.(value);
    this.onTouched?.();
  }
}
