/*
 * Offers a single product for purchase, or a notice of its return when it is unavailable. The
 * product, the cart contents and the handlers come from the base class; the template only picks
 * one of three states. Availability decides first, so the confirmation message can show only for
 * an unavailable product. Until that message is due, a button emits the product's id to whoever
 * handles the notice. Without a product nothing is rendered.
 */
import { Component, input } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { ProdutoPrecoComponent } from '@widgets/price/produto-preco.component';
import type { TamanhoProdutoPreco } from '@widgets/price/tamanho-produto-preco';
import { CardProdutoBaseDirective } from '@widgets/product-card/card-produto-base.directive';
import { ProdutoSpinComponent } from '@widgets/spin/produto-spin.component';

/** Buys the one product that a page shows, or asks to be told when it is back. */
@Component({
  selector: 'orv-compra-produto',
  imports: [ButtonComponent, ProdutoPrecoComponent, ProdutoSpinComponent],
  template: `
    @if (produto(); as item) {
      @if (item.disponivel) {
        <orv-produto-preco [produto]="item" [tamanho]="tamanho()" [isDesktop]="isDesktop()" />
        <orv-produto-spin
          size="small"
          [large]="true"
          [produto]="item"
          [produtosNoCarrinho]="produtosNoCarrinho()"
          [confimDeletion]="true"
          [hasDetailProduct]="true"
          (changed)="handleSpinAlterado($event)"
        />
      } @else if (showUnavailableMessage()) {
        <p class="notice">Nós te avisaremos assim que o produto estiver disponível.</p>
      } @else {
        @if (isDesktop()) {
          <strong>Produto indisponível</strong>
          <p>Clique no botão abaixo e nós te avisaremos assim que o produto estiver disponível.</p>
        }
        <orv-button (btnClick)="aviseMeClick.emit(item.produto_id)">
          Avise-me quando chegar
        </orv-button>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-4);
      align-content: start;
    }
    orv-produto-spin {
      display: block;
    }
    .notice {
      padding: var(--space-3);
      border-radius: var(--corner-md);
      background: var(--orv-color-complementary-main);
      color: var(--orv-color-complementary-contrast);
      text-align: center;
    }
  `,
})
export class CompraProdutoComponent extends CardProdutoBaseDirective {
  /**
   * Reaches only the price, and so has no effect on an unavailable product.
   */
  readonly tamanho = input<TamanhoProdutoPreco>('grande');
  /**
   * Passed on to the price; for an unavailable product it adds the heading and explanation above
   * the button.
   */
  readonly isDesktop = input(false);
}
