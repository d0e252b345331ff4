/*
 * Searches for products and shows two shelves of suggestions, from which a list can be filled. It
 * runs as a routed page or inside a modal, and the id of the list comes from the address or from
 * an input accordingly. Entering requests the first items, and a subscription made in the
 * constructor then keeps asking for further pages while the view is open. The shelves load
 * independently of this, but count as loading until the list is complete. Search, shelves and
 * unavailable products use stores provided here, so their state lives and ends with the component.
 */
import { Component, computed, DestroyRef, inject, input, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { SHORT_ABSENCE } from '@core/dom/back-in-view';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { LoadStatus } from '@state/base/load-status';
import { BuscaRapidaStore } from '@state/catalogue/produto/busca-rapida.store';
import { ProdutosFavoritosStore } from '@state/catalogue/produto/produtos-favoritos.store';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosIndisponiveisStore } from '@state/catalogue/produto/produtos-indisponiveis.store';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { ListaItensFacade } from '@state/lists/lista-itens/lista-itens.facade';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import type { SearchEvent } from '@ui/search/search-event';
import { SearchComponent } from '@ui/search/search.component';
import { CarouselProductComponent } from '@widgets/carousel/carousel-product.component';
import { AcoesProdutosDirective } from '@widgets/listing/acoes-produtos.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosComponent } from '@widgets/listing/lista-produtos.component';
import { asapScheduler, combineLatest, filter, map, observeOn } from 'rxjs';
import { QuantidadesDaListaService, tilesDaLista } from './quantidades-da-lista.service';

/**
 * The statuses after which a shelf has its final answer; with any other it still counts as
 * loading.
 */
const ACABOU: LoadStatus[] = [LoadStatus.SUCCESS, LoadStatus.ERROR];

/**
 * Finds products for a list. No tile is shown before all of the list is known: it would say 0 of what
 * the list holds, and its first press would set that.
 */
@Component({
  selector: 'orv-minha-lista-itens-add-container',
  imports: [
    AcoesProdutosDirective,
    CarouselProductComponent,
    FalhaComponent,
    ListaProdutosComponent,
    ScreenTitleComponent,
    SearchComponent,
  ],
  templateUrl: './minha-lista-itens-add-container.component.html',
  styleUrl: './minha-lista-itens-add-container.component.scss',
  host: { '[class.modal]': 'isModal()' },
  providers: [
    PageView,
    tilesDaLista,
    BuscaRapidaStore,
    ProdutosFavoritosStore,
    ProdutosMaisVendidosStore,
    ProdutosIndisponiveisStore,
    ProdutosIndisponiveisService,
  ],
})
export class MinhaListaItensAddContainerComponent implements OnInit {
  private readonly route = inject(ActivatedRoute).snapshot;
  private readonly destroyRef = inject(DestroyRef);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly listaItensFacade = inject(ListaItensFacade);
  private readonly pageView = inject(PageView);
  private readonly favoritos = inject(ProdutosFavoritosStore);
  private readonly maisVendidos = inject(ProdutosMaisVendidosStore);
  protected readonly busca = inject(BuscaRapidaStore);
  protected readonly quantidades = inject(QuantidadesDaListaService);
  protected readonly indisponiveis = inject(ProdutosIndisponiveisService);

  /** Over the page of the list, whose address it doesn't have. */
  readonly isModal = input(false);
  /**
   * Takes precedence over the id in the address when given.
   */
  readonly modalListaId = input<number>();

  protected readonly isMobile = computed(() => !this.layoutUtils.isDesktop());
  protected readonly termoPesquisado = signal('');
  protected readonly aviseMeEnviados = toSignal(this.indisponiveis.aviseMeEnviados$, {
    initialValue: {},
  });
  /**
   * Reduces the parameters to whether there are any; false holds until they arrive.
   */
  protected readonly adsValue = toSignal(
    inject(ParametrosFacade).adsParams$.pipe(map((ads) => !!ads)),
    { initialValue: false },
  );
  /**
   * Undefined before the first value, which counts as incomplete wherever it is read.
   */
  protected readonly listaCompleta = toSignal(this.listaItensFacade.completa$);
  private readonly itensFalharam = toSignal(this.listaItensFacade.hasError$);
  /**
   * A failure matters only while items are missing; once the list is complete, a later one hides
   * nothing.
   */
  protected readonly listaFalhou = computed(() => this.itensFalharam() && !this.listaCompleta());
  /**
   * Products already found stay visible when the search fails afterwards, so the failure counts
   * only with nothing to show.
   */
  protected readonly buscaFalhou = computed(
    () => this.busca.status() === LoadStatus.ERROR && !this.busca.produtos().length,
  );
  /**
   * A shelf stays while it has products or is loading, and disappears once it is known to be
   * empty. Favourites that loaded with 0 products are kept as loading while the list is
   * incomplete, and dropped as soon as it is complete.
   */
  protected readonly vitrines = computed(() =>
    [
      { titulo: 'Favoritos', store: this.favoritos },
      { titulo: 'Mais Vendidos', store: this.maisVendidos },
    ]
      .map(({ titulo, store }) => ({
        titulo,
        produtos: store.produtos(),
        isLoading: !this.listaCompleta() || !ACABOU.includes(store.status()),
      }))
      .filter(({ produtos, isLoading }) => produtos.length || isLoading),
  );
  protected readonly LoadStatus = LoadStatus;

  constructor() {
    this.pageView.onEnter(() => {
      this.favoritos.getFavoritos();
      this.maisVendidos.getMaisVendidos();
    });
    // Loads the list page by page without scrolling: a successful page, seen while in view, asks
    // for the next. Nothing happens until all three sources have emitted. As the view is one of
    // them, leaving pauses the loading and coming back resumes it.
    combineLatest([
      this.pageView.isInView$,
      this.listaItensFacade.status$,
      this.listaItensFacade.paginator$,
    ])
      .pipe(
        filter(([isInView, status]) => isInView && status === LoadStatus.SUCCESS),
        // Once the page before has been dealt with.
        observeOn(asapScheduler),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.listaItensFacade.nextPage());
  }

  ngOnInit() {
    // Has to be set before the subscription below, whose entries request items by this id. It is
    // done here because inputs aren't bound yet in the constructor.
    this.quantidades.listaId = this.modalListaId() ?? Number(this.route.paramMap.get('id'));
    this.pageView
      .entries$(SHORT_ABSENCE)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.buscarItens());
  }

  /**
   * Relies on the id set in ngOnInit, so it mustn't be called earlier.
   */
  protected buscarItens() {
    this.listaItensFacade.getItensMinhaLista(this.quantidades.listaId);
  }

  /**
   * Works on the trimmed text: after "leite", a search for " leite " changes nothing, unless the
   * last one failed and is thereby repeated. Blank input clears the term and the results without a
   * request.
   */
  protected onSearch({ value }: Pick<SearchEvent, 'value'>) {
    const termo = value.trim();
    if (termo === this.termoPesquisado() && !this.buscaFalhou()) return;
    this.termoPesquisado.set(termo);
    // Stands before the request, so that results of the former term are gone and the reset can't
    // undo what the new search has started.
    this.busca.resetState();
    if (termo) this.busca.getProdutosByBuscaRapida({ termo });
  }
}
