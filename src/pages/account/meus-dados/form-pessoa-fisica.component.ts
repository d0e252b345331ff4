/*
 * Holds and draws the personal data of a customer, with rules that follow its inputs. The
 * component owns the group: a parent fills it with `setValue`, calls `submit()` and reads
 * `formGroup`. Labels and hidden fields are computed from signals, whereas validators are plain
 * functions, so effects in the constructor run them again when an input changes. Controls that
 * `setValue` disables drop out of both the group's value and its validity.
 */
import { Component, computed, effect, inject, input, viewChild } from '@angular/core';
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { SexoCliente } from '@core/enums';
import type { Cliente } from '@core/records/cliente';
import { ENVIRONMENT } from '@core/settings/environment';
import { GENERO_OPTIONS } from '@core/text/form-options';
import { FormValidators } from '@core/text/form-validators';
import { InputMasks } from '@core/text/input-masks';
import { ValidationPatterns } from '@core/text/patterns';
import { FormField, OBRIGATORIO, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';

const { email, pattern, required } = Validators;

/** The data of a person: a customer, or who answers for a company. */
@Component({
  selector: 'orv-form-pessoa-fisica',
  imports: [FormFieldsComponent],
  template: '<orv-form-fields [form]="formGroup" [fields]="fields()" />',
  styleUrl: './form-dados.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class FormPessoaFisicaComponent {
  private readonly dominioTelevendas = inject(ENVIRONMENT).dominioTelevendas;
  private readonly formFields = viewChild.required(FormFieldsComponent);

  /** An operator registers the customer, who may have no e-mail address. */
  readonly isTelevendas = input(false);
  /** Offers the choice of what the branch may send. */
  readonly isEdit = input(false);
  readonly exibeSexo = input(false);
  readonly isDesktop = input(false);
  /** Who reviews the app for its store need not give a document. */
  readonly emRevisao = input(false);

  /**
   * Reads the signal at each validation, so one validator serves both cases. It has to be declared
   * above `formGroup`, whose initialiser uses it.
   */
  private readonly requiredIfReal: ValidatorFn = (control) =>
    this.emRevisao() ? null : required(control);

  /**
   * During a review the format checks on `cpf` and `data_nascimento` stay in place; just the duty
   * to fill them in is lifted. For `sexo`, null means that no answer was given, which differs from
   * the choice `NAO_INFORMAR` and fails the required check.
   */
  readonly formGroup = new FormGroup({
    nome: textControl(required),
    sobrenome: textControl(required),
    cpf: textControl(FormValidators.cpf, this.requiredIfReal),
    sexo: new FormControl<SexoCliente | null>(SexoCliente.NAO_INFORMAR, {
      nonNullable: true,
      validators: this.requiredIfReal,
    }),
    data_nascimento: textControl(FormValidators.date, this.requiredIfReal),
    email: textControl(required, email),
    telefone_celular: textControl(required, pattern(ValidationPatterns.CELULAR)),
    telefone_fixo: textControl(pattern(ValidationPatterns.TELEFONE)),
    comunicacao_email: new FormControl(false, { nonNullable: true }),
    comunicacao_sms: new FormControl(false, { nonNullable: true }),
  });

  protected readonly fields = computed((): FormField[] => {
    // The asterisk marks the two documents and the sex, the same three controls that
    // `requiredIfReal` guards.
    const asterisco = this.emRevisao() ? '' : '*';
    // From the first grid line to the last, so a checkbox takes a whole row whatever the number of
    // columns.
    const comunicacao = { checkbox: true, hidden: !this.isEdit(), column: '1 / -1' };
    return [
      { control: 'nome', label: 'NOME*', messages: OBRIGATORIO },
      { control: 'sobrenome', label: 'SOBRENOME*', messages: OBRIGATORIO },
      {
        control: 'cpf',
        label: `CPF${asterisco}`,
        inputmode: 'numeric',
        mask: InputMasks.CPF,
        messages: { invalidCpf: 'CPF inválido', ...OBRIGATORIO },
      },
      {
        control: 'sexo',
        label: `SEXO${asterisco}`,
        hidden: !this.exibeSexo(),
        options: GENERO_OPTIONS,
        messages: OBRIGATORIO,
      },
      {
        control: 'data_nascimento',
        label: `DATA DE NASCIMENTO${asterisco}`,
        inputmode: 'numeric',
        icon: 'insert_invitation',
        mask: InputMasks.DATA,
        messages: { invalidDate: 'Data de nascimento inválida', ...OBRIGATORIO },
      },
      {
        control: 'email',
        label: 'E-MAIL*',
        type: 'email',
        messages: { email: 'Email inválido', ...OBRIGATORIO },
      },
      {
        control: 'telefone_celular',
        label: 'CELULAR*',
        type: 'tel',
        mask: InputMasks.CELULAR,
        messages: { pattern: 'Celular inválido', ...OBRIGATORIO },
      },
      {
        control: 'telefone_fixo',
        label: 'TELEFONE',
        type: 'tel',
        mask: InputMasks.TELEFONE,
        messages: { pattern: 'Telefone inválido' },
      },
      {
        control: 'comunicacao_email',
        label: 'Desejo receber via e-mail os tabloides',
        ...comunicacao,
      },
      {
        control: 'comunicacao_sms',
        label: 'Desejo receber via SMS as promoções',
        ...comunicacao,
      },
    ];
  });

  constructor() {
    const { cpf, data_nascimento, sexo } = this.formGroup.controls;
    effect(() => {
      // Read for its own sake: a disabled control skips its validators, and with all three
      // disabled the effect would otherwise lose track of this input.
      this.emRevisao();
      for (const control of [cpf, data_nascimento, sexo]) control.updateValueAndValidity();
    });
    // Runs at the start and whenever `isTelevendas` changes.
    effect(() => this.preencherEmail());
  }

  /**
   * What the branch knows of a document, a birth date or a sex is no longer the customer's to
   * change. Where nobody asks for the sex, a record may lack it.
   */
  setValue(cliente: Cliente) {
    // The record is spread first and the formatted values are laid over it: `cpf` arrives as
    // 12345678909 and ends as 123.456.789-09, which is what the mask shows. `patchValue` ignores
    // the keys of the record that have no control.
    const { cpf, data_nascimento, sexo } = this.formGroup.controls;
    this.formGroup.patchValue({
      ...cliente,
      cpf: cliente.cpf_formatado,
      sexo: cliente.sexo ?? (this.exibeSexo() ? null : SexoCliente.NAO_INFORMAR),
      data_nascimento: cliente.data_nascimento_formatada ?? '',
      telefone_celular: cliente.telefone_celular_formatado ?? '',
      telefone_fixo: cliente.telefone_fixo_formatado ?? '',
    });
    // An empty one stays enabled, so that the customer can still supply it.
    for (const control of [cpf, data_nascimento]) if (control.value) control.disable();
    // Tests the record, not the control: a stored `NAO_INFORMAR` is locked as well, but the same
    // value put in for a missing one is not.
    if (cliente.sexo) sexo.disable();
    // The patch has just written the record's e-mail over the prefilled one, and no signal changed
    // that would run the effect again.
    this.preencherEmail();
  }

  submit() {
    return this.formFields().submit();
  }

  private preencherEmail() {
    if (this.isTelevendas()) this.formGroup.controls.email.setValue(`@${this.dominioTelevendas}`);
  }
}
