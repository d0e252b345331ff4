/*
 * Holds and draws the data of a company. The component owns the group: a parent fills it with
 * `setValue`, calls `submit()` and reads `formGroup`. Under `isEdit` the registration numbers are
 * disabled and so leave the group's value.
 */
import { Component, effect, input, viewChild } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import type { Cliente } from '@core/records/cliente';
import { FormValidators } from '@core/text/form-validators';
import { InputMasks } from '@core/text/input-masks';
import { FormField, OBRIGATORIO, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';

const { required } = Validators;

/**
 * A constant, because here no label or field depends on an input.
 */
const FIELDS: FormField[] = [
  { control: 'razao_social', label: 'RAZÃO SOCIAL*', messages: OBRIGATORIO },
  { control: 'nome_fantasia', label: 'NOME FANTASIA*', messages: OBRIGATORIO },
  {
    control: 'cnpj',
    label: 'CNPJ*',
    inputmode: 'numeric',
    mask: InputMasks.CNPJ,
    messages: { invalidCnpj: 'CNPJ inválido', ...OBRIGATORIO },
  },
  { control: 'inscricao_estadual', label: 'INSCRIÇÃO ESTADUAL' },
];

/** The data of a company that buys. */
@Component({
  selector: 'orv-form-pessoa-juridica',
  imports: [FormFieldsComponent],
  template: '<orv-form-fields [form]="formGroup" [fields]="fields" />',
  styleUrl: './form-dados.scss',
  host: { '[class.desktop]': 'displayGrid()' },
})
export class FormPessoaJuridicaComponent {
  private readonly formFields = viewChild.required(FormFieldsComponent);

  /** What a company is registered by can't be changed. */
  readonly isEdit = input(false);
  readonly displayGrid = input(false);

  /**
   * The state registration has no validator, as its label without an asterisk tells.
   */
  readonly formGroup = new FormGroup({
    razao_social: textControl(required),
    nome_fantasia: textControl(required),
    cnpj: textControl(FormValidators.cnpj, required),
    inscricao_estadual: textControl(),
  });
  protected readonly fields = FIELDS;

  constructor() {
    const { cnpj, inscricao_estadual } = this.formGroup.controls;
    // Works in one direction: a later false doesn't enable the two controls again. They are
    // disabled even when empty, unlike a person's documents.
    effect(() => {
      if (this.isEdit()) for (const control of [cnpj, inscricao_estadual]) control.disable();
    });
  }

  /**
   * Missing values become empty strings, which text controls expect. `patchValue` also writes to
   * disabled controls, so it may come before or after `isEdit` takes effect.
   */
  setValue(cliente: Cliente) {
    this.formGroup.patchValue({
      razao_social: cliente.razao_social ?? '',
      nome_fantasia: cliente.nome_fantasia ?? '',
      cnpj: cliente.cnpj_formatado ?? '',
      inscricao_estadual: cliente.inscricao_estadual ?? '',
    });
  }

  submit() {
    return this.formFields().submit();
  }
}
