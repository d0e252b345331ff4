/*
 * Runs a product search whose term and marked filters live in the address. A new term, a changed
 * filter or a new order navigates instead of setting state here; the query parameters then come
 * back as signals, from which the marks and the next request are worked out. The store keeps the
 * products and the filters of the last answer, and the base class is handed the functions it needs
 * to follow the query.
 */
import { Component, computed, inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Params } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { ListagemComponent } from '@pages/catalogue/base/listagem.component';
import { PaginaFiltravelDirective } from '@pages/catalogue/base/pagina-filtravel.directive';
import { BuscaApiService } from '@services/store/busca-api.service';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { FiltroStoreModule } from '@state/catalogue/filtro/filtro-store.module';
import {
  isOrdenacao,
  marcar,
  marcarFiltros,
  parametrosDoTexto,
  substituir,
  textoDosFiltros,
  textoDosParametros,
} from '@state/catalogue/filtro/filtros';
import { ProdutosPaginadosStore } from '@state/catalogue/produto/produtos-paginados.store';
import { SearchComponent } from '@ui/search/search.component';
import { map, tap } from 'rxjs';

/**
 * Left out of automatic provision: the component lists it in its own providers, so each listing
 * gets a store that lives and dies with it.
 */
@Service({ autoProvided: false })
class DemoStore extends ProdutosPaginadosStore {
  private readonly api = inject(BuscaApiService);

  readonly filtros = signal<readonly Filtro[]>([]);

  /**
   * The `tap` has to come before the `map`, which passes on only products and paginator and so
   * drops the filters. An answer without filters sets an empty list, so those of an earlier search
   * don't linger.
   */
  readonly buscar = this.lista<{ termo: string; filtro: string }>((loja, { termo, filtro }, page) =>
    this.api.searchProdutosByTermo(...loja, termo, `page=${page}`, filtro).pipe(
      tap(({ data }) => this.filtros.set(data.filtros ?? [])),
      map(({ data, paginator }) => ({ data: data.produtos, paginator })),
    ),
  );
}

/**
 * A listing with a head, an empty state and an address of its own: a search in the local store, at
 * /controles?familia=listagens&termo=leite. Its products go into the real cart.
 */
@Component({
  selector: 'orv-listings-demo',
  imports: [CarrinhoItensStoreModule, FiltroStoreModule, ListagemComponent, SearchComponent],
  template: `
    <orv-listagem
      [title]="'Busca por ' + termo()"
      [lista]="store"
      [filters]="filtros()"
      (pageClick)="goToPage($event)"
      (filtersChange)="filtrar($event)"
      (externalFilterClick)="ordenar($event)"
    >
      <ng-template #cabecalho>
        <orv-search [value]="termo()" (search)="irPara({ termo: $event.value })" />
      </ng-template>
      <ng-template #vazio
        ><h2>Nada se chama “{{ termo() }}”</h2></ng-template
      >
    </orv-listagem>
  `,
  styles: `
    /* A listing is a page of its own. */
    :host {
      position: fixed;
      inset: 0;
      z-index: 1;
      display: flex;
      flex-direction: column;
      background: var(--orv-color-app-background-main);
    }
    orv-search {
      display: block;
      padding: var(--space-3);
    }
    h2 {
      text-align: center;
    }
  `,
  providers: [DemoStore],
})
export class ListingsDemo extends PaginaFiltravelDirective {
  /**
   * The route hands over its current parameters on subscription, which `requireSync` relies on;
   * the signal is thus never undefined and the computed values below can index it at once.
   */
  private readonly query = toSignal(this.route.queryParams, { requireSync: true });
  protected readonly store = inject(DemoStore);

  protected override readonly consultaNoEndereco = true;
  /**
   * Only a missing term falls back to 'cafe'. An empty `termo=` in the address stays empty.
   */
  protected readonly termo = computed<string>(() => this.query()['termo'] ?? 'cafe');
  /**
   * Marks are not stored: they are worked out again from the address's text whenever the store's
   * filters or the query change. The ordering filter is appended here as EXTERNAL, beside those of
   * the last answer.
   */
  protected readonly filtros = computed(() =>
    marcarFiltros(
      [...this.store.filtros(), { ...this.filtroFacade.filtroOrdenacao, type: 'EXTERNAL' }],
      textoDosParametros(this.query()),
    ),
  );

  constructor() {
    super();
    // Read once, as `inject` works only during construction. The function passed below returns
    // this same value for the life of the component.
    const isSite = inject(LayoutUtilsService).isDesktopWithoutScreenWidth();
    this.seguirConsulta({
      store: this.store,
      isSite: () => isSite,
      consulta$: this.route.queryParams.pipe(
        map((params) => `termo=${this.termo()}&${textoDosParametros(params)}`),
      ),
      // Takes no arguments and reads the signals when called, so it asks for what the address says
      // at that moment.
      listar: () =>
        this.store.buscar({ termo: this.termo(), filtro: textoDosParametros(this.query()) }),
    });
  }

  /**
   * Navigating without a merge option replaces the whole query, so `familia` is added again each
   * time. Searching for leite gives familia=listagens and termo=leite, and drops the filters that
   * were marked.
   */
  protected irPara(busca: Params) {
    const queryParams = { familia: 'listagens', ...busca };
    void this.router.navigate([], { relativeTo: this.route, queryParams });
  }

  /**
   * Puts the changed filters in place among the current ones before writing the address, so the
   * rest keep their marks. The term goes along because `irPara` would otherwise lose it.
   */
  protected filtrar(mudados: readonly Filtro[]) {
    const texto = textoDosFiltros(substituir(this.filtros(), mudados));
    this.irPara({ termo: this.termo(), ...parametrosDoTexto(texto) });
  }

  /**
   * The test holds for the clicked option alone, and for none when it was unticked, so a new order
   * replaces the old one and unticking clears it.
   */
  protected ordenar({ value, checked }: OpcaoFiltro) {
    const ordem = this.filtros().filter(isOrdenacao);
    this.filtrar(marcar(ordem, (opcao) => checked && opcao.value === value));
  }
}
