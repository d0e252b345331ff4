import { Component, computed, output } from '@angular/core';
import { CompraStatus } from '@core/enums';
import { ButtonComponent } from '@ui/button/button.component';
import { CardEntregaRetiradaComponent } from '@widgets/checkout/card-entrega-retirada.component';
import { CardPagamentoComponent } from '@widgets/checkout/card-pagamento.component';
import { CardPerguntasSobreCompraComponent } from '@widgets/checkout/card-perguntas-sobre-compra.component';
import { CardResumoProdutosComponent } from '@widgets/checkout/card-resumo-produtos.component';
import { CardCobrancaCompraComponent } from './card-cobranca-compra.component';
import { CardDetalhesCompraComponent } from './card-detalhes-compra.component';
import { CompraBaseDirective } from './compra-base.directive';

const A_CAMINHO: readonly CompraStatus[] = [
  CompraStatus.EM_ENTREGA,
  CompraStatus.AGUARDANDO_CHECK_OUT,
];

/** An order in one column. */
@Component({
  selector: 'orv-compra',
  imports: [
    ButtonComponent,
    CardCobrancaCompraComponent,
    CardDetalhesCompraComponent,
    CardEntregaRetiradaComponent,
    CardPagamentoComponent,
    CardPerguntasSobreCompraComponent,
    CardResumoProdutosComponent,
  ],
  templateUrl: './compra.component.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class CompraComponent extends CompraBaseDirective {
  readonly verProdutos = output();
  /** With the address that follows the delivery. */
  readonly rastrearCompra = output<string>();

  protected readonly rastreio = computed(() => {
    const { compra_status_id, track } = this.compra();
    return A_CAMINHO.includes(compra_status_id) && track;
  });
}
