/*
 * Holds a new password, its confirmation and the captcha in one form, with labels, lengths and the
 * digit rule set from outside. The validators read these inputs at each check, so the group can be
 * built before the inputs have their values. The confirmation looks up the password through their
 * common group and is checked again when the password changes. The parent calls submit and, if
 * that is true, reads the values from formGroup.
 */
import { Component, computed, input, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { FormValidators } from '@core/text/form-validators';
import { FormField, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';
import { CampoCaptchaComponent, captchaControl } from '../captcha/campo-captcha.component';

const { maxLength, minLength, required } = Validators;

/** A new password, typed twice. */
@Component({
  selector: 'orv-form-nova-senha',
  imports: [CampoCaptchaComponent, FormFieldsComponent],
  template: `
    <orv-form-fields [form]="formGroup" [fields]="fields()" />
    @let recaptcha = formGroup.controls.recaptcha;
    <orv-campo-captcha
      [style]="reCaptchaStyle()"
      [control]="recaptcha"
      [error]="recaptcha.touched && recaptcha.invalid"
      [failure]="failure()"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class FormNovaSenhaComponent {
  private readonly formFields = viewChild.required(FormFieldsComponent);

  readonly passwordInputLabel = input('Nova senha*');
  readonly newPasswordInputLabel = input('Confirmar nova senha*');
  readonly minLength = input(6);
  readonly maxLength = input(20);
  readonly onlyNumbers = input(false);
  readonly reCaptchaStyle = input('');
  /** Why the password was not accepted. */
  readonly failure = input<unknown>();

  /**
   * The Angular validators are made anew at each check because the limits are inputs; a changed
   * limit counts from the next check on. With 6 and 20, '12345' fails the first and the second is
   * not asked. Empty text passes both and is left to required.
   */
  private readonly lengthRule: ValidatorFn = (control) =>
    minLength(this.minLength())(control) ?? maxLength(this.maxLength())(control);
  private readonly numbersRule: ValidatorFn = (control) =>
    this.onlyNumbers() ? FormValidators.numeric(control) : null;
  /** Says first of all that the two differ. */
  private readonly sameRule: ValidatorFn = (control) =>
    control.value === (control.parent?.get('password_new')?.value ?? '')
      ? (required(control) ?? this.lengthRule(control))
      : { notSame: true };

  /**
   * Controls are validated once while they are built, before they have a parent; sameRule then
   * compares with an empty text. Later, '123456' against an empty confirmation gives notSame,
   * while two empty fields give required.
   */
  readonly formGroup = new FormGroup({
    password_new: textControl(required, this.lengthRule, this.numbersRule),
    password_confirm: textControl(this.sameRule),
    recaptcha: captchaControl(),
  });

  /**
   * The confirmation has no text for minlength: '12345' typed twice makes both controls invalid,
   * but the message shows once, at the password.
   */
  protected readonly fields = computed((): FormField[] => [
    {
      control: 'password_new',
      label: this.passwordInputLabel(),
      type: 'password',
      maxLength: this.maxLength(),
      messages: {
        required: 'Por favor, informe a senha.',
        minlength: 'Informe pelo menos 6 caracteres.',
        invalidNumber: 'A senha deve ter apenas números.',
      },
    },
    {
      control: 'password_confirm',
      label: this.newPasswordInputLabel(),
      type: 'password',
      maxLength: this.maxLength(),
      messages: {
        required: 'Por favor, informe novamente a senha.',
        notSame: 'As senhas devem ser iguais.',
      },
    },
  ]);

  constructor() {
    const { password_new, password_confirm } = this.formGroup.controls;
    // Angular does not validate a control again when its sibling changes. Without this
    // subscription a confirmation that matched would stay valid after the password was edited, and
    // one typed first would keep notSame.
    password_new.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe(() => password_confirm.updateValueAndValidity());
  }

  submit() {
    return this.formFields().submit();
  }
}
