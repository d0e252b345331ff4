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
      <span body>{{ endereco()?.endereco_formatado ?? lugar() }}</span>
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
  readonly endereco = input<Endereco>();
  readonly cd = input<CentroDistribuicao>();
  readonly selecionado = input(false);
  /** How much the centre takes at a time. */
  readonly limite = input<number>();

  readonly changed = output();

  protected readonly lugar = computed(() => {
    const cd = this.cd();
    return cd ? lugarDaLoja(cd) : '';
  });
}

function lugarDaLoja(cd: CentroDistribuicao) {
  const { logradouro, numero, complemento, bairro, cidade, estado } = cd.endereco;
  return {
    [TipoExibicaoRetirada.ENDERECO]: [
      `${logradouro}, ${numero}`,
      complemento,
      bairro,
      cidade,
      estado,
    ]
      .filter(Boolean)
      .join(' - '),
    [TipoExibicaoRetirada.OBSERVACAO]: cd.observacao_retirada,
    [TipoExibicaoRetirada.NENHUM]: '',
  }[cd.tipo_exibicao_retirada];
}
