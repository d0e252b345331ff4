/*
 * Presents departments and product shelves that a parent passes in, and reports clicks and product
 * changes back through outputs. It injects nothing and asks for nothing itself. The two product
 * lists go through one computed value before the template sees them.
 */
import { Component, computed, input, output } from '@angular/core';
import type { ClassificacaoMercadologica, Produto } from '@core/records/produto';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { CarouselCategoryComponent } from '@widgets/carousel/carousel-category.component';
import { CarouselHeaderComponent } from '@widgets/carousel/carousel-header.component';
import { CarouselMiniComponent } from '@widgets/carousel/carousel-mini.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import type { ProdutoChangedEvent } from '@widgets/product-card/produto-changed-event';

/** Other ways to a product than a search, while none has begun. */
@Component({
  selector: 'orv-busca',
  imports: [
    CarouselCategoryComponent,
    CarouselHeaderComponent,
    CarouselMiniComponent,
    FalhaComponent,
  ],
  templateUrl: './busca.component.html',
  styleUrl: './busca.component.scss',
})
export class BuscaComponent {
  readonly categoriaItens = input<readonly ClassificacaoMercadologica[]>([]);
  /** The departments could not be loaded. */
  readonly falhou = input(false);
  readonly maisVendido = input<readonly Produto[]>([]);
  readonly favoritos = input<readonly Produto[]>([]);
  /**
   * Undefined until the parent binds it, and null is allowed too, so a reader has to cope with
   * both.
   */
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>();

  /**
   * A shelf without products is left out together with its title: 3 best sellers and no favourites
   * give the single entry "Mais Vendidos", and two empty lists give [].
   */
  protected readonly vitrines = computed(() =>
    [
      { title: 'Mais Vendidos', produtos: this.maisVendido() },
      { title: 'Favoritos', produtos: this.favoritos() },
    ].filter(({ produtos }) => produtos.length > 0),
  );

  readonly repetirClick = output();
  readonly categoriaItemClick = output<ClassificacaoMercadologica>();
  readonly produtoChanged = output<ProdutoChangedEvent>();
}
