import { Component, effect, inject, input } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { ENVIRONMENT } from '@core/settings/environment';
import { CaptchaComponent } from '@services/captcha/captcha.component';

/** For a field's initialiser: the answer is demanded where the branch has a captcha. */
export const captchaControl = () =>
  new FormControl('', {
    nonNullable: true,
    validators: inject(ENVIRONMENT).showCaptcha ? Validators.required : null,
  });

/** The captcha at the end of a form. */
@Component({
  selector: 'orv-campo-captcha',
  imports: [CaptchaComponent, ReactiveFormsModule],
  template: `
    @if (showCaptcha) {
      <orv-captcha [formControl]="control()" />
      @if (error()) {
        <p role="alert">Recaptcha é obrigatório</p>
      }
    }
  `,
  styles: `
    :host {
      place-self: center;
    }
    :host:not(:has(orv-captcha)) {
      display: none;
    }
    p {
      font-size: var(--text-xs);
      color: var(--orv-color-error-main);
    }
  `,
})
export class CampoCaptchaComponent {
  protected readonly showCaptcha = inject(ENVIRONMENT).showCaptcha;

  readonly control = input.required<FormControl<string>>();
  readonly error = input(false);
  /** Why the last request failed. An answer is good for one request. */
  readonly failure = input<unknown>();

  constructor() {
    effect(() => {
      if (this.failure()) this.control().reset();
    });
  }
}
