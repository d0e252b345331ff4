import { DestroyRef, Directive, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationEnd, NavigationExtras, Router } from '@angular/router';
import type { PaginaFiltro } from '@core/enums';
import { PageView } from '@core/navigation/page-view';
import type { Filtro } from '@core/records/produto';
import { LoadStatus } from '@state/base/load-status';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import type { ProdutosPaginadosStore } from '@state/catalogue/produto/produtos-paginados.store';
import { centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import {
  asapScheduler,
  auditTime,
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  NEVER,
  Observable,
  observeOn,
  startWith,
  switchMap,
  take,
  tap,
  withLatestFrom,
} from 'rxjs';

/** What a page lists, and how. */
interface Lista {
  store: ProdutosPaginadosStore;
  /** Numbered pages; else a growing list. */
  isSite: () => boolean;
  consulta$: Observable<string>;
  /** Asks the branch for the products that the filters leave. */
  listar: (filtro: string) => void;
}

/** Base of the listings that have filters, and numbered pages in the storefront. */
@Directive()
export abstract class PaginaFiltravelDirective {
  protected readonly filtroFacade = inject(FiltroFacade);
  protected readonly destroyRef = inject(DestroyRef);
  protected readonly pageView = inject(PageView);
  protected readonly route = inject(ActivatedRoute);
  protected readonly router = inject(Router);
  private readonly caminho = this.caminhoAtual();
  private readonly centro = toSignal(centroSelecionado());

  /** The address says what is listed, not only its page: `?termo=leite&page=3`. */
  protected readonly consultaNoEndereco: boolean = false;
  /** The page number in the address. */
  protected readonly pagina$ = this.route.queryParams.pipe(
    map(({ page }) => (/^[1-9]\d*$/.test(page) ? Number(page) : 1)),
    distinctUntilChanged(),
  );

  /**
   * This page's own filters and their centre, while a page above it uses their place in the state.
   */
  private filtrosProprios: Filtro[] = [];
  private centroDosFiltros = this.centro();
  private abriuFiltro = false;

  /** `replaceUrl`: the customer doesn't come back to the page before. */
  goToPage(page: number, { replaceUrl = false } = {}) {
    this.mudarEndereco({
      queryParams: { page: page === 1 ? null : page },
      queryParamsHandling: this.consultaNoEndereco ? 'merge' : 'replace',
      replaceUrl,
    });
  }

  /** Not while another page is in view, or about to be: what begins there must not end here. */
  protected mudarEndereco(extras: NavigationExtras) {
    const { finalUrl, extractedUrl } = this.router.currentNavigation() ?? {};
    const destino = finalUrl ?? extractedUrl ?? this.router.url;
    if (destino.toString().split('?')[0] !== this.caminho) return;
    void this.router.navigate([], { relativeTo: this.route, ...extras });
  }

  /** The list begins again with other filters, and is read anew in its place at each entry. */
  protected seguirConsulta({ store, isSite, consulta$, listar }: Lista) {
    let listado: string | undefined;
    combineLatest([consulta$, this.pageView.entries$()])
      .pipe(
        // Once the state has told all of its change: the list begins again once.
        auditTime(0, asapScheduler),
        distinctUntilChanged((antes, agora) => antes.join() === agora.join()),
        withLatestFrom(this.pagina$),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(([[filtro], doEndereco]) => {
        if (filtro === listado) {
          // What is on its way is new enough.
          if (store.status() !== LoadStatus.LOADING) listar(filtro);
          return;
        }
        // Other products may not fill as many pages.
        const isDoEndereco = listado === undefined || this.consultaNoEndereco;
        const pagina = isSite() && isDoEndereco ? doEndereco : 1;
        listado = filtro;
        store.resetState(pagina);
        listar(filtro);
        if (isSite() && pagina !== doEndereco) this.goToPage(pagina, { replaceUrl: true });
      });

    this.pagina$
      .pipe(
        // A list that begins with it has done so by now.
        observeOn(asapScheduler),
        filter((pagina) => isSite() && pagina !== store.paginator().page),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((pagina) => store.goToPage(pagina));

    // An old address, or one from before another choice of filters.
    this.emCena(() => store.ultimaPagina$)
      .pipe(filter(isSite), takeUntilDestroyed(this.destroyRef))
      .subscribe((pagina) => this.goToPage(pagina, { replaceUrl: true }));
  }

  /** Opens the screen that shows and changes the filters of the page. */
  protected abrirFiltro(pagina: PaginaFiltro) {
    this.abriuFiltro = true;
    this.filtroFacade.abrirFiltro(pagina);
  }

  /** Shows the filters on that screen, and tells how the customer has left them. */
  protected perguntarFiltros(
    pagina: PaginaFiltro,
    filtros: readonly Filtro[],
  ): Observable<Filtro[]> {
    this.filtroFacade.aplicarFiltro(filtros, pagina);
    this.filtroFacade.abrirFiltro(pagina);
    return this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd && this.caminhoAtual() === this.caminho),
      switchMap(() => this.filtroFacade.filtroAtivo$),
      take(1),
      takeUntilDestroyed(this.destroyRef),
    );
  }

  /**
   * The filters under a key that all pages of a kind share. Each page begins there with its first
   * ones, and puts its own back when the customer returns to it, unless they are of another centre
   * or have just been changed on the filter screen.
   */
  protected seguirFiltros(pagina: PaginaFiltro, iniciais: Filtro[] = []): Observable<Filtro[]> {
    this.filtrosProprios = iniciais;
    return this.emCena(() => {
      this.filtroFacade.setFiltroAtivo(pagina);
      if (!this.abriuFiltro && this.centro() === this.centroDosFiltros) {
        this.filtroFacade.aplicarFiltro(this.filtrosProprios, pagina);
      }
      this.abriuFiltro = false;
      return this.filtroFacade.filtroAtivo$;
    }).pipe(
      tap((filtros) => {
        this.filtrosProprios = filtros;
        this.centroDosFiltros = this.centro();
      }),
    );
  }

  /**
   * Listens only while the address names this page. The next page begins before this one has left
   * the screen.
   */
  protected emCena<T>(source: () => Observable<T>): Observable<T> {
    const isEmCena = () => this.caminhoAtual() === this.caminho;
    return this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(isEmCena),
      startWith(true),
      distinctUntilChanged(),
      switchMap((emCena) => (emCena ? source() : NEVER)),
      filter(isEmCena),
    );
  }

  private caminhoAtual() {
    return this.router.url.split('?')[0];
  }
}
