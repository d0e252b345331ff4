/*
 * Draws the start of a product list as a row of small tiles, whose width the styles alone derive
 * from the row's. A count that aosPoucos makes from the list's length decides how many of the
 * first products reach the template. On the way down, each tile gets its product and what
 * linhaNoCarrinho finds for it in the cart. On the way up, a tile's changes pass to the parent
 * unaltered, while its getClickAds events end here, in the campaign service.
 */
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
    :host {
      display: block;
      container-type: inline-size;
    }
    :host orv-card-produto-mini {
      width: min(var(--card-width), 80%);
    }

    /* In a wide window a whole number of tiles fills the row, and the next begins beyond its end. */
    @media (width > 64em) {
      :host orv-carousel-card {
        --per-view: 7;
        --card-width: calc((100cqi - var(--strip-gap)) / var(--per-view) - var(--strip-gap));
        --strip-gap: var(--strip-inset);
        --strip-arrow-inset: calc(var(--strip-inset) - var(--space-3));
        /* Above the "+" of the last tile. */
        --strip-arrow-shift: -4rem;

        @container (min-width: 68rem) {
          --per-view: 8;
        }
      }
    }
  `,
})
export class CarouselMiniComponent {
  protected readonly campanhaPatrocinado = inject(CampanhaPatrocinadoService);

  /**
   * Tiles are tracked by produto_id, so the ids in one list must differ.
   */
  readonly produtos = input.required<readonly Produto[]>();
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>(null);

  readonly produtoChanged = output<ProdutoChangedEvent>();

  /** Favourites may be hundreds. */
  private readonly desenhados = aosPoucos(
    computed(() => this.produtos().length),
    2,
    () => 4,
  );
  /**
   * Depends on both the list and the count, so a change of either redraws the row. A count above
   * the length does no harm, since slice stops at the end.
   */
  protected readonly shown = computed(() => this.produtos().slice(0, this.desenhados()));

  /**
   * Reads the cart signal while the template runs, so a new cart reaches the tiles without a new
   * product list.
   */
  protected noCarrinho({ produto_id }: Produto) {
    return linhaNoCarrinho(this.produtosNoCarrinho(), produto_id);
  }
}
