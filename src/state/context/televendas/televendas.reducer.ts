/*
 * Keeps the telesales state as one data object to which each success adds its fields, next to the
 * loading and error status. A search, a request for the branches or a customer login marks the
 * slice as loading, and a success or failure settles it. Failures leave the data alone, so the
 * operator's token outlives a failed search.
 */
import { describeFailure } from '@core/failures/failure';
import type {
  ClientesTelevendasResposta,
  FilialTelevendas,
  OperadorTelevendas,
} from '@core/records/atendimento';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { TelevendasActions } from './televendas.actions';

export const TELEVENDAS_KEY = 'televendas';

/** The operator, the branches they sell for, and the customers of the last search. */
type TelevendasData = Partial<
  OperadorTelevendas & ClientesTelevendasResposta & { filiais: FilialTelevendas[] }
>;

export type TelevendasState = SliceState<TelevendasData>;

/**
 * The data starts as an empty object, not null, because the facade's selectors destructure it
 * directly.
 */
const initialState: TelevendasState = pending({});

/**
 * Merges the change over what is there: a state with `token` that receives `filiais` ends up with
 * both. A field given as undefined overwrites the old value.
 */
const succeed = ({ data }: TelevendasState, change: TelevendasData): TelevendasState => ({
  data: { ...data, ...change },
  ...loaded,
});

/**
 * The order of the spreads matters, since the later one wins. After `vincularFilialSuccess` the
 * status from `succeed` is loaded, and `loading` then replaces it, so the slice stays busy while
 * the new token is kept.
 */
export const televendasReducer = createReducer(
  initialState,
  on(TelevendasActions.logar, (state) => ({ ...state, error: null })),
  // Nobody is offered under a text that they were not found by.
  on(TelevendasActions.getClientes, ({ data }): TelevendasState => ({
    data: { ...data, clientes: undefined, paging: undefined },
    ...loading,
  })),
  on(TelevendasActions.getFiliais, TelevendasActions.logarCliente, (state): TelevendasState => ({
    ...state,
    ...loading,
  })),
  on(TelevendasActions.logarSuccess, (state, { token, operador }) =>
    succeed(state, { token, operador }),
  ),
  on(TelevendasActions.setOperador, (state, { operador }) => succeed(state, { operador })),
  on(TelevendasActions.setToken, (state, { token }) => succeed(state, { token })),
  on(TelevendasActions.getFiliaisSuccess, (state, { filiais }) => succeed(state, { filiais })),
  on(TelevendasActions.getClientesSuccess, (state, { clientes, paging }) =>
    succeed(state, { clientes, paging }),
  ),
  // The operator goes on to act as the customer.
  on(TelevendasActions.vincularFilialSuccess, (state, { token, operador }) => ({
    ...succeed(state, { token, operador }),
    ...loading,
  })),
  on(
    TelevendasActions.logarFailure,
    TelevendasActions.getFiliaisFailure,
    TelevendasActions.getClientesFailure,
    TelevendasActions.vincularFilialFailure,
    (state, { error }): TelevendasState => ({ ...state, ...failed(describeFailure(error)) }),
  ),
);
