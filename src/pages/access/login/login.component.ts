/*
 * Collects user name, password and captcha answer and emits them as one LoginEvent. The user name
 * is kept in its masked form together with a mode that says how it was read last; formatUsername
 * renews both, and submit uses the mode to decide whether the mask comes off again. Errors stay
 * hidden until the first submit. Stored credentials overwrite the two text fields when their input
 * changes.
 */
import { Component, effect, ElementRef, inject, input, output, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { LoginEvent } from '@core/login-event';
import { ValidationPatterns } from '@core/text/patterns';
import type { BiometricCredentials } from '@services/phone/biometrics.service';
import { ButtonComponent } from '@ui/button/button.component';
import { FieldComponent } from '@ui/field/field.component';
import { rewriteTyped } from '@ui/form-fields/rewrite-typed';
import { CampoCaptchaComponent, captchaControl } from '../captcha/campo-captcha.component';
import { formatUsuario, getUsuario, ModoUsuario } from './usuario';

const { required, pattern } = Validators;

/** The login form, and the ways for whoever has no password at hand. */
@Component({
  selector: 'orv-login',
  imports: [ButtonComponent, CampoCaptchaComponent, FieldComponent, ReactiveFormsModule],
  templateUrl: './login.component.html',
  styleUrl: './login.component.scss',
  host: { '[class.desktop]': 'isDesktop()', '[class.no-border]': 'noBorder()' },
})
export class LoginComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** A login is under way. */
  readonly loading = input(false);
  readonly noBorder = input(false);
  /** Invitation to a shared list that waits for the login. */
  readonly codigoCompartilhamnento = input('');
  /** Offer the login by phone number. */
  readonly loginAlternativo = input(false);
  /** The pair that the phone keeps for the login by biometrics. */
  readonly credenciais = input<BiometricCredentials>();
  /** Why the last login failed. */
  readonly loginError = input<unknown>();

  readonly login = output<LoginEvent>();
  readonly validarCepClick = output();
  readonly redefinirSenhaClick = output();
  readonly loginNumeroCelular = output();

  protected readonly messages = {
    username: {
      required: 'Por favor, informe EMAIL, CPF ou CNPJ',
      pattern: 'Formato de EMAIL, CPF ou CNPJ inválido',
    },
    password: { required: 'Por favor, informe a senha' },
  };
  protected readonly form = new FormGroup({
    username: new FormControl('', {
      nonNullable: true,
      validators: [required, pattern(ValidationPatterns.EMAIL_CPF_CNPJ)],
    }),
    password: new FormControl('', { nonNullable: true, validators: required }),
    recaptcha: captchaControl(),
  });
  /** The customer has tried to log in: from now on errors show. */
  protected readonly validated = signal(false);
  protected readonly showPassword = signal(false);
  /**
   * The reading that belongs to the present user name. It goes back into formatUsuario at the next
   * change, so that a document which turns into an address can lose its mask.
   */
  private mode: ModoUsuario = 'email';

  constructor() {
    // Runs at the start and again when the credentials change. Without a pair both fields are set
    // empty, so a change back to undefined also clears what was typed. The captcha is not part of
    // the patch and keeps its answer.
    effect(() => {
      const { username = '', password = '' } = this.credenciais() ?? {};
      this.form.patchValue({ username, password });
    });
  }

  protected isDesktop() {
    return this.layoutUtils.isDesktop();
  }

  /**
   * Before the first submit even an empty required field does not count as wrong.
   */
  protected isWrong(name: keyof typeof this.form.controls) {
    return this.validated() && this.form.controls[name].invalid;
  }

  protected formatUsername(input?: HTMLInputElement) {
    const control = this.form.controls.username;
    // For example, '1234' read as 'email' comes back as '123.4' with the mode 'cpf'.
    const { value, mode } = formatUsuario({ value: control.value, mode: this.mode });
    this.mode = mode;
    rewriteTyped(control, value, input);
  }

  protected submit() {
    if (this.loading()) return;
    // Credentials are patched in without a change of mode. A stored '12345678909' becomes
    // '123.456.789-09' in mode 'cpf' here, before validation, and is emitted as digits again.
    this.formatUsername();
    this.validated.set(true);
    if (this.form.invalid) {
      // Goes to the first invalid input in document order. Nothing is focused where no input
      // element carries the class.
      this.host.querySelector<HTMLInputElement>('input.ng-invalid')?.focus();
      return;
    }
    const { username, password, recaptcha } = this.form.getRawValue();
    const usuario = getUsuario({ value: username, mode: this.mode });
    this.login.emit(new LoginEvent(usuario, password, recaptcha));
  }
}
