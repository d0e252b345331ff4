/*
 * Keeps the banners of all places in one slice, with a single load status. Loading leaves the old
 * banners in place, while an answer or a failure replaces those of its own stateKey.
 */
import type { CarrosselBanners } from '@core/records/produto';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { BannerActions } from './banner.actions';

export const BANNER_KEY = 'banner';

/**
 * Its keys define LocalBanners, so a new place has to be added here first.
 */
const vazio = {
  receitas: null,
  departamentos: null,
  institucionais: null,
  colecoes: null,
  colecao: null,
  vitrine: null,
  vitrineEmBaixo: null,
  ofertas: null,
};

/** Where banners are shown. */
export type LocalBanners = keyof typeof vazio;
export type BannerState = SliceState<Record<LocalBanners, CarrosselBanners | null>>;

const initialState: BannerState = pending(vazio);

/**
 * A failure sets its place to null, so banners of an earlier filter don't linger: if
 * 'departamentos' fails, 'vitrine' keeps its own.
 */
export const bannerReducer = createReducer(
  initialState,
  on(BannerActions.loadBanner, (state) => ({ ...state, ...loading })),
  on(BannerActions.loadBannerSuccess, ({ data }, { stateKey, banners }): BannerState => ({
    data: { ...data, [stateKey]: banners },
    ...loaded,
  })),
  on(BannerActions.loadBannerError, ({ data }, { stateKey, error }) => ({
    data: { ...data, [stateKey]: null },
    ...failed(error.error),
  })),
);
