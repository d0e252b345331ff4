/*
 * Names the steps of loading the home page's elements: a request for a kind of device, then the
 * elements or a failure.
 */
import type { TipoDispositivo } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';

/**
 * The facade dispatches `init`; the effect answers it with one of the other two.
 */
export const ConfiguracaoOmnichannelActions = {
  init: createAction('[Omnichannel Page] Init', props<{ dispositivo: TipoDispositivo }>()),
  loadConfiguracaoOmnichannelSuccess: createAction(
    '[Omnichannel/API] Load Configuracao Omnichannel Success',
    props<{ configuracaoOmnichannel: ConfiguracaoHomeOmnichannel[] }>(),
  ),
  loadConfiguracaoOmnichannelFailure: createAction(
    '[Omnichannel/API] Load Configuracao Omnichannel Failure',
    props<{ error: Failure }>(),
  ),
};
