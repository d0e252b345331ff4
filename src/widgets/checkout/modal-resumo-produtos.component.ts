/*
 * Shows the products that it is given, a row for each, under a heading with the quantity that
 * `qtdItensProdutos` works out from the same list.
 */
import { Component, computed, input } from '@angular/core';
import { qtdItensProdutos } from '@core/format/produto';
import {
  CardResumoProdutosItemComponent,
  ProdutoResumido,
} from './card-resumo-produtos-item.component';

/** All products of a purchase, in a modal. */
@Component({
  selector: 'orv-modal-resumo-produtos',
  imports: [CardResumoProdutosItemComponent],
  template: `
    <h2>
      <i class="icon-shopping_basket orv-color-secondary-main" aria-hidden="true"></i>
      Produtos
      <small>{{ quantidade() }}</small>
    </h2>
    <ul>
      @for (produto of produtos(); track $index) {
        <li><orv-card-resumo-produtos-item [produtoCompra]="produto" /></li>
      }
    </ul>
  `,
  styles: `
    h2 {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      margin-bottom: var(--space-3);
      font-size: var(--text-md);
      font-weight: 500;
    }
    small {
      margin-left: auto;
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-xs);
    }
    li + li {
      margin-top: var(--space-2);
      padding-top: var(--space-2);
      border-top: 1px solid var(--orv-component-divider-color-background);
    }
  `,
})
export class ModalResumoProdutosComponent {
  /**
   * Rows are tracked by position, so the same product may stand in the list twice. An empty list
   * leaves the heading alone.
   */
  readonly produtos = input<readonly ProdutoResumido[]>([]);

  /**
   * Follows the input by reference: a changed purchase has to come as a new array, since a push
   * into the old one notifies nobody.
   */
  protected readonly quantidade = computed(() => qtdItensProdutos(this.produtos()));
}
