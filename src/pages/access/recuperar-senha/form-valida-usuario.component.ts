/*
 * Asks for a contact, a document and the captcha's answer and turns them into a
 * RecuperarSenhaRequest. The fields show phone numbers and documents with a mask, which submit
 * takes off again. The last request comes back as dados, so whoever returns to this step finds
 * both texts filled in but has to answer the captcha anew.
 */
import { Component, input, OnInit, viewChild } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import type { RecuperarSenhaRequest } from '@core/records/cliente';
import { onlyDigits } from '@core/text/input-masks';
import { ValidationPatterns } from '@core/text/patterns';
import { FormField, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';
import { CampoCaptchaComponent, captchaControl } from '../captcha/campo-captcha.component';
import { formatContato, formatDocumento, getContato } from './contato';

const { pattern, required } = Validators;

/**
 * Each control name must be a key of the form group below, and each key under messages the name of
 * a validation error.
 */
const FIELDS: FormField[] = [
  {
    control: 'contato',
    label: 'E-mail ou telefone*',
    format: formatContato,
    messages: {
      required: 'Por favor, informe Email, telefone fixo ou celular.',
      pattern: 'Formato de Email, telefone fixo ou celular inválido.',
    },
  },
  {
    control: 'documento',
    label: 'CPF ou CNPJ*',
    inputmode: 'numeric',
    format: formatDocumento,
    messages: {
      required: 'Por favor, informe um Documento.',
      pattern: 'Formato de CPF ou CNPJ inválido.',
    },
  },
];

/** By what the branch recognises who has forgotten the password. */
@Component({
  selector: 'orv-form-valida-usuario',
  imports: [CampoCaptchaComponent, FormFieldsComponent],
  template: `
    <orv-form-fields [form]="form" [fields]="fields" />
    @let captcha = form.controls.captchaToken;
    <orv-campo-captcha
      [control]="captcha"
      [error]="captcha.touched && captcha.invalid"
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
export class FormValidaUsuarioComponent implements OnInit {
  private readonly formFields = viewChild.required(FormFieldsComponent);

  /** What was sent last. */
  readonly dados = input<RecuperarSenhaRequest>();
  /** Why it was refused. */
  readonly failure = input<unknown>();

  protected readonly fields = FIELDS;
  /**
   * The controls hold the text with its mask, so the patterns are tested on '(11) 98765-4321' and
   * not on the bare digits.
   */
  protected readonly form = new FormGroup({
    contato: textControl(required, pattern(ValidationPatterns.EMAIL_TELEFONE_CELULAR)),
    documento: textControl(required, pattern(ValidationPatterns.CPF_CNPJ)),
    captchaToken: captchaControl(),
  });

  /**
   * The input has its value here but not yet in the constructor. This runs once, so a request
   * stored later does not overwrite what is being typed. A contact sent as '11987654321' shows as
   * '(11) 98765-4321' again.
   */
  ngOnInit() {
    const { contato = '', documento = '' } = this.dados() ?? {};
    this.form.patchValue({
      contato: formatContato(contato),
      documento: formatDocumento(documento),
    });
  }

  /** What to send; nothing while something is missing. */
  submit(): RecuperarSenhaRequest | undefined {
    if (!this.formFields().submit()) return undefined;
    const { contato, documento, captchaToken } = this.form.getRawValue();
    // A contact with an @ goes out as it stands, while '(11) 3265-4321' becomes '1132654321'. The
    // captcha's answer goes along because the container looks at it before it repeats a request.
    return { contato: getContato(contato), documento: onlyDigits(documento), captchaToken };
  }
}
