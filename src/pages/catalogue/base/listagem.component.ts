import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import {
  Component,
  computed,
  contentChild,
  effect,
  ElementRef,
  inject,
  input,
  output,
  TemplateRef,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FilterType } from '@core/enums';
import { opcoesEscolhidas } from '@core/format/filtros';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { CarrosselBanners, Filtro, OpcaoFiltro } from '@core/records/produto';
import { LoadStatus } from '@state/base/load-status';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import type { ListaDeProdutos } from '@state/catalogue/produto/listagem.store';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosIndisponiveisStore } from '@state/catalogue/produto/produtos-indisponiveis.store';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { trilhaDaPagina } from '@state/context/layout/trilha-da-pagina';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { PageHeadComponent } from '@ui/breadcrumb/page-head.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { AcoesProdutosDirective } from '@widgets/listing/acoes-produtos.directive';
import { FalhaContinuacaoComponent } from '@widgets/listing/falha-continuacao.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosDesktopComponent } from '@widgets/listing/lista-produtos-desktop.component';
import { ListaProdutosComponent } from '@widgets/listing/lista-produtos.component';
import { map } from 'rxjs';

/**
 * A page full of products, from its title to its end: in the app a list that grows, in the storefront
 * numbered pages with filters beside them. What a customer does with a product is answered here.
 */
@Component({
  selector: 'orv-listagem',
  imports: [
    AcoesProdutosDirective,
    AsyncPipe,
    FalhaComponent,
    FalhaContinuacaoComponent,
    ListaProdutosComponent,
    ListaProdutosDesktopComponent,
    NgTemplateOutlet,
    PageHeadComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './listagem.component.html',
  styleUrl: './listagem.component.scss',
  providers: [ProdutosIndisponiveisStore, ProdutosIndisponiveisService],
})
export class ListagemComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);

  readonly lista = input.required<ListaDeProdutos>();
  readonly title = input('');
  /** The page waits for more than its products. */
  readonly isLoading = input(false);
  readonly filters = input<readonly Filtro[]>([]);
  /** Unless given, the quantities are those of the cart. */
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>();
  readonly banners = input<CarrosselBanners | null>(null);
  /** It is not known yet whether there are any. */
  readonly isLoadingBanners = input(false);
  /** The storefront's form; its default is the form of the running program. */
  readonly isSite = input(this.layoutUtils.isDesktopWithoutScreenWidth());
  /** These three only in the storefront. */
  readonly filterType = input<FilterType>(FilterType.INTERNAL);
  readonly isLoadingFilters = input(false);
  readonly qtdMaxVisibleItens = input(5);
  /** Pixels before the end at which a growing list asks for more. */
  readonly distanceScroll = input(10);

  readonly pageClick = output<number>();
  /** The customer wants to see all filters. */
  readonly filterClick = output();
  readonly filtersChange = output<readonly Filtro[]>();
  /** One option chosen on the listing itself: of a filter or of the order. */
  readonly externalFilterClick = output<OpcaoFiltro>();

  /** In place of the title: `<ng-template #cabecalho>`. */
  protected readonly cabecalho = contentChild<TemplateRef<unknown>>('cabecalho');
  /** In place of the products while there is nothing to list: `<ng-template #inicio>`. */
  protected readonly inicio = contentChild<TemplateRef<unknown>>('inicio');
  /** In place of the usual words where there are no products: `<ng-template #vazio>`. */
  protected readonly vazio = contentChild<TemplateRef<unknown>>('vazio');

  protected readonly aviseMeEnviados$ = inject(ProdutosIndisponiveisService).aviseMeEnviados$;
  protected readonly isLogged$ = inject(ClienteFacade).isLogged$;
  protected readonly adsValue = toSignal(
    inject(ParametrosFacade).adsParams$.pipe(map((ads) => !!ads)),
    { initialValue: false },
  );
  private readonly conteudo = viewChild.required<ElementRef<HTMLElement>>('conteudo');
  protected readonly trilha = trilhaDaPagina(this.title);

  protected readonly products = computed(() => this.lista().produtos());
  protected readonly falhou = computed(() => this.lista().status() === LoadStatus.ERROR);
  /** Until then there are placeholders. */
  protected readonly loaded = computed(
    () => !this.isLoading() && (this.falhou() || this.lista().status() === LoadStatus.SUCCESS),
  );
  /** The storefront's body has it with its products. */
  protected readonly temCabeca = computed(() => {
    if (this.inicio()) return false;
    if (!this.isSite()) return !this.cabecalho();
    const hasEscolhas = opcoesEscolhidas(this.filters()).length > 0;
    return this.loaded() && !this.products().length && (this.falhou() || !hasEscolhas);
  });

  /** What screen readers hear of an answer. The bar above a wide listing tells the number itself. */
  protected readonly anuncio = computed(() => {
    if (!this.loaded() || this.falhou() || this.inicio()) return '';
    const total = this.lista().paginator?.()?.total_items || this.products().length;
    if (!total) return 'Sem produtos';
    if (this.layoutUtils.isDesktop()) return '';
    return total === 1 ? '1 produto' : `${total} produtos`;
  });

  constructor() {
    // Another list is read from its beginning.
    effect(() => {
      if (!this.products().length) this.conteudo().nativeElement.scrollTop = 0;
    });
  }
}
