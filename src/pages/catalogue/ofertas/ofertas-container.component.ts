import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BannerFacade } from '@state/catalogue/banner/banner.facade';
import { ProdutosOfertasStore } from '@state/catalogue/produto/produtos-ofertas.store';
import { ListagemComponent } from '../base/listagem.component';
import { OfertasBaseDirective } from './ofertas-base.directive';

/** Every product on offer. */
@Component({
  selector: 'orv-ofertas-container',
  imports: [ListagemComponent],
  templateUrl: './ofertas.component.html',
  providers: [ProdutosOfertasStore],
})
export class OfertasContainerComponent extends OfertasBaseDirective {
  private readonly bannerFacade = inject(BannerFacade);

  readonly title = signal('Ofertas');
  override readonly distanceScroll = 600;
  override readonly banners = toSignal(this.bannerFacade.bannersOfertas$, { initialValue: null });
  private readonly lendoBanners = toSignal(this.bannerFacade.loading$);
  override readonly isLoadingBanners = computed(() => !this.banners() && !!this.lendoBanners());
  private readonly filtrosLoaded = toSignal(this.filtroFacade.loaded$);
  override readonly isLoadingFilters = computed(() => !this.filtrosLoaded());
  /** In the storefront the filters beside the products appear with them. */
  override readonly isLoading = computed(() => this.isSite && this.isLoadingFilters());

  override ngOnInit() {
    // They stand above the products, and push them down if they come late.
    this.bannerFacade.getBannersOfertas();
    super.ngOnInit();
  }

  protected listar(filtro: string) {
    this.store.getTodasOfertas({ filtro });
  }
}
