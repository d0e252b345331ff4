/*
 * Gives pages one stream of banners for each place and the methods that request them. A method
 * dispatches a load with a location for the API and a key for the state; the effects fetch, the
 * reducer stores under that key, and the stream with the same key emits. Subscribing alone fetches
 * nothing.
 */
import { inject, Service } from '@angular/core';
import { BannerLocalizacao } from '@core/enums';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { BannerActions } from './banner.actions';
import { BANNER_KEY, BannerState, LocalBanners } from './banner.reducer';

const selectors = new BaseSelectors<BannerState>(BANNER_KEY);
/**
 * Builds a separate memoised selector for each place, so a stream stays quiet while other places
 * change.
 */
const getBanners = (local: LocalBanners) =>
  createSelector(selectors.getData(), (data) => data[local]);

/** The banners that the branch has put into its pages; null where there are none. */
@Service()
export class BannerFacade {
  private readonly store = inject(Store);

  readonly bannersReceitas$ = this.store.select(getBanners('receitas'));
  readonly bannersDepartamentos$ = this.store.select(getBanners('departamentos'));
  readonly bannersInstitucionais$ = this.store.select(getBanners('institucionais'));
  readonly bannersColecoes$ = this.store.select(getBanners('colecoes'));
  readonly bannersColecao$ = this.store.select(getBanners('colecao'));
  readonly bannersVitrine$ = this.store.select(getBanners('vitrine'));
  readonly bannersVitrineEmBaixo$ = this.store.select(getBanners('vitrineEmBaixo'));
  readonly bannersOfertas$ = this.store.select(getBanners('ofertas'));
  /**
   * One status for the whole slice, not one for each place: a load of any place sets it.
   */
  readonly loading$ = this.store.select(selectors.isLoading());

  getBannersVitrineSuperior() {
    this.load(BannerLocalizacao.VITRINE_SUPERIOR, 'vitrine');
  }

  getBannersVitrineInferior() {
    this.load(BannerLocalizacao.VITRINE_INFERIOR, 'vitrineEmBaixo');
  }

  /**
   * The filter narrows the location to one department: 12 becomes 'cm.id=12'.
   */
  getBannersDepartamentos(cmId: number) {
    this.load(BannerLocalizacao.CLASSIFICACAO_MERCADOLOGICA, 'departamentos', `cm.id=${cmId}`);
  }

  getBannersColecoes() {
    this.load(BannerLocalizacao.COLECAO, 'colecoes');
  }

  /**
   * Shares its location with getBannersColecoes. The filter and a key of its own keep the banners
   * of one collection apart from those of the list.
   */
  getBannersColecao(colecaoId: number | string) {
    this.load(BannerLocalizacao.COLECAO, 'colecao', `colecoes.id=${colecaoId}`);
  }

  getBannersOfertas() {
    this.load(BannerLocalizacao.OFERTAS, 'ofertas');
  }

  getBannersReceitas() {
    this.load(BannerLocalizacao.RECEITAS, 'receitas');
  }

  getBannersInstitucionais(slug: string) {
    this.load(
      BannerLocalizacao.PAGINAS_INSTITUCIONAIS,
      'institucionais',
      `paginasexibidas.slug=${slug}`,
    );
  }

  /** Counts a tap on a banner outside the configurable home. */
  addClique(id: number) {
    this.store.dispatch(BannerActions.addClique({ id }));
  }

  /**
   * Goes out through an API call of its own, separate from that of addClique.
   */
  addCliqueHomeOmni(id: number) {
    this.store.dispatch(BannerActions.addCliqueHomeOmni({ id }));
  }

  /**
   * The key also decides which requests replace each other: a second load with the same key
   * cancels the first, even with another filter.
   */
  private load(local: BannerLocalizacao, stateKey: LocalBanners, filtro = '') {
    this.store.dispatch(BannerActions.loadBanner({ local, stateKey, filtro }));
  }
}
