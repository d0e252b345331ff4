/*
 * Describes the inputs of an address and hands them, with the parent's FormGroup, to the generic
 * field renderer. The parent owns the values and the validators; this component supplies labels,
 * masks, error texts and widths. The descriptions are computed from signals, so a change of window
 * width, postcode lookup or `novoUsuario` builds a new list while the group and what was typed
 * stay as they are. To send the form, a parent calls `submit()`, which passes on the renderer's
 * answer.
 */
import { Component, computed, inject, input, viewChild } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { ESTADO_OPTIONS } from '@core/text/form-options';
import { InputMasks } from '@core/text/input-masks';
import { FormField, OBRIGATORIO } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';

const SOMENTE_NUMEROS = 'Este campo deve possuir somente números';

/** The fields of an address. In a wide window some share a line. */
@Component({
  selector: 'orv-form-endereco',
  imports: [FormFieldsComponent],
  template: `
    <orv-form-fields [form]="form()" [fields]="fields()" [columns]="isDesktop() ? 5 : 1" />
  `,
})
export class FormEnderecoComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly formFields = viewChild.required(FormFieldsComponent);

  /**
   * Its controls must go by the `control` names listed in `fields`, from `cep` to `principal`,
   * since the list refers to them by name alone.
   */
  readonly form = input.required<FormGroup>();
  /** The first address is the main one: there is nothing to choose. */
  readonly novoUsuario = input(false);
  /** The branch is being asked about the postcode. */
  readonly buscandoCep = input(false);

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  protected readonly fields = computed((): FormField[] => {
    // Spans count in the five columns of a wide window: `numero` (2) and `complemento` (3) fill
    // one line, as do `cidade` (3) and `sigla` (2), while a span of 5 takes a line alone. With one
    // column there must be no span, or the grid would be asked for more columns than it has.
    const column = (width: number) => (this.isDesktop() ? `span ${width}` : undefined);
    return [
      {
        control: 'cep',
        label: this.buscandoCep() ? 'CEP* – buscando o endereço…' : 'CEP*',
        column: column(5),
        type: 'tel',
        mask: InputMasks.CEP,
        digitsOnly: true,
        messages: {
          mask: 'CEP inválido',
          invalid: 'Não conseguimos verificar o CEP. Tente novamente.',
          naoAtendido: 'O CEP informado não é atendido',
          ...OBRIGATORIO,
        },
      },
      { control: 'logradouro', label: 'RUA*', column: column(5), messages: OBRIGATORIO },
      {
        control: 'numero',
        label: 'NÚMERO*',
        column: column(2),
        type: 'tel',
        messages: { pattern: SOMENTE_NUMEROS, ...OBRIGATORIO },
      },
      { control: 'complemento', label: 'COMPLEMENTO', column: column(3) },
      { control: 'bairro', label: 'BAIRRO*', column: column(5), messages: OBRIGATORIO },
      { control: 'cidade', label: 'CIDADE*', column: column(3), messages: OBRIGATORIO },
      {
        control: 'sigla',
        label: 'ESTADO*',
        column: column(2),
        options: ESTADO_OPTIONS,
        showEmpty: true,
        messages: OBRIGATORIO,
      },
      {
        control: 'titulo',
        label: 'APELIDO PARA O ENDEREÇO*',
        column: column(5),
        messages: OBRIGATORIO,
      },
      { control: 'referencia', label: 'PONTO DE REFERÊNCIA', column: column(5) },
      {
        control: 'principal',
        label: 'Usar como endereço principal',
        column: column(5),
        checkbox: true,
        hidden: this.novoUsuario(),
      },
    ];
  });

  /**
   * The required view query throws before the view exists, so a parent can call this after the
   * first render, not while it is being constructed.
   */
  submit() {
    return this.formFields().submit();
  }
}
