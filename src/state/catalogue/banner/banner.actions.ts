/*
 * Defines the messages between the banner facade, effects and reducer. A load carries its stateKey
 * through to success or error, so that an answer changes the place it was asked for and no other.
 * The two click actions have no outcome action, since their result changes no state.
 */
import type { BannerLocalizacao } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { CarrosselBanners } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';
import type { LocalBanners } from './banner.reducer';

export const BannerActions = {
  loadBanner: createAction(
    '[Banner/API] Load Banner',
    props<{ local: BannerLocalizacao; stateKey: LocalBanners; filtro?: string }>(),
  ),
  loadBannerSuccess: createAction(
    '[Banner/API] Load Banner Success',
    props<{ banners: CarrosselBanners; stateKey: LocalBanners }>(),
  ),
  loadBannerError: createAction(
    '[Banner/API] Load Banner Error',
    props<{ error: Failure; stateKey: LocalBanners }>(),
  ),
  addClique: createAction('[Banner/API] Add clique', props<{ id: number }>()),
  addCliqueHomeOmni: createAction('[Banner/API] Add clique Home Omni', props<{ id: number }>()),
};
