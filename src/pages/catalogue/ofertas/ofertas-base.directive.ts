import { computed, Directive, inject, OnInit, Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FilterType, PaginaFiltro } from '@core/enums';
import { isOrdem, isOrdenacao, isTodos, TODOS } from '@core/format/filtros';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { CarrosselBanners, Filtro, OpcaoFiltro } from '@core/records/produto';
import { marcar, marcarFiltros, substituir } from '@state/catalogue/filtro/filtros';
import { ProdutosOfertasStore } from '@state/catalogue/produto/produtos-ofertas.store';
import { map, Observable, tap } from 'rxjs';
import { PaginaFiltravelDirective } from '../base/pagina-filtravel.directive';

/**
 * Base of the pages of offers. Wherever their filters are changed, the change goes through the state
 * and comes back as a new list of products.
 */
@Directive()
export abstract class OfertasBaseDirective extends PaginaFiltravelDirective implements OnInit {
  protected readonly store = inject(ProdutosOfertasStore);

  /** Numbered pages in the storefront, a growing list in the app. */
  readonly isSite: boolean = inject(LayoutUtilsService).isDesktopWithoutScreenWidth();
  readonly distanceScroll: number = 10;
  /** Which filters stand beside the products of the storefront. */
  readonly filterType: FilterType = FilterType.EXTERNAL;
  readonly isLoadingFilters: Signal<boolean> = signal(false);
  /** The page waits for more than its products. */
  readonly isLoading: Signal<boolean> = signal(false);
  readonly banners: Signal<CarrosselBanners | null> = signal(null);
  readonly isLoadingBanners: Signal<boolean> = signal(false);
  abstract readonly title: Signal<string>;

  readonly filtroOrdenacao: Readonly<Filtro> = this.filtroFacade.filtroOrdenacao;
  protected readonly filtrosAplicados = signal<readonly Filtro[]>([]);
  /** As the customer sees them. */
  readonly filtros: Signal<readonly Filtro[]> = computed(() => comTodos(this.filtrosAplicados()));

  /** The choices outlive a new reading; another centre begins without any. */
  private isReleitura = false;

  /** Asks for the page's products. */
  protected abstract listar(filtro: string): void;

  ngOnInit() {
    this.pageView
      .entries$()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => {
        this.isReleitura = true;
        this.filtroFacade.getFiltrosOfertas();
      });
    // An order can be chosen at once.
    const filtros$ = this.seguirFiltros(PaginaFiltro.ofertas, [this.filtroOrdenacao]).pipe(
      tap((filtros) => this.receber(filtros)),
    );
    this.seguirConsulta({
      store: this.store,
      isSite: () => this.isSite,
      consulta$: this.consulta$(filtros$),
      listar: (filtro) => this.listar(filtro),
    });
  }

  onFilterClick() {
    this.abrirFiltro(PaginaFiltro.ofertas);
  }

  /** What the side panel tells leaves the order out, and the list begins again without one. */
  onChangeFiltro(mudados: readonly Filtro[]) {
    const semOrdem = marcar(
      this.filtros(),
      ({ checked }, filtro) => checked && !isOrdenacao(filtro),
    );
    this.aplicar(substituir(semOrdem, mudados));
  }

  /** An order for the list, or the one kind of offers to show; that begins without an order. */
  externalFilterClick(escolhida: OpcaoFiltro) {
    const { value } = escolhida;
    this.aplicar(
      marcar(this.filtros(), (opcao, filtro) =>
        isOrdenacao(filtro) || (!isOrdem(escolhida) && filtro.type === FilterType.EXTERNAL)
          ? opcao.value === value
          : opcao.checked,
      ),
    );
  }

  /** The filters as the request for products takes them. */
  protected consulta$(filtros$: Observable<Filtro[]>): Observable<string> {
    return filtros$.pipe(map((filtros) => this.filtroFacade.getQueryParams(filtros)));
  }

  private receber(filtros: Filtro[]) {
    const escolhas = this.filtroFacade.getQueryParams(this.filtrosAplicados());
    this.filtrosAplicados.set(filtros);
    // The service sends only the kinds of offers.
    if (!filtros.length || filtros.some(isOrdenacao)) return;
    const todos = [...filtros, this.filtroOrdenacao];
    this.aplicar(this.isReleitura ? marcarFiltros(todos, escolhas) : todos);
    this.isReleitura = false;
  }

  private aplicar(filtros: Filtro[]) {
    this.filtroFacade.aplicarFiltro(filtros, PaginaFiltro.ofertas);
  }
}

/** The filters with a choice of all kinds of offers. */
export const comTodos = (filtros: readonly Filtro[]) =>
  filtros.map((filtro) =>
    filtro.name === 'tipo_oferta' ? { ...filtro, options: buildFilterOptions(filtro) } : filtro,
  );

/** All of them are chosen while no other choice is made. */
function buildFilterOptions({ options }: Filtro): OpcaoFiltro[] {
  const tipos = options.filter((opcao) => !isTodos(opcao));
  return [{ ...TODOS, checked: !tipos.some(({ checked }) => checked) }, ...tipos];
}
