/*
 * Keeps the customer's record, the token and the course of the last SMS code in one slice, under a
 * single load status that all their requests share. A request marks the slice as loading, a
 * success merges its part of the data, and a failure keeps the data and adds the error. A login
 * brings only the token; the record follows with `getClienteSuccess`.
 */
import { describeFailure, Failure, Refusal } from '@core/failures/failure';
import type { Cliente, SolicitacaoPin } from '@core/records/cliente';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { ClienteActions } from './cliente.actions';

export const CLIENTE_KEY = 'cliente';

/**
 * A token without a `cliente` is a customer whose record has yet to be read; `isLogged` needs
 * both.
 */
interface ClienteData {
  cliente: Cliente | null;
  /** Known before the customer's record is. */
  token: string | null;
  /** Course of the last code by SMS. */
  solicitacaoPin: SolicitacaoPin | null;
}

export type ClienteState = SliceState<ClienteData>;

/**
 * Logging out returns to this very state, so nothing of one customer is left for the next.
 */
const initialState: ClienteState = pending({ cliente: null, token: null, solicitacaoPin: null });

/**
 * Fields that `data` leaves out keep their value: a login passes `{ token }` and `solicitacaoPin`
 * stays. Of the old state only the data is carried over.
 */
const succeed = (state: ClienteState, data: Partial<ClienteData>): ClienteState => ({
  data: { ...state.data, ...data },
  ...loaded,
});

export const clienteReducer = createReducer(
  initialState,
  on(
    ClienteActions.login,
    ClienteActions.getClienteData,
    ClienteActions.addCliente,
    ClienteActions.editCliente,
    ClienteActions.solicitaSMS,
    ClienteActions.validarOTP,
    ClienteActions.validaPinLogin,
    (state) => ({ ...state, ...loading }),
  ),
  on(ClienteActions.solicitaSMSLogin, ({ data }) => ({
    data: { ...data, solicitacaoPin: null },
    ...loading,
  })),

  on(ClienteActions.loginSuccess, ClienteActions.validaPinLoginSucess, (state, { token }) =>
    succeed(state, { token }),
  ),
  on(ClienteActions.getClienteSuccess, (state, { cliente, token }) =>
    succeed(state, { cliente, token }),
  ),
  on(ClienteActions.editClienteSuccess, (state, { cliente }) => succeed(state, { cliente })),
  on(ClienteActions.validarOTPSuccess, (state, { telefoneCelular }) =>
    succeed(state, { cliente: withCelular(state.data.cliente, telefoneCelular) }),
  ),
  on(
    ClienteActions.solicitaSMSLoginSucess,
    ClienteActions.getConsultaSMSSucess,
    (state, { consultaSMS }) => succeed(state, { solicitacaoPin: consultaSMS }),
  ),
  on(ClienteActions.logoutSuccess, () => initialState),

  on(
    ClienteActions.loginFailure,
    ClienteActions.getClienteFailure,
    ClienteActions.addClienteFailure,
    ClienteActions.editClienteFailure,
    (state, { error }) => ({ ...state, ...failed(answerBody(error)) }),
  ),
  on(
    ClienteActions.solicitaSMSFailure,
    ClienteActions.validarOTPFailure,
    ClienteActions.solicitaSMSLoginFailure,
    ClienteActions.getConsultaSMSFailure,
    ClienteActions.validaPinLoginFailure,
    (state, { error }) => ({ ...state, ...failed(describeFailure(error)) }),
  ),
);

/** Never null, which would mean that nothing has failed. */
const answerBody = (failure: Failure) =>
  (failure instanceof Refusal ? failure : failure.error) ?? {};

/**
 * Stays null if no record is there. '51988887777' is shown as '(51) 98888-7777'; text that doesn't
 * begin with eleven digits is left as it came, and whatever follows the eleventh is dropped from
 * the formatted number.
 */
const withCelular = (cliente: Cliente | null, celular: string): Cliente | null =>
  cliente && {
    ...cliente,
    telefone_celular: celular,
    telefone_celular_formatado: celular.replace(/^(\d{2})(\d{5})(\d{4}).*$/, '($1) $2-$3'),
  };
