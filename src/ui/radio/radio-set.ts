/*
 * Lets radios use their group without importing its class; being an abstract class and not an
 * interface, it also serves as the injection token.
 */
import type { Signal } from '@angular/core';
import type { RadioButtonComponent } from './radio-button.component';

export type RadioColor = 'primary' | 'secondary';

/** What a group shares with its radios. */
export abstract class RadioSet {
  abstract readonly name: Signal<string>;
  abstract readonly color: Signal<RadioColor>;
  abstract readonly isDisabled: Signal<boolean>;
  /**
   * Called once the radio has checked itself; the group then unchecks the others.
   */
  abstract choose(radio: RadioButtonComponent): void;
}
