import { Component, computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { FilterType } from '@core/enums';
import { PageView } from '@core/navigation/page-view';
import { BannerFacade } from '@state/catalogue/banner/banner.facade';
import { ProdutosOfertasStore } from '@state/catalogue/produto/produtos-ofertas.store';
import { ListagemComponent } from '../base/listagem.component';
import { OfertasBaseDirective } from './ofertas-base.directive';

/** The products of one offer, or the highlights where the address names none. */
@Component({
  selector: 'orv-oferta-container',
  imports: [ListagemComponent],
  templateUrl: './ofertas.component.html',
  providers: [PageView, ProdutosOfertasStore],
})
export class OfertaContainerComponent extends OfertasBaseDirective {
  private readonly tagOferta: string = inject(ActivatedRoute).snapshot.params['tag'] ?? '';
  private readonly bannersOfertas = toSignal(inject(BannerFacade).bannersOfertas$);

  /** The offer's name, which its products bring. */
  readonly title = linkedSignal<string, string>({
    source: () => (this.tagOferta && this.store.produtos()[0]?.oferta?.nome) || '',
    computation: (nome, previous) => nome || previous?.value || 'Destaques',
  });
  /** What the page of all offers has loaded. */
  override readonly banners = computed(() => (this.isSite && this.bannersOfertas()) || null);
  /** All products of an offer are of one kind. The highlights can be neither filtered nor ordered. */
  override readonly filtros = computed(() =>
    this.isSite && this.tagOferta
      ? this.filtrosAplicados().filter(({ type }) => type === this.filterType)
      : [],
  );
  override readonly filterType = FilterType.INTERNAL;

  protected listar(filtro: string) {
    const { tagOferta: tag, store } = this;
    if (tag) store.getOfertasByTag({ tag, filtro });
    else store.getVitrine();
  }
}
