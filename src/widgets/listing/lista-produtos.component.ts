import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import type { CarrosselBanners, Produto } from '@core/records/produto';
import { ImagesPath } from '@core/settings/tokens';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { PaginationComponent } from '@ui/pagination/pagination.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { GridCardComponent } from '../carousel/grid-card.component';
import { CardProdutoListaSkeletonComponent } from '../product-card/card-produto-lista-skeleton.component';
import { aosPoucos } from './aos-poucos';
import { opcoesEscolhidas } from './filtros';
import { ListaProdutosBaseDirective } from './lista-produtos-base.directive';
import { LoteProdutosComponent } from './lote-produtos.component';

/**
 * Tiles that are laid out together: the longer a grid, the longer each of its changes takes. Full rows
 * in each number of columns.
 */
const LOTE = 4;

/** A listing on a phone: it grows while one scrolls. */
@Component({
  selector: 'orv-lista-produtos',
  imports: [
    CardProdutoListaSkeletonComponent,
    EmptyComponent,
    GridCardComponent,
    LoteProdutosComponent,
    PaginationComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './lista-produtos.component.html',
  styleUrl: './lista-produtos.component.scss',
  providers: [{ provide: ListaProdutosBaseDirective, useExisting: ListaProdutosComponent }],
  host: { '[class.empty]': 'isEmpty()' },
})
export class ListaProdutosComponent extends ListaProdutosBaseDirective {
  readonly title = input('');
  readonly carousel = input<CarrosselBanners | null>();
  readonly emptyText = input('Nenhum produto encontrado');
  readonly imageUrl = input(`${inject(ImagesPath)}shelf.svg`);
  /** What scrolls the page, if not the nearest page content around the list. */
  readonly scrollSelector = input<string>();
  /** Pixels before the end at which more products are asked for. */
  readonly distanceScroll = input(10);
  /** The storefront in a narrow window, which also has pages. */
  readonly responsive = input(false);

  protected readonly desenhados = aosPoucos(this.products, 2);
  /** Those that are complete keep their identity while the list grows. */
  protected readonly lotes = linkedSignal<readonly Produto[], (readonly Produto[])[]>({
    source: this.desenhados,
    computation: (produtos, previous) =>
      Array.from({ length: Math.ceil(produtos.length / LOTE) }, (_, i) => {
        const antes = previous?.value[i];
        const agora = produtos.slice(i * LOTE, (i + 1) * LOTE);
        return antes && isMesmaLista(antes, agora) ? antes : agora;
      }),
  });
  /** Nothing more is on its way. */
  protected readonly isCompleta = computed(
    () => !!this.loaded() && this.desenhados().length === this.products().length,
  );
  protected readonly isEmpty = computed(() => !!this.loaded() && !this.products().length);
  /** They stay in view when they leave nothing, so that they can be taken back. */
  protected readonly hasEscolhas = computed(() => opcoesEscolhidas(this.filters()).length > 0);
}

const isMesmaLista = (a: readonly Produto[], b: readonly Produto[]) =>
  a.length === b.length && a.every((produto, i) => produto === b[i]);
