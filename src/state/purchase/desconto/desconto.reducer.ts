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
  /** Of the purchase in progress. */
  descontos: Desconto[];
}

export interface DescontoState extends SliceState<DescontoData> {
  /** Of the branch, for a cart that is no purchase yet. */
  daFilial: Desconto[];
}

const semCodigo: CodigoPromocional = {
  codigo: null,
  descontosCodigoPromocional: [],
  descontoFrete: 0,
};

const initialState: DescontoState = {
  ...pending({ codigoPromocional: semCodigo, descontos: [] }),
  daFilial: [],
};

const change = (state: DescontoState, changes: Partial<DescontoData>): DescontoState => ({
  ...state,
  data: { ...state.data, ...changes },
});

export const descontoReducer = createReducer(
  initialState,
  on(Actions.resetDescontos, () => initialState),
  on(Actions.getDescontosSuccess, (state, { descontos }): DescontoState => ({
    ...state,
    daFilial: descontos,
  })),
  on(Actions.getDescontosFailure, (state): DescontoState => ({ ...state, daFilial: [] })),

  on(Actions.getDescontosCompra, (state): DescontoState => ({ ...state, ...loading })),
  on(Actions.getDescontosCompraSuccess, (state, { descontos }): DescontoState => ({
    ...change(state, { descontos }),
    ...loaded,
  })),
  // What can't be read counts as none, so that nobody pays less than the order asks for.
  on(Actions.getDescontosCompraFailure, (state, { error }): DescontoState => ({
    ...change(state, { descontos: [] }),
    ...failed(error),
  })),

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
