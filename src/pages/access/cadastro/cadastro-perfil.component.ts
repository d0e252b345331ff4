/*
 * Lets the visitor choose between a person and a company and gathers the data that belong to the
 * choice. The parent drives it: save() submits the forms that are there and emits their values as
 * one object, and resetPerfilSelecionado() leads back to the choice. While a form is invalid
 * nothing is emitted.
 */
import { Component, input, output, signal, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { TipoCliente } from '@core/enums';
import type { AddClienteRequest } from '@core/records/cliente';
import { FormField, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';
import { FormPessoaFisicaComponent } from '../../account/meus-dados/form-pessoa-fisica.component';
import { FormPessoaJuridicaComponent } from '../../account/meus-dados/form-pessoa-juridica.component';

const INDICACAO: FormField[] = [{ control: 'codigo_indicacao', label: 'CÓDIGO DE INDICAÇÃO' }];

/** Whether a person or a company signs up, and who it is. */
@Component({
  selector: 'orv-cadastro-perfil',
  imports: [
    FormFieldsComponent,
    FormPessoaFisicaComponent,
    FormPessoaJuridicaComponent,
    SelectableCardComponent,
  ],
  templateUrl: './cadastro-perfil.component.html',
  styleUrl: './cadastro-perfil.component.scss',
})
export class CadastroPerfilComponent {
  /**
   * Undefined while its form is not rendered, as is the next one, so save() has to reckon with
   * either missing.
   */
  private readonly pessoaFisica = viewChild(FormPessoaFisicaComponent);
  private readonly pessoaJuridica = viewChild(FormPessoaJuridicaComponent);

  readonly exibeSexo = input(false);
  readonly emRevisao = input(false);
  readonly isTelevendas = input(false);

  readonly confirmDadosPessoais = output<AddClienteRequest>();

  /**
   * Public because CadastroViewComponent reads it to tell whether going back should first undo the
   * choice.
   */
  readonly perfilSelecionado = signal<TipoCliente | undefined>(undefined);

  protected readonly perfis = [
    { tipo: TipoCliente.PESSOA_FISICA, nome: 'Pessoa Física', icon: 'icon-person' },
    { tipo: TipoCliente.PESSOA_JURIDICA, nome: 'Pessoa Jurídica', icon: 'icon-work_outline' },
  ];
  protected readonly indicacao = new FormGroup({ codigo_indicacao: textControl() });
  protected readonly camposIndicacao = INDICACAO;

  /** Back to the choice; what was typed goes with the forms. */
  resetPerfilSelecionado() {
    this.perfilSelecionado.set(undefined);
    // This group belongs to the component and outlives the two forms, so it has to be emptied by
    // hand.
    this.indicacao.reset();
  }

  save() {
    // A missing company form counts as valid, a missing person form does not, so nothing can be
    // emitted before there is a form. Both submits have run by the time every() looks at the
    // results, and a failure in one does not keep the other from being checked.
    const [pessoa, empresa] = [this.pessoaFisica(), this.pessoaJuridica()];
    // The form on top comes last, and has the focus in the end.
    const isValid = [pessoa?.submit(), empresa ? empresa.submit() : true].every(Boolean);
    if (!isValid) return;
    // The later spread wins where names meet: the company's values over the person's. A form that
    // is not there adds nothing.
    this.confirmDadosPessoais.emit({
      ...pessoa?.formGroup.getRawValue(),
      ...empresa?.formGroup.getRawValue(),
      ...this.indicacao.getRawValue(),
      tipo_cliente: this.perfilSelecionado(),
    });
  }
}
