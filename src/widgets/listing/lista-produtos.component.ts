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

/** Tiles that are laid out together: the longer a grid, the longer each of its changes takes. */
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

  /** Those in view at once, the others while the customer looks at them. */
  private readonly desenhados = aosPoucos(
    computed(() => this.products().length),
    2,
    8,
  );
  /** Tiles by lot, which keep their identity; a lot that waits for its tiles is empty. */
  protected readonly lotes = linkedSignal<readonly Produto[][], readonly Produto[][]>({
    source: () => emLotes(this.products(), this.desenhados()),
    computation: (lotes, previous) =>
      lotes.map((lote, i) => {
        const antes = previous?.value[i];
        return antes && isMesmaLista(antes, lote) ? antes : lote;
      }),
  });
  protected readonly isEmpty = computed(() => !!this.loaded() && !this.products().length);
  /** They stay in view when they leave nothing, so that they can be taken back. */
  protected readonly hasEscolhas = computed(() => opcoesEscolhidas(this.filters()).length > 0);
}

const emLotes = (produtos: readonly Produto[], desenhados: number) =>
  Array.from({ length: Math.ceil(produtos.length / LOTE) }, (_, i) =>
    produtos.slice(i * LOTE, Math.min((i + 1) * LOTE, desenhados)),
  );

const isMesmaLista = (a: readonly Produto[], b: readonly Produto[]) =>
  a.length === b.length && a.every((produto, i) => produto === b[i]);
