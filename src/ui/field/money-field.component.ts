import { ChangeDetectorRef, Component, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { formatReais } from '@core/format/text';
import { switchMap } from 'rxjs';
import { FieldComponent } from './field.component';

/** Of reais and cents, as many as a number holds exactly. */
const MAX_DIGITS = 13;

/**
 * An amount in reais, which the control gets as a number. It is typed as at a cash machine: each
 * digit pushes the others to the left. `ngx-mask` can do that too, but takes digits at the wrong
 * place when the form has filled the field.
 */
@Component({
  selector: 'orv-money-field',
  imports: [FieldComponent],
  template: `
    <orv-field
      [label]="label()"
      [error]="control().invalid && (control().touched || control().dirty)"
      [validations]="control().errors"
      [message]="messages()"
    >
      <input
        #amount
        autocomplete="off"
        inputmode="decimal"
        [id]="inputId()"
        [value]="text"
        (input)="onInput(amount)"
        (blur)="control().markAsTouched()"
      />
    </orv-field>
  `,
  styles: ':host { display: block; }',
})
export class MoneyFieldComponent {
  private readonly changeDetector = inject(ChangeDetectorRef);

  readonly control = input.required<FormControl<number | null>>();
  readonly label = input('');
  readonly inputId = input('');
  /** What is said of each error, by its key. */
  readonly messages = input<Partial<Record<string, string>>>({});

  protected get text() {
    const { value } = this.control();
    return value === null ? '' : formatReais(value);
  }

  constructor() {
    // What the page changes in the control shows as well.
    toObservable(this.control)
      .pipe(
        switchMap(({ events }) => events),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.changeDetector.markForCheck());
  }

  protected onInput(input: HTMLInputElement) {
    const digits = input.value.replace(/\D/g, '').slice(0, MAX_DIGITS);
    this.control().markAsDirty();
    this.control().setValue(digits ? Number(digits) / 100 : null);
    // Also when the amount is the same as before; the caret goes to its end.
    input.value = this.text;
  }
}
