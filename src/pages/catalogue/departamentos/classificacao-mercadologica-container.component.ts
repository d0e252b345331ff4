/*
 * Shows the tree of departments or, when the address names one, a filtered listing of that
 * department or section. Tree, link and applied filters are combined into one listing, which is
 * kept in a signal for the template and drives the requests for products, filters and banners.
 * Choices made on the page go to the filter facade or the link and come back through that
 * combination. A wide window instead opens another section by navigating.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FilterType, PaginaFiltro } from '@core/enums';
import { isOrdem, isOrdenacao } from '@core/format/filtros';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { BannerFacade } from '@state/catalogue/banner/banner.facade';
import { ClassificacaoMercadologicaFacade } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.facade';
import { A_Z, marcar, substituir } from '@state/catalogue/filtro/filtros';
import { ProdutosDepartamentoStore } from '@state/catalogue/produto/produtos-departamento.store';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ModalService } from '@ui/modal/modal.service';
import { FalhaComponent } from '@widgets/listing/falha.component';
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  shareReplay,
  tap,
} from 'rxjs';
import { ListagemComponent } from '../base/listagem.component';
import { PaginaFiltravelDirective } from '../base/pagina-filtravel.directive';
import { FiltroContainerComponent } from '../filtro/filtro-container.component';
import { ClassificacaoMercadologicaComponent } from './classificacao-mercadologica.component';
import { acharListagem, ListagemDoDepartamento } from './listagem-do-departamento';

const PAGINA = PaginaFiltro.classificacaoMercadologica;

/** The departments, or the products of the department or section that the address names. */
@Component({
  selector: 'orv-classificacao-mercadologica-container',
  imports: [ClassificacaoMercadologicaComponent, EmptyComponent, FalhaComponent, ListagemComponent],
  templateUrl: './classificacao-mercadologica-container.component.html',
  providers: [PageView, ProdutosDepartamentoStore],
})
export class ClassificacaoMercadologicaContainerComponent extends PaginaFiltravelDirective {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly modalService = inject(ModalService);
  private readonly bannerFacade = inject(BannerFacade);
  protected readonly departamentos = inject(ClassificacaoMercadologicaFacade);
  protected readonly store = inject(ProdutosDepartamentoStore);

  /**
   * Both are read once, when the page is created. Only the isDesktop() check in abrirSecao looks
   * at the window again later.
   */
  private readonly isSite = this.layoutUtils.isDesktopWithoutScreenWidth();
  private readonly isMobile = this.layoutUtils.isMobile();
  protected readonly filterType = FilterType.EXTERNAL;

  /**
   * With requireSync the facade has to emit at once, or toSignal throws. In return the constructor
   * can read the tree without checking for undefined.
   */
  protected readonly arvore = toSignal(this.departamentos.arvore$, { requireSync: true });
  protected readonly arvoreLoaded = toSignal(this.departamentos.loaded$, { requireSync: true });
  protected readonly falhou = toSignal(this.departamentos.hasError$);

  /** Of the department or section: "/bebidas/sucos". A phone's sections are chosen on the page. */
  protected readonly linkDoEndereco = this.lerEndereco();
  private readonly link$ = new BehaviorSubject(this.linkDoEndereco);
  protected readonly listagem = signal<ListagemDoDepartamento | undefined>(undefined);

  private readonly filtrosAplicados = signal<readonly Filtro[]>([]);
  protected readonly filtrosLoaded = toSignal(this.filtroFacade.loaded$);
  /**
   * The choice of section stands first, and onChangeFiltro takes it off again by that position.
   * While there is no listing, the empty array in its place vanishes in flat().
   */
  protected readonly filtros = computed(() =>
    [this.listagem()?.secoes ?? [], ...this.filtrosAplicados()].flat(),
  );

  protected readonly isLoadingBanners = toSignal(this.bannerFacade.loading$, {
    requireSync: true,
  });
  private readonly bannersDepartamentos = toSignal(this.bannerFacade.bannersDepartamentos$);
  /** While they are on their way, there are still those of another department. */
  protected readonly banners = computed(
    () => (!this.isLoadingBanners() && this.bannersDepartamentos()) || null,
  );

  constructor() {
    super();
    if (!this.arvore().length && this.arvoreLoaded()) this.departamentos.loadArvore();
    if (this.linkDoEndereco) this.seguirListagem();
  }

  protected cmClick(link: string) {
    void this.router.navigateByUrl(`/departamentos${link}`);
  }

  protected onFilterClick() {
    if (!this.isSite) return this.abrirFiltro(PAGINA);
    this.filtroFacade.setFiltroAtivo(PAGINA);
    void this.modalService.perguntar(
      FiltroContainerComponent,
      { navegacaoConfirma: false },
      'filtroAplicado',
      { showCloseButton: false, fullscreen: true, ariaLabel: 'Filtrar' },
    );
  }

  /** An order, or the section to list. */
  protected externalFilterClick(escolhida: OpcaoFiltro) {
    const { value } = escolhida;
    // An option that isn't an order is a section, and its value is the section's link. A chosen
    // order becomes the only one checked in its filter, while the other filters keep their marks.
    if (!isOrdem(escolhida)) return this.abrirSecao(String(value));
    this.aplicar(
      marcar(this.filtrosAplicados(), (opcao, filtro) =>
        isOrdenacao(filtro) ? opcao.value === value : opcao.checked,
      ),
    );
  }

