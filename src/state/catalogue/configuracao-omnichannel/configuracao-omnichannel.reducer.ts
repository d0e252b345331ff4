/*
 * Holds the home page's elements and their load status. A request changes only the status, so the
 * elements of the last answer stay visible until the new one arrives; success replaces them and a
 * failure drops them.
 */
import { describeFailure } from '@core/failures/failure';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { ConfiguracaoOmnichannelActions as Actions } from './configuracao-omnichannel.actions';

export const CONFIGURACAO_OMNICHANNEL_KEY = 'configuracao-omnichannel';

/**
 * Null stands for nothing loaded, which differs from an answer with an empty list.
 */
export type ConfiguracaoOmnichannelState = SliceState<ConfiguracaoHomeOmnichannel[] | null>;

const initialState: ConfiguracaoOmnichannelState = pending(null);

export const configuracaoOmnichannelReducer = createReducer(
  initialState,
  on(Actions.init, (state) => ({ ...state, ...loading })),
  on(
    Actions.loadConfiguracaoOmnichannelSuccess,
    (_, { configuracaoOmnichannel }): ConfiguracaoOmnichannelState => ({
      data: configuracaoOmnichannel,
      ...loaded,
    }),
  ),
  on(Actions.loadConfiguracaoOmnichannelFailure, (_, { error }) => ({
    data: null,
    ...failed(describeFailure(error)),
  })),
);
