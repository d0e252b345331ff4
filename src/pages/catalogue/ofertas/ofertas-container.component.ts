/*
 * Lists all offers by filling in what its base class leaves open: the request, the title and the
 * loading states. The base drives it, calling `listar` with the query string built from the
 * filters. Banners and filters load beside the products.
 */
import { Component, computed, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { isOrdenacao } from '@core/format/filtros';
import { PageView } from '@core/navigation/page-view';
import { bannersDaPagina } from '@state/catalogue/banner/banners-da-pagina';
import { ProdutosOfertasStore } from '@state/catalogue/produto/produtos-ofertas.store';
import { ListagemComponent } from '../base/listagem.component';
import { OfertasBaseDirective } from './ofertas-base.directive';

/** Every product on offer. */
@Component({
  selector: 'orv-ofertas-container',
  imports: [ListagemComponent],
  templateUrl: './ofertas.component.html',
  providers: [PageView, ProdutosOfertasStore],
})
export class OfertasContainerComponent extends OfertasBaseDirective {
  readonly title = signal('Ofertas');
  override readonly distanceScroll = 600;
  private readonly bannersOfertas = bannersDaPagina('bannersOfertas$', (facade) =>
    facade.getBannersOfertas(),
  );
  override readonly banners = computed(() => this.bannersOfertas() ?? null);
  /**
   * Undefined means the banners have not come yet; null would count as loaded without any.
   */
  override readonly isLoadingBanners = computed(() => this.bannersOfertas() === undefined);
  /**
   * Undefined until the facade first emits, which the negation below counts as still loading.
   */
  private readonly filtrosLoaded = toSignal(this.filtroFacade.loaded$);
  override readonly isLoadingFilters = computed(() => !this.filtrosLoaded());
  /** In the storefront the filters beside the products appear with them. */
  override readonly isLoading = computed(
    () => this.isSite && this.isLoadingFilters() && this.filtrosAplicados().every(isOrdenacao),
  );

  protected listar(filtro: string) {
    this.store.getTodasOfertas({ filtro });
  }
}
