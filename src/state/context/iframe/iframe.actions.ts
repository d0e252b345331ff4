/*
 * Describes the request for the partners' pages of a device and its two outcomes. IframeFacade
 * dispatches the request, IframeEffects answers with a success or a failure, and iframeReducer
 * handles all three.
 */
import type { TipoDispositivo } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { InjecaoIframe } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';

export const IframeActions = {
  getIframes: createAction(
    '[Iframe/Menu] Load Iframes Menu',
    props<{ dispositivo: TipoDispositivo }>(),
  ),
  getIframesSuccess: createAction(
    '[Iframe/API] Load Iframes Menu Success',
    props<{ iframes: InjecaoIframe[] }>(),
  ),
  getIframesFailure: createAction(
    '[Iframe/API] Load Iframes Menu Failure',
    props<{ error: Failure }>(),
  ),
};
