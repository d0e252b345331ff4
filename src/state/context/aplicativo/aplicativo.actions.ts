/*
 * Defines the actions of two request cycles, one for the app record and one for the store
 * configuration. Two triggers, by the build's own id or by a branch id, share a single success and
 * failure pair, so reducer and effects treat both ways of loading alike.
 */
import type { Failure } from '@core/failures/failure';
import type { Aplicativo, StoreConfig } from '@core/records/aplicativo';
import { createAction, props } from '@ngrx/store';

export const AplicativoActions = {
  init: createAction('[Aplicativo Page] Init'),
  initFromOrvalisFilialId: createAction(
    '[Aplicativo Page] Init from orvalis filial id',
    props<{ filialId: number }>(),
  ),
  loadAplicativoSuccess: createAction(
    '[Aplicativo/API] Load Aplicativo Success',
    props<{ aplicativo: Aplicativo }>(),
  ),
  loadAplicativoFailure: createAction(
    '[Aplicativo/API] Load Aplicativo Failure',
    props<{ error: Failure }>(),
  ),
  getStoreConfig: createAction('[Aplicativo Page] Get Store Config'),
  getStoreConfigSuccess: createAction(
    '[Aplicativo/API] Get Store Config Success',
    props<{ storeConfig: StoreConfig }>(),
  ),
  getStoreConfigFailure: createAction(
    '[Aplicativo/API] Get Store Config Failure',
    props<{ error: Failure }>(),
  ),
};
