import { Component, input, output } from '@angular/core';
import type { Produto } from '@core/records/produto';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { CarouselCardComponent } from '@ui/carousel/carousel-card.component';
import { CardProdutoMiniComponent } from '../product-card/card-produto-mini.component';
import { linhaNoCarrinho } from '../product-card/linha-no-carrinho';
import type { ProdutoChangedEvent } from '../product-card/produto-changed-event';

/** A strip of small tiles. */
@Component({
  selector: 'orv-carousel-mini',
  imports: [CardProdutoMiniComponent, CarouselCardComponent],
  template: `
    <orv-carousel-card size="sm">
      @for (produto of produtos(); track produto.produto_id) {
        <orv-card-produto-mini
          card
          [produto]="produto"
          [produtosNoCarrinho]="noCarrinho(produto)"
          (produtoChanged)="produtoChanged.emit($event)"
        />
      }
    </orv-carousel-card>
  `,
})
export class CarouselMiniComponent {
  readonly produtos = input.required<readonly Produto[]>();
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>(null);

  readonly produtoChanged = output<ProdutoChangedEvent>();

  protected noCarrinho({ produto_id }: Produto) {
    return linhaNoCarrinho(this.produtosNoCarrinho(), produto_id);
  }
}
