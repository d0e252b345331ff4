import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { opcoesEscolhidas } from '@core/format/filtros';
import type { CarrosselBanners, Produto } from '@core/records/produto';
import { ImagesPath } from '@core/settings/tokens';
import { GridCardComponent } from '../carousel/grid-card.component';
import { CardProdutoListaSkeletonComponent } from '../product-card/card-produto-lista-skeleton.component';
import { aosPoucos } from './aos-poucos';
import { ListaProdutosBaseDirective } from './lista-produtos-base.directive';
import { ListaVaziaComponent } from './lista-vazia.component';
import { LoteProdutosComponent } from './lote-produtos.component';
import { PertoDirective } from './perto.directive';

/** Tiles that are laid out together: the longer a grid, the longer each of its changes takes. */
const LOTE = 4;
/** Lots that the browser leaves out together while they are far away: it looks at each in every frame. */
const GRUPO = 5;

/** A listing on a phone: it grows while one scrolls. */
@Component({
  selector: 'orv-lista-produtos',
  imports: [
    CardProdutoListaSkeletonComponent,
    GridCardComponent,
    ListaVaziaComponent,
    LoteProdutosComponent,
    PertoDirective,
  ],
  templateUrl: './lista-produtos.component.html',
  styleUrl: './lista-produtos.component.scss',
  providers: [{ provide: ListaProdutosBaseDirective, useExisting: ListaProdutosComponent }],
})
export class ListaProdutosComponent extends ListaProdutosBaseDirective {
  readonly carousel = input<CarrosselBanners | null>();
  readonly emptyText = input('Nenhum produto encontrado');
  readonly imageUrl = input(`${inject(ImagesPath)}shelf.svg`);
  /** What scrolls the page, if not the nearest page content around the list. */
  readonly scrollSelector = input<string>();
  /** Pixels before the end at which more products are asked for. */
  readonly distanceScroll = input(10);

  /** The tiles in view at once, the others while the customer looks at them. */
  private readonly desenhados = aosPoucos(
    computed(() => this.products().length),
    2,
    () => 8,
  );
  /** Tiles by lot, which keep their identity; a lot that waits for its tiles is empty. */
  private readonly lotes = linkedSignal<readonly Produto[][], readonly Produto[][]>({
    source: () => partes(this.products(), LOTE, this.desenhados()),
    computation: (lotes, previous) =>
      lotes.map((lote, i) => {
        const antes = previous?.value[i];
        return antes && isMesmaLista(antes, lote) ? antes : lote;
      }),
  });
  protected readonly grupos = computed(() => partes(this.lotes(), GRUPO));
  protected readonly isEmpty = computed(() => !!this.loaded() && !this.products().length);
  /** Filters stay in view when they leave nothing, so that they can be taken back. */
  protected readonly hasEscolhas = computed(() => opcoesEscolhidas(this.filters()).length > 0);
}

const partes = <T>(lista: readonly T[], tamanho: number, ate = lista.length) =>
  Array.from({ length: Math.ceil(lista.length / tamanho) }, (_, i) =>
    lista.slice(i * tamanho, Math.min((i + 1) * tamanho, ate)),
  );

const isMesmaLista = (a: readonly Produto[], b: readonly Produto[]) =>
  a.length === b.length && a.every((produto, i) => produto === b[i]);
