import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { BannerFacade } from '@state/banner/banner.facade';
import { ProdutosOfertasStore } from '@state/produto/produtos-ofertas.store';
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
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly filtrosLoaded = toSignal(this.filtroFacade.loaded$);

  readonly title = signal('Ofertas');
  override readonly distanceScroll = 600;
  override readonly banners = toSignal(this.bannerFacade.bannersOfertas$, { initialValue: null });
  /** In the storefront the filters beside the products appear with them. */
  override readonly loaded = computed(
    () => this.produtosLoaded() && (!this.isSite || !!this.filtrosLoaded()),
  );

  override ngOnInit() {
    // They stand above the products, and push them down if they come late.
    this.bannerFacade.getBannersOfertas();
    super.ngOnInit();
  }

  /** Without any, a wide window keeps their place beside the products. */
  protected override filtrosIniciais() {
    return this.layoutUtils.isDesktop() ? [] : super.filtrosIniciais();
  }

  protected listar(filtro: string) {
    this.store.getTodasOfertas({ filtro });
  }
}
