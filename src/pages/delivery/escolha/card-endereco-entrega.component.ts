/*
 * Draws a selectable card for either a saved address or a centre, and reports a press without
 * changing its own state. For a centre, the text comes from a table of small functions, picked by
 * the place input. Whoever uses the card decides whether it is selected.
 */
import { Component, computed, input, output } from '@angular/core';
import { TipoExibicaoRetirada } from '@core/enums';
import type { Endereco } from '@core/records/cliente';
import type { CentroDistribuicao } from '@core/records/filial';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';

/** An address, or a centre with what it wants shown of where it is. */
@Component({
  selector: 'orv-card-endereco-entrega',
  imports: [SelectableCardComponent],
  template: `
    <orv-selectable-card
      iconSize="large"
      [checked]="selecionado()"
      [disableAutoToggle]="true"
      (changed)="changed.emit()"
    >
      <strong title>{{ endereco()?.titulo ?? cd()?.nome_site }}</strong>
      <span body>{{ endereco()?.endereco_formatado ?? textoDoLugar() }}</span>
      @if (limite()) {
        <span body class="limite">Limite de {{ limite() }} itens</span>
      }
    </orv-selectable-card>
  `,
  styles: `
    :host {
      display: block;
    }
    span {
      display: block;
    }
  `,
})
export class CardEnderecoEntregaComponent {
  /**
   * If both are given, the address wins over the centre for the title and the text.
   */
  readonly endereco = input<Endereco>();
  readonly cd = input<CentroDistribuicao>();
  readonly lugar = input<LugarDoCd>('exibicao');
  readonly selecionado = input(false);
  /** How much the centre takes at a time. */
  readonly limite = input<number>();

  readonly changed = output();

  /**
   * Undefined without a centre, so the card shows no text.
   */
  protected readonly textoDoLugar = computed(() => {
    const cd = this.cd();
    return cd && LUGARES[this.lugar()](cd);
  });
}

/** What is said of where a centre is; its own wish is the `exibicao`. */
const LUGARES = {
  // The inner join groups the area, the outer one sets it after the number. Rua A, 10, no bairro,
  // Campinas and SP give "Rua A, 10, Campinas - SP".
  endereco: ({ endereco: { logradouro, numero, bairro, cidade, estado } }: CentroDistribuicao) =>
    juntar(', ', logradouro, numero, juntar(' - ', bairro, cidade, estado)),
  observacao: ({ observacao_retirada }: CentroDistribuicao) => observacao_retirada,
  // The centre's own setting picks one of the three texts. With the same values as above, the
  // address reads "Rua A, 10 - Campinas - SP".
  exibicao: ({ endereco, observacao_retirada, tipo_exibicao_retirada }: CentroDistribuicao) => {
    const { logradouro, numero, complemento, bairro, cidade, estado } = endereco;
    return {
      [TipoExibicaoRetirada.ENDERECO]: juntar(
        ' - ',
        juntar(', ', logradouro, numero),
        complemento,
        bairro,
        cidade,
        estado,
      ),
      [TipoExibicaoRetirada.OBSERVACAO]: observacao_retirada,
      [TipoExibicaoRetirada.NENHUM]: '',
    }[tipo_exibicao_retirada];
  },
};
/**
 * Taken from the table's keys, so a new entry there is accepted by the input at once.
 */
export type LugarDoCd = keyof typeof LUGARES;

/**
 * Empty and missing parts are left out before joining, so no separator stands alone.
 */
const juntar = (entre: string, ...partes: (string | undefined)[]) =>
  partes.filter(Boolean).join(entre);
