/*
 * Lays out one order as a single column of cards in a grid. The class adds only an output of its
 * own: the order comes in through the `compra` input, which is inherited from
 * `CompraBaseDirective`, so a change to that directive reaches this layout too. The cards are
 * arranged in the HTML template.
 */
import { Component, output } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { CardEntregaRetiradaComponent } from '@widgets/checkout/card-entrega-retirada.component';
import { CardPagamentoComponent } from '@widgets/checkout/card-pagamento.component';
import { CardPerguntasSobreCompraComponent } from '@widgets/checkout/card-perguntas-sobre-compra.component';
import { CardResumoProdutosComponent } from '@widgets/checkout/card-resumo-produtos.component';
import { CardCobrancaCompraComponent } from './card-cobranca-compra.component';
import { CardDetalhesCompraComponent } from './card-detalhes-compra.component';
import { CompraBaseDirective } from './compra-base.directive';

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
  /**
   * Carries no value: whoever listens has to know already which order is meant.
   */
  readonly verProdutos = output();
}
