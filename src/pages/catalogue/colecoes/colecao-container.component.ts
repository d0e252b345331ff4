import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { FilterType, PaginaFiltro } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { Filtro } from '@core/records/produto';
import { bannersDaPagina } from '@state/catalogue/banner/banners-da-pagina';
import { ColecaoFacade } from '@state/catalogue/colecao/colecao.facade';
import { ProdutosColecaoStore } from '@state/catalogue/produto/produtos-colecao.store';
import { skip } from 'rxjs';
import { FiltroDirective } from '../base/filtro.directive';
import { ListagemComponent } from '../base/listagem.component';

/** Has the pill that opens the filters in its place before they arrive. */
const A_CAMINHO: Filtro = {
  name: '',
  label: '',
  type: FilterType.INTERNAL,
  multiple: true,
  options: [],
};

/** The products of one collection. */
@Component({
  selector: 'orv-colecao-container',
  imports: [ListagemComponent],
  templateUrl: './colecao-container.component.html',
  providers: [PageView, ProdutosColecaoStore],
})
export class ColecaoContainerComponent extends FiltroDirective {
  private readonly id: string = inject(ActivatedRoute).snapshot.params['id'];
  private readonly colecaoFacade = inject(ColecaoFacade);
  private readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly store = inject(ProdutosColecaoStore);

  protected override readonly pagina = PaginaFiltro.colecao;
  /** Numbered pages; else a growing list. */
  protected readonly isSite = computed(() => !this.layoutUtils.isMobile());

  /** No products before it is known whose they are. */
  protected readonly colecao = toSignal(this.colecaoFacade.colecaoSelecionada$);
  protected readonly falhou = toSignal(this.colecaoFacade.hasError$);
  /** The products can be bought without the collection's name, too. */
  protected readonly title = computed(() => {
    const { descricao_resumida, descricao } = this.colecao() ?? {};
    return descricao_resumida || descricao || (this.falhou() ? 'Coleção' : '');
  });
  protected readonly banners = bannersDaPagina('bannersColecao$', (facade) =>
    facade.getBannersColecao(this.id),
  );

  private readonly produtosLoaded = toSignal(this.store.loaded$);
  private readonly filtrosLoaded = toSignal(this.filtroFacade.loaded$);
  /** Filters are asked for once the products have arrived. */
  protected readonly isLoadingFilters = computed(
    () => !this.produtosLoaded() || !this.filtrosLoaded(),
  );

  private readonly filtrosAndOrdenacao = toSignal(this.filtrosAndOrdenacao$, { requireSync: true });
  protected readonly filtros = computed(() => {
    const filtros = this.filtrosAndOrdenacao();
    return this.isLoadingFilters() && filtros.length === 1 ? [A_CAMINHO, ...filtros] : filtros;
  });

  constructor() {
    super();
    this.pageView.onEnter(() => {
      this.colecaoFacade.getColecao(this.id);
      // One that was opened from this page has taken its place in the state.
      this.colecaoFacade.selectColecao(this.id);
    });

    this.setFiltros();
    this.seguirConsulta({
      store: this.store,
      isSite: this.isSite,
      consulta$: this.filtroQueryParam$,
      listar: (filtro) => this.store.getColecoes({ colecaoId: Number(this.id), filtro }),
    });
    toObservable(this.isSite)
      .pipe(skip(1), takeUntilDestroyed())
      .subscribe(() => this.recomecar());
  }

  /** One form shows what lies before a page, the other doesn't: both begin at the first. */
  private recomecar() {
    if (this.store.paginator().page !== 1) this.store.goToPage(1);
    this.goToPage(1, { replaceUrl: true });
  }
}