  /** The products of a brand come by name. */
  protected onChangeFiltro(mudados: readonly Filtro[]) {
    // Relies on the section filter standing first. It is split off here because it selects the
    // link and isn't applied as a filter.
    const [secoes, ...filtros] = substituir(this.filtros(), mudados);
    const { value } = secoes.options.find(({ checked }) => checked) ?? secoes.options[0] ?? {};
    // A new section wins: other changes that came with it are not applied.
    if (value && value !== this.link$.value) return this.abrirSecao(String(value));

    const temOrdem = mudados.some(isOrdenacao);
    const temMarca = filtros.some(
      ({ name, options }) => name === 'marca' && options.some(({ checked }) => checked),
    );
    this.aplicar(
      marcar(filtros, ({ checked, value }, filtro) => {
        // A chosen brand forces the order A_Z, even over an order picked in the same change.
        // Without a brand, the checked order survives only if the change included the order
        // filter; when only some other filter was changed, every order is unchecked.
        if (!isOrdenacao(filtro)) return checked;
        return temMarca ? value === A_Z : checked && temOrdem;
      }),
    );
  }

  /** In a wide window each section has a page of its own. */
  private abrirSecao(link: string) {
    // Otherwise choosing the open section again in a narrow window would reset its filters.
    if (link === this.link$.value) return;
    if (this.layoutUtils.isDesktop()) {
      // This page goes on showing what it lists.
      this.filtrosAplicados.update((filtros) => [...filtros]);
      this.cmClick(link);
    } else {
      // The filters are reset before the link changes. The other way round, the new section would
      // first be combined with the filters of the old one.
      this.aplicar([this.filtroFacade.filtroOrdenacao]);
      this.link$.next(link);
    }
  }

  private aplicar(filtros: readonly Filtro[]) {
    this.filtroFacade.aplicarFiltro(filtros, PAGINA);
  }

  private seguirListagem() {
    const filtros$ = this.seguirFiltros(PAGINA, [this.filtroFacade.filtroOrdenacao]).pipe(
      tap((filtros) => this.filtrosAplicados.set(filtros)),
    );
    const listagem$ = combineLatest([
      this.departamentos.arvore$.pipe(filter((arvore) => arvore.length > 0)),
      this.link$,
      filtros$,
    ]).pipe(
      map(([arvore, link, filtros]) => {
        // On a phone with the address "/bebidas", that link counts as implicit, but
        // "/bebidas/sucos" chosen on the page doesn't.
        const isImplicito = this.isMobile && link === this.linkDoEndereco;
        return acharListagem(arvore, { link, filtros, isImplicito });
      }),
      tap((listagem) => this.listagem.set(listagem)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );

    this.seguirConsulta({
      store: this.store,
      isSite: () => this.isSite,
      consulta$: listagem$.pipe(
        map((listagem) => `${listagem?.no?.classificacao_mercadologica_id} ${listagem?.filtro}`),
      ),
      // Reads the listing from the signal, which the tap above has set before the query is passed
      // on.
      listar: () => this.listar(),
    });
    // Compared by link, so a change of filters alone doesn't ask for the available filters and
    // banners again.
    const no$ = listagem$.pipe(distinctUntilChanged((a, b) => a?.no?.link === b?.no?.link));
    // Another page's may have taken their place in the state.
    combineLatest([no$, this.pageView.entries$()])
      .pipe(this.pageView.whenInView(), takeUntilDestroyed(this.destroyRef))
      .subscribe(([listagem]) => this.pedirFiltros(listagem));
  }

  private listar() {
    const { departamento, no, filtro } = this.listagem() ?? {};
    // Without a node there is nothing to ask for, so the store gets empty data and no request goes
    // out. The filter is tested for undefined only, since an empty one still makes a valid
    // request.
    if (!no || filtro === undefined) return this.store.setData({});
    const pedido = { cmId: no.classificacao_mercadologica_id, filtro };
    if (no === departamento) this.store.getProdutosByDepartamento(pedido);
    else this.store.getProdutosBySecao(pedido);
  }

  /** And banners. */
  private pedirFiltros({ departamento, no }: Partial<ListagemDoDepartamento> = {}) {
    if (!no) return;
    const { classificacao_mercadologica_id: id } = no;
    const locais = [this.filtroFacade.filtroOrdenacao];
    if (no === departamento) this.filtroFacade.getFiltroApiDepartamento(id, locais);
    else this.filtroFacade.getFiltroApiSecao(id, locais);
    this.bannerFacade.getBannersDepartamentos(id);
  }

  private lerEndereco() {
    const { departamento, secao } = this.route.snapshot.params;
    // Missing parts drop out: "bebidas" and "sucos" give "/bebidas/sucos", "bebidas" alone gives
    // "/bebidas". With neither, the link is empty and the constructor follows no listing.
    return [departamento, secao].map((slug) => (slug ? `/${slug}` : '')).join('');
  }
}
