import { FormControl, ValidatorFn } from '@angular/forms';
import type { IconName } from '@core/icons';
import type { SelectOption } from '../select/select.component';

/** A row of a form: what it asks for, and how. */
export interface FormField {
  readonly control: string;
  readonly label: string;
  /** What is said of each error, by its key. */
  readonly messages?: Partial<Record<string, string>>;
  /** Left out of the screen; the control keeps its value. */
  readonly hidden?: boolean;
  /** Place in the grid, where the form has several columns. */
  readonly column?: string;

  readonly type?: 'text' | 'email' | 'tel' | 'password';
  readonly inputmode?: 'numeric' | 'tel';
  readonly autocomplete?: string;
  readonly maxLength?: number;
  readonly icon?: IconName;
  readonly mask?: string;
  /** The control gets the digits without the signs of the mask. */
  readonly digitsOnly?: boolean;
  /** Rewrites what is typed, where no single mask fits. */
  readonly format?: (text: string) => string;

  /** A choice of these in the place of a text. */
  readonly options?: readonly SelectOption[];
  /** The choice can be taken back. */
  readonly showEmpty?: boolean;
  /** Lines of a longer text. */
  readonly rows?: number;
  /** A yes or no. */
  readonly checkbox?: boolean;
}

export const OBRIGATORIO = { required: 'Campo obrigatório' };

export const textControl = (...validators: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators });
