/*
 * Builds and shows the form for the present password. The parent creates the group with
 * formSenhaAtual and passes it in, so the values outlive this component, and nothing is rendered
 * until a group is given. Errors wait for validated; from then on an empty password or a message
 * from the parent marks the field. The parent's message wins over the default one, which asks for
 * the password.
 */
import { Component, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { FieldComponent } from '@ui/field/field.component';
import { textControl } from '@ui/form-fields/form-field';
import {
  CampoCaptchaComponent,
  captchaControl,
} from '../../access/captcha/campo-captcha.component';

/**
 * The controls hold plain strings, never null, so getRawValue can be sent on without checks for
 * missing values.
 */
export type FormSenhaAtual = FormGroup<{
  password: FormControl<string>;
  recaptcha: FormControl<string>;
}>;

/** For a field's initialiser. */
export const formSenhaAtual = (): FormSenhaAtual =>
  new FormGroup({ password: textControl(Validators.required), recaptcha: captchaControl() });

/** The password that the customer has now, and the captcha. */
@Component({
  selector: 'orv-form-senha-atual',
  imports: [CampoCaptchaComponent, FieldComponent, ReactiveFormsModule],
  template: `
    @if (formSenhaAtual(); as form) {
      @let password = form.controls.password;
      @let recaptcha = form.controls.recaptcha;
      <orv-field
        iconDirection="right"
        [label]="passwordInputLabel()"
        [icon]="isVisible() ? 'visibility_off' : 'visibility_on'"
        [iconLabel]="isVisible() ? 'Ocultar senha' : 'Mostrar senha'"
        [error]="validated() && (password.invalid || !!senhaAtualErrorMessage())"
        [message]="senhaAtualErrorMessage() || 'Por favor, informe a senha atual.'"
        (iconClick)="isVisible.set(!isVisible())"
      >
        <input
          autocomplete="current-password"
          [formControl]="password"
          [type]="isVisible() ? 'text' : 'password'"
        />
      </orv-field>
      <orv-campo-captcha
        [style]="reCaptchaStyle()"
        [control]="recaptcha"
        [error]="validated() && recaptcha.invalid"
        [failure]="failure()"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class FormSenhaAtualComponent {
  /**
   * Without it the template's outer block stays empty, fields and captcha alike.
   */
  readonly formSenhaAtual = input<FormSenhaAtual>();
  /** The customer has tried to go on: from now on errors show. */
  readonly validated = input(false);
  readonly passwordInputLabel = input('SENHA*');
  readonly reCaptchaStyle = input('');
  /**
   * Marks the field even when the control itself is valid, as with a filled-in password that was
   * refused. It takes validated to be seen.
   */
  readonly senhaAtualErrorMessage = input('');
  /** Why the last check failed: the captcha is asked for anew. */
  readonly failure = input<unknown>();

  /**
   * Switches the input between text and password and changes the icon and its label along with it;
   * the password starts out hidden.
   */
  protected readonly isVisible = signal(false);
}
