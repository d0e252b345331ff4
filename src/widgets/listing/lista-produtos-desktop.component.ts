/*
 * Shows one page of products with what fits around it: a filter panel and an order bar on wide
 * screens, pills on narrow ones, chips for the choices, or a hint when nothing was found. The page
 * owns the filters, while the component keeps a local copy that runs ahead of them. A choice
 * changes the copy at once and is emitted; new filters from the page then replace the copy. The
 * flags for the surrounding parts are derived from that copy, the loading state and the width.
 */
import {
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { FilterType } from '@core/enums';
import { isOrdenacao, opcoesEscolhidas } from '@core/format/filtros';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Banner, Filtro, OpcaoFiltro } from '@core/records/produto';
import { ImagesPath } from '@core/settings/tokens';
import { filtrosDoTipo, marcar, substituir } from '@state/catalogue/filtro/filtros';
import type { Breadcrumb } from '@ui/breadcrumb/breadcrumb.component';
import { PageHeadComponent } from '@ui/breadcrumb/page-head.component';
import { ButtonComponent } from '@ui/button/button.component';
import { HeaderFilterComponent } from '@ui/header/header-filter.component';
import { PaginationComponent } from '@ui/pagination/pagination.component';
import { CarouselComponent } from '../carousel/carousel.component';
import { CardProdutoListaSkeletonComponent } from '../product-card/card-produto-lista-skeleton.component';
import { BarraListagemComponent } from './barra-listagem.component';
import { FiltroDesktopSkeletonComponent } from './filtro-desktop-skeleton.component';
import { FiltroDesktopComponent } from './filtro-desktop.component';
import { ListaProdutosBaseDirective } from './lista-produtos-base.directive';
import { ListaVaziaComponent } from './lista-vazia.component';
import { LoteProdutosComponent } from './lote-produtos.component';
import { NotFoundModalComponent } from './not-found-modal.component';

/** A listing of the storefront: numbered pages, and filters beside them where there is room. */
@Component({
  selector: 'orv-lista-produtos-desktop',
  imports: [
    BarraListagemComponent,
    ButtonComponent,
    CardProdutoListaSkeletonComponent,
    CarouselComponent,
    FiltroDesktopComponent,
    FiltroDesktopSkeletonComponent,
    HeaderFilterComponent,
    ListaVaziaComponent,
    LoteProdutosComponent,
    NotFoundModalComponent,
    PageHeadComponent,
    PaginationComponent,
  ],
  templateUrl: './lista-produtos-desktop.component.html',
  styleUrl: './lista-produtos-desktop.component.scss',
  providers: [{ provide: ListaProdutosBaseDirective, useExisting: ListaProdutosDesktopComponent }],
})
export class ListaProdutosDesktopComponent extends ListaProdutosBaseDirective {
  protected readonly layoutUtils = inject(LayoutUtilsService);

  readonly slides = input<readonly Banner[]>([]);
  /** The last one names the page. */
  readonly breadcrumbs = input<readonly Breadcrumb[]>([]);
  /** Only a customer can ask for a product that is missing. */
  readonly isLogged = input(false);
  /** Unless the filters bring them. */
  readonly orderingOptions = input<readonly OpcaoFiltro[]>([]);
  readonly qtdMaxVisibleItens = input(5);
  readonly emptyText = input('Não conseguimos encontrar nenhum produto');
  /**
   * The default needs an injection context, which a field initializer has. A page can still pass
   * its own picture.
   */
  readonly emptyImageUrl = input(`${inject(ImagesPath)}shelf.svg`);
  /** A menu at its side takes the place of the filters. */
  readonly hasSideMenu = input(false);
  /** Of the filters at the side. */
  readonly filterType = input<FilterType>(FilterType.INTERNAL);
  /** The place at the side is kept for them. */
  readonly isLoadingFilters = input(false);

  readonly breadCrumbClick = output<string>();

  /**
   * Undefined whenever the template does not render the panel.
   */
  private readonly filtroDesktop = viewChild(FiltroDesktopComponent);
  protected readonly abrirModalProcurarProduto = signal(false);

  /** The page's filters, ahead of it by what the customer has just changed. */
  protected readonly facets = linkedSignal(() => this.filters());
  protected readonly selectedFilters = computed(() => opcoesEscolhidas(this.facets()));
  /** The customer's choice stays until the page gives other options. */
  protected readonly ordering = linkedSignal<
    { facet?: Filtro; given: readonly OpcaoFiltro[] },
    readonly OpcaoFiltro[]
  >({
    // The given list is part of the source so that the next run can compare it by identity.
    source: () => ({ facet: this.facets().find(isOrdenacao), given: this.orderingOptions() }),
    computation: ({ facet, given }, previous) => {
      // Options that come with the filters win; a facet without options counts as none.
      if (facet?.options.length) return facet.options;
      // The filters can change while the given list is still the same array, and then the
      // customer's pick is kept. A new array starts over, even with equal options.
      return previous && previous.source.given === given ? previous.value : given;
    },
  });

  /**
   * A page that leaves "loaded" undefined is judged by "loading" alone, hence the comparison with
   * false: a plain negation would leave such a page loading for good.
   */
  protected readonly isLoading = computed(() => this.loading() || this.loaded() === false);
  /**
   * While a filter is chosen, a list without products does not count as empty: the controls stay,
   * so that the choice can be taken back.
   */
  protected readonly isEmpty = computed(
    () => !this.isLoading() && !this.products().length && !this.selectedFilters().length,
  );
  /**
   * A side menu makes even a desktop count as narrow, so the pills take over from the panel and
   * the bar.
   */
  private readonly isWide = computed(() => this.layoutUtils.isDesktop() && !this.hasSideMenu());
  protected readonly hasFilters = computed(() =>
    filtrosDoTipo(this.facets(), this.filterType()).some(({ options }) => options.length > 0),
  );
  protected readonly hasSide = computed(
    () => this.isWide() && !this.isEmpty() && (this.hasFilters() || this.isLoadingFilters()),
  );
  protected readonly hasBar = computed(
    () => this.isWide() && !this.isEmpty() && this.ordering().length > 0,
  );
  protected readonly hasPills = computed(
    () => !this.isWide() && !this.isEmpty() && this.facets().length > 0,
  );

  /**
   * Takes all filters or just those of the panel; the ones that are not passed keep their state in
   * the copy. The event hands on what came in, not the merged list.
   */
  protected handleFiltersChange(filters: readonly Filtro[]) {
    this.facets.update((facets) => substituir(facets, filters));
    this.filtersChange.emit(filters);
  }

  /** Takes one choice back, or all of them. */
  protected handleSelectedFilterClick(chosen?: OpcaoFiltro) {
    // Ticks that the panel still holds back have to go out before the copy is read below. Told
    // later, they would undo the clearing.
    this.filtroDesktop()?.tellChoices();
    // Without an option nothing stays checked. Value and label must both match, so an option that
    // shares only its value with the chosen one is kept. With Aveiral, Brotalma and Maior Preço
    // checked, taking back Aveiral leaves the other two.
    const stays = ({ checked, value, label }: OpcaoFiltro) =>
      checked && !!chosen && !(value === chosen.value && label === chosen.label);
    this.handleFiltersChange(marcar(this.facets(), stays));
  }

  /**
   * Changes the order in the local list only and tells the page through an event of its own, apart
   * from the filters.
   */
  protected handleOrderingOptionClick(option: OpcaoFiltro) {
    this.ordering.update((options) =>
      options.map((other) => ({ ...other, checked: other.value === option.value })),
    );
    this.externalFilterClick.emit({ ...option, checked: true });
  }
}
