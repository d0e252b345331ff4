import { Component, computed, inject, input, output } from '@angular/core';
import type { Produto } from '@core/records/produto';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { CarouselCardComponent } from '@ui/carousel/carousel-card.component';
import { aosPoucos } from '../listing/aos-poucos';
import { CardProdutoMiniComponent } from '../product-card/card-produto-mini.component';
import { linhaNoCarrinho } from '../product-card/linha-no-carrinho';
import type { ProdutoChangedEvent } from '../product-card/produto-changed-event';

/** A strip of small tiles. */
@Component({
  selector: 'orv-carousel-mini',
  imports: [CardProdutoMiniComponent, CarouselCardComponent],
  template: `
    <orv-carousel-card size="sm">
      @for (produto of shown(); track produto.produto_id) {
        <orv-card-produto-mini
          card
          [produto]="produto"
          [produtosNoCarrinho]="noCarrinho(produto)"
          (produtoChanged)="produtoChanged.emit($event)"
          (getClickAds)="campanhaPatrocinado.clique($event)"
        />
      }
    </orv-carousel-card>
  `,
  styles: `
    :host orv-card-produto-mini {
      width: min(var(--card-width), 80%);
    }
  `,
})
export class CarouselMiniComponent {
  protected readonly campanhaPatrocinado = inject(CampanhaPatrocinadoService);

  readonly produtos = input.required<readonly Produto[]>();
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>(null);

  readonly produtoChanged = output<ProdutoChangedEvent>();

  /** Favourites may be hundreds. */
  private readonly desenhados = aosPoucos(
    computed(() => this.produtos().length),
    2,
    () => 4,
  );
  protected readonly shown = computed(() => this.produtos().slice(0, this.desenhados()));

  protected noCarrinho({ produto_id }: Produto) {
    return linhaNoCarrinho(this.produtosNoCarrinho(), produto_id);
  }
}
