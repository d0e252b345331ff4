/*
 * Keeps the balance, the statement and the branch's settings in one state and derives the next
 * state from each cashback action. Balance, statement and password have an error of their own but
 * share one `status`, so a request for one of them shows as loading for the others too. A request
 * clears its own error and leaves the data in place, and a failure keeps what was read last.
 * Statement lines pass through `itemDoExtrato` before they are stored.
 */
import type { Failure } from '@core/failures/failure';
import { createReducer, on } from '@ngrx/store';
import { LoadStatus } from '@state/base/load-status';
import { CashbackActions } from './cashback.actions';
import { ExtratoCashbackItem, itemDoExtrato } from './extrato-cashback';

/**
 * The facade selects the state by this key, so the reducer has to be provided under the same one.
 */
export const CASHBACK_KEY = 'cashback';

/**
 * A balance of 0 may be a real one or the initial value; `ultimaAtualizacao` tells them apart,
 * being null until a balance has been read.
 */
export interface CashbackState {
  /** In reais. */
  saldoCashback: number;
  /** When the balance was read. */
  ultimaAtualizacao: Date | null;
  /**
   * A text if the partner refused, a `Failure` if the request failed; the facade checks the type
   * before it looks into the failure.
   */
  saldoError: Failure | string | null;
  /** The partner knows the customer. */
  exibeCashback: boolean;
  /**
   * In order of arrival. The old lines stay while a new first period is awaited, though `periodos`
   * is back at 0 by then.
   */
  extrato: ExtratoCashbackItem[];
  /** How many periods the statement covers; none while the first is awaited. */
  periodos: number;
  /** There is nothing older. */
  extratoCompleto: boolean;
  /**
   * Of the first period or an older one, whichever failed last.
   */
  extratoError: Failure | null;
  alterarSenhaError: Failure | null;
  /** The least that a purchase may use, in reais. */
  valorMinimo: number;
  /** The customer may change the password at the partner. */
  alterarSenhaAtivo: boolean;
  /** Of the latest request or answer, whichever it is. */
  status: LoadStatus;
}

/**
 * The settings hold until `setCashbackConfigs` arrives: at least 0.01, and the password can be
 * changed.
 */
export const cashbackInitialState: CashbackState = {
  saldoCashback: 0,
  ultimaAtualizacao: null,
  saldoError: null,
  exibeCashback: false,
  extrato: [],
  periodos: 0,
  extratoCompleto: false,
  extratoError: null,
  alterarSenhaError: null,
  valorMinimo: 0.01,
  alterarSenhaAtivo: true,
  status: LoadStatus.PENDING,
};

const { LOADING, SUCCESS, ERROR } = LoadStatus;

export const cashbackReducer = createReducer(
  cashbackInitialState,
  on(CashbackActions.getSaldoCashback, (state) => ({
    ...state,
    saldoError: null,
    status: LOADING,
  })),
  on(CashbackActions.getSaldoCashbackSuccess, (state, { saldo, exibeCashback }) => ({
    ...state,
    saldoCashback: saldo?.saldo || 0,
    ultimaAtualizacao: new Date(),
    saldoError: null,
    exibeCashback,
    status: SUCCESS,
  })),
  on(CashbackActions.getSaldoCashbackFailure, (state, { error }) => ({
    ...state,
    saldoError: error,
    status: ERROR,
  })),
  on(CashbackActions.getExtratoCashback, (state) => ({
    ...state,
    periodos: 0,
    extratoError: null,
    status: LOADING,
  })),
  on(CashbackActions.getExtratoCashbackSuccess, (state, { extrato }) => ({
    ...state,
    extrato: extrato.map(itemDoExtrato),
    periodos: 1,
    extratoCompleto: false,
    extratoError: null,
    status: SUCCESS,
  })),
  on(CashbackActions.carregarMaisExtratoCashback, (state) => ({
    ...state,
    extratoError: null,
    status: LOADING,
  })),
  on(CashbackActions.carregarMaisExtratoCashbackSuccess, (state, { extrato }) => ({
    ...state,
    extrato: [...state.extrato, ...extrato.map(itemDoExtrato)],
    periodos: state.periodos + 1,
    extratoCompleto: !extrato.length,
    extratoError: null,
    status: SUCCESS,
  })),
  on(CashbackActions.getExtratoCashbackFailure, (state, { error }) => ({
    ...state,
    extratoError: error,
    status: ERROR,
  })),
  on(CashbackActions.alterarSenhaCashback, (state) => ({
    ...state,
    alterarSenhaError: null,
    status: LOADING,
  })),
  on(CashbackActions.alterarSenhaCashbackSuccess, (state) => ({
    ...state,
    alterarSenhaError: null,
    status: SUCCESS,
  })),
  on(CashbackActions.alterarSenhaCashbackFailure, (state, { error }) => ({
    ...state,
    alterarSenhaError: error,
    status: ERROR,
  })),
  on(CashbackActions.setCashbackConfigs, (state, { isIdever }) => ({
    ...state,
    valorMinimo: isIdever ? 1 : 0.01,
    alterarSenhaAtivo: !isIdever,
  })),
);
