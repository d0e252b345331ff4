import { Failure, getFailureMessage } from '@core/failures/failure';
import type { Desconto } from '@core/records/pagamento';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { DescontoActions as Actions } from './desconto.actions';

export const DESCONTO_KEY = 'desconto';

export interface CodigoPromocional {
  /** In capitals; null while none is in force. */
  codigo: string | null;
  descontosCodigoPromocional: Desconto[];
  /** What the code takes off the delivery fee, in reais. */
  descontoFrete: number;
}

interface DescontoData {
  codigoPromocional: CodigoPromocional;
  descontos: Desconto[];
}

export type DescontoState = SliceState<DescontoData>;

const semCodigo: CodigoPromocional = {
  codigo: null,
  descontosCodigoPromocional: [],
  descontoFrete: 0,
};

const initialState: DescontoState = pending({ codigoPromocional: semCodigo, descontos: [] });

const change = (state: DescontoState, changes: Partial<DescontoData>): DescontoState => ({
  ...state,
  data: { ...state.data, ...changes },
});

/** What can't be read counts as none, so that nobody pays less than the order asks for. */
const semDescontos = (state: DescontoState, { error }: { error: Failure }) => ({
  ...change(state, { descontos: [] }),
  ...failed(getFailureMessage(error)),
});

export const descontoReducer = createReducer(
  initialState,
  on(Actions.resetDescontos, () => initialState),
  on(Actions.getDescontos, Actions.getDescontosCompra, (state): DescontoState => ({
    ...state,
    ...loading,
  })),
  on(
    Actions.getDescontosSuccess,
    Actions.getDescontosCompraSuccess,
    (state, { descontos }): DescontoState => ({ ...change(state, { descontos }), ...loaded }),
  ),
  on(Actions.getDescontosFailure, Actions.getDescontosCompraFailure, semDescontos),

  on(Actions.validarCodigoValido, (state, { codigo, descontosValidados }) =>
    change(state, {
      codigoPromocional: {
        ...semCodigo,
        codigo: codigo.toUpperCase(),
        descontosCodigoPromocional: descontosValidados,
      },
    }),
  ),
  on(Actions.validarCodigoFreteValido, (state, { codigo, descontosValidados, descontoFrete }) =>
    change(state, {
      codigoPromocional: {
        codigo: codigo.toUpperCase(),
        descontosCodigoPromocional: descontosValidados,
        descontoFrete,
      },
    }),
  ),
  on(Actions.validarCodigoInvalido, Actions.removerCodigo, (state) =>
    change(state, { codigoPromocional: semCodigo }),
  ),
);
