/*
 * Shows one product as picture, name and "quantity x price", from a single required input. `preco`
 * settles which price counts, and the template then decides between that price, a discounted one
 * and the gift label. The input type asks for only three fields, so lists that aren't purchases
 * can use the line too.
 */
import { Component, computed, input } from '@angular/core';
import { formatDecimal, formatReais } from '@core/format/text';
import type { CompraProduto } from '@core/records/compra';
import { ImageComponent } from '@ui/image/image.component';

/** What a line reads; the screen makes it of its products. */
export type ProdutoResumido = Pick<CompraProduto, 'descricao' | 'quantidade' | 'preco'> &
  Partial<Pick<CompraProduto, 'imagem' | 'preco_venda' | 'desconto' | 'brinde'>>;

/** A product of a purchase on one line. */
@Component({
  selector: 'orv-card-resumo-produtos-item',
  imports: [ImageComponent],
  template: `
    <orv-image [imageUrl]="produtoCompra().imagem" [alt]="produtoCompra().descricao" />
    <p>{{ produtoCompra().descricao }}</p>
    <p class="valor">
      @if (produtoCompra().brinde) {
        Brinde
      } @else {
        {{ quantidade() }}<span> x </span>{{ formatReais(produtoCompra().desconto || preco()) }}
      }
      @if (produtoCompra().desconto) {
        <br />
        <s class="antes">{{ formatReais(preco()) }}</s>
        <i class="icon-discount_price orv-color-success-main" aria-hidden="true"></i>
      }
    </p>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-3);
      font-size: var(--text-sm);
    }
    orv-image {
      flex: none;
      width: 2.5rem;
      height: 2.5rem;
    }
    p {
      /* With large letters it begins a line of its own. */
      flex: 1 1 6rem;
      min-width: 0;
      overflow-wrap: anywhere;
    }
    .valor {
      flex: none;
      margin-left: auto;
      text-align: right;
    }
    i {
      margin-left: var(--space-1);
    }
    span,
    s {
      color: var(--orv-color-secondary-default-main);
    }
  `,
})
export class CardResumoProdutosItemComponent {
  /**
   * Required, so reading it before the parent has set it throws. The computed signals below are
   * safe to declare as fields because they read it only when the template first asks.
   */
  readonly produtoCompra = input.required<ProdutoResumido>();

  protected readonly formatReais = formatReais;
  protected readonly quantidade = computed(() => formatDecimal(this.produtoCompra().quantidade));
  /**
   * The selling price wins when there is one. `??` keeps a selling price of 0, where `||` would go
   * back to `preco`. The template prints `desconto` in place of this value when it is above 0:
   * with a `desconto` of 8 and a price of 10 the line reads 8, and 10 is struck through.
   */
  protected readonly preco = computed(() => {
    const { preco_venda, preco } = this.produtoCompra();
    return preco_venda ?? preco;
  });
}
