/*
 * Lists products with picture, price, name and quantity, purely from its input. A gift shows a
 * label in place of its price, and an earlier price is struck through only when it is higher than
 * the selling price. `unidadeDe` words the unit once for both the price and the quantity, so the
 * two can't differ.
 */
import { Component, input } from '@angular/core';
import { unidadeDiferente } from '@core/format/produto';
import { formatDecimal, formatReais } from '@core/format/text';
import type { CompraProduto } from '@core/records/compra';
import { ImageComponent } from '@ui/image/image.component';

/** The products of a purchase beside what it costs. */
@Component({
  selector: 'orv-card-resumo-produtos-desktop',
  imports: [ImageComponent],
  template: `
    <ul>
      @for (produto of produtos(); track produto.produto_id) {
        <li>
          <orv-image [imageUrl]="produto.imagem" [alt]="produto.descricao" />
          <div>
            <p>
              @if (produto.brinde) {
                <strong>Brinde</strong>
              } @else {
                <strong>{{ formatReais(produto.preco_venda) }}</strong>
                @if (produto.preco > produto.preco_venda) {
                  &ngsp;<s class="antes">{{ formatReais(produto.preco) }}</s>
                }
                | {{ unidadeDe(produto) }}
              }
            </p>
            <p>{{ produto.descricao }}</p>
            <p>{{ quantidadeDe(produto) }}</p>
          </div>
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
    }
    li {
      display: flex;
      gap: var(--space-3);
      padding: var(--space-3) 0;
      font-size: var(--text-sm);

      & + & {
        border-top: 1px solid var(--orv-component-divider-color-background);
      }
    }
    orv-image {
      flex: none;
      width: 4rem;
      height: 4rem;
    }
    div {
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class CardResumoProdutosDesktopComponent {
  /**
   * Rows are tracked by `produto_id`, so one product should not come twice in the list.
   */
  readonly produtos = input<readonly CompraProduto[]>([]);

  protected readonly formatReais = formatReais;

  /** What the price is for: "500g", "un". */
  protected unidadeDe({ quantidade_unidade_diferente, unidade_sigla }: CompraProduto) {
    // The formatter gets both the differing amount and the unit's sign, because the sign alone
    // can't say that a price is for 500g.
    return unidadeDiferente(quantidade_unidade_diferente, unidade_sigla);
  }

  /** "2 x 500g", "3 un". */
  protected quantidadeDe(produto: CompraProduto) {
    // Counted units read "3 un" without a cross, and other units read "2 x 500g". Upper-casing
    // makes 'un' and 'UN' the same; `unidade_sigla` has to be a string here, as null or undefined
    // would throw.
    const vezes = produto.unidade_sigla.toUpperCase() === 'UN' ? '' : 'x ';
    return `${formatDecimal(produto.quantidade)} ${vezes}${this.unidadeDe(produto)}`;
  }
}
