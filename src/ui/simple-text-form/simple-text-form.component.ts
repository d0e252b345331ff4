/*
 * Holds a single required text that starts from `fieldValue`. A confirmation validates it, awaits
 * the answer of `salvar` through `envio`, and only then emits the text and clears the field.
 */
import { Component, input, OnInit, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { OnePress } from '@core/navigation/one-press';
import { ButtonComponent } from '../button/button.component';
import { FieldComponent } from '../field/field.component';
import { AutofocusDirective } from './autofocus.directive';

/** Asks for one text, inside a modal. */
@Component({
  selector: 'orv-simple-text-form',
  imports: [AutofocusDirective, ButtonComponent, FieldComponent, ReactiveFormsModule],
  templateUrl: './simple-text-form.component.html',
  styleUrl: './simple-text-form.component.scss',
})
export class SimpleTextFormComponent implements OnInit {
  readonly title = input('');
  /** More than one makes it a text area. */
  readonly fieldRows = input(1);
  /** Of the text area. */
  readonly fieldMaxLength = input<number>();
  readonly fieldPlaceholder = input('');
  readonly fieldValue = input<string>();
  readonly autofocus = input(false);
  readonly isDesktop = input(false);

  /** Answers whether the text is accepted; until then it stays. */
  readonly salvar = input<(text: string) => Promise<boolean>>(async () => true);

  readonly confirmClick = output<string>();

  protected readonly envio = new OnePress();
  protected readonly form = new FormGroup({
    field: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  protected readonly field = this.form.controls.field;
  protected readonly messages = { required: 'Preenchimento obrigatório' };

  /**
   * Inputs aren't set yet while the class is constructed, so the starting text is copied here.
   * Later changes of `fieldValue` don't reach the field.
   */
  ngOnInit() {
    this.field.setValue(this.fieldValue() ?? '');
  }

  protected async confirmarClick() {
    // Marks the untouched field too, so that its error can show on a first press.
    this.form.markAllAsTouched();
    if (this.form.invalid) return;
    // Read before the wait, so the text emitted is the one that `salvar` was given, even if the
    // user types meanwhile.
    const text = this.field.value;
    if (!(await this.envio.run(() => this.salvar()(text)))) return;
    this.confirmClick.emit(text);
    // Goes back to an empty text rather than to `fieldValue`, because the control is non-nullable
    // and was created with ''.
    this.form.reset();
  }
}
