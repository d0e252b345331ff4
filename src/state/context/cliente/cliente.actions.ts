/*
 * Defines the messages by which pages, effects and the reducer deal with the customer. The flows
 * mostly come as a request, a success and a failure: the request carries what the API needs, the
 * success what the next step needs, and the failure the error. Effects keep nothing between steps,
 * so values such as redirectTo, msg and validarPin are repeated from one action to the next. A
 * value left out of a success is lost to whatever listens to it.
 */
import type { Failure } from '@core/failures/failure';
import type {
  AddClienteRequest,
  Cliente,
  EditClienteRequest,
  LoginRequest,
  SolicitacaoPin,
} from '@core/records/cliente';
import { createAction, props } from '@ngrx/store';
import { logoutSuccess } from '@state/base/logout';

/**
 * Shared by the failure actions, so that one handler can take several of them and read error the
 * same way, as recusado$ does with three.
 */
const failure = props<{ error: Failure }>();

/**
 * Listeners tell actions apart by the type text alone, so each text has to stay unique; the
 * failures of solicitaSMS and solicitaSMSLogin differ in just the word Login. edicaoNumero is
 * required on the request for a code and on its success, but optional on getConsultaSMSSucess,
 * because a query after a validation has none. logoutSuccess is imported, not created here, so
 * this object and the shared logout code refer to the same action.
 */
export const ClienteActions = {
  login: createAction(
    '[Login Page] Login',
    props<{ login: LoginRequest; redirectTo?: string; validarPin: boolean }>(),
  ),
  /** Also when a telesales operator starts to buy for a customer; then there is only a token. */
  loginSuccess: createAction(
    '[Cliente/API] Login Success',
    props<{ token: string; login?: LoginRequest; redirectTo?: string; validarPin?: boolean }>(),
  ),
  loginFailure: createAction('[Cliente/API] Login Failure', failure),

  getClienteData: createAction('[Cliente/API] Get Cliente Data', props<{ token: string }>()),
  getClienteSuccess: createAction(
    '[Cliente/API] Get Cliente Success',
    props<{ cliente: Cliente; token: string; requestConsultaSms: boolean; validarPin: boolean }>(),
  ),
  getClienteFailure: createAction('[Cliente/API] Get Cliente Failure', failure),

  logout: createAction('[Auth/Service] Logout', props<{ redirectTo?: string }>()),
  logoutSuccess,

  addCliente: createAction(
    '[Cadastro/Page] Cadastrar cliente',
    props<{ addClienteRequest: AddClienteRequest }>(),
  ),
  addClienteSuccess: createAction(
    '[Cliente/API] Add Cliente Success',
    props<{ cliente: Cliente; token: string }>(),
  ),
  addClienteFailure: createAction('[Cliente/API] Add Cliente Failure', failure),

  editCliente: createAction(
    '[Meus Dados Page] Meus Dados',
    props<{ editClienteRequest: EditClienteRequest; urlToRedirect: string }>(),
  ),
  /** Leads nowhere when the customer has left the page that asked. */
  editClienteSuccess: createAction(
    '[Cliente/API] Edit Dados Success',
    props<{ cliente: Cliente; urlToRedirect?: string }>(),
  ),
  editClienteFailure: createAction('[Cliente/API] Edit Dados Failure', failure),

  solicitaSMS: createAction(
    '[Cliente/API] Solicita envio de SMS',
    props<{ numeroCelular: string; edicaoNumero: boolean }>(),
  ),
  solicitaSMSSucess: createAction(
    '[Cliente/API] Solicitação envio de SMS Sucess',
    props<{ edicaoNumero: boolean }>(),
  ),
  solicitaSMSFailure: createAction('[Cliente/API] Solicitação do envio de SMS Failure', failure),

  validarOTP: createAction(
    '[Cliente/API] Valida codigo OTP',
    props<{ code: string; msg: string; redirectTo?: string }>(),
  ),
  validarOTPSuccess: createAction(
    '[Cliente/API] Valida codigo OTP Success',
    props<{ telefoneCelular: string; msg: string; redirectTo?: string }>(),
  ),
  validarOTPFailure: createAction('[Cliente/API] Valida codigo OTP Failure', failure),

  solicitaSMSLogin: createAction(
    '[Cliente/API] Solicita envio de SMS para Login',
    props<{ numeroCelular: string; cpf: string }>(),
  ),
  solicitaSMSLoginSucess: createAction(
    '[Cliente/API] Solicitação envio de SMS Login Sucess',
    props<{ consultaSMS: SolicitacaoPin }>(),
  ),
  solicitaSMSLoginFailure: createAction(
    '[Cliente/API] Solicitação do envio de SMS Login Failure',
    failure,
  ),

  getConsultaSMSSucess: createAction(
    '[Cliente/API] Get Consulta Solicitação SMS Sucess',
    props<{ consultaSMS: SolicitacaoPin; edicaoNumero?: boolean }>(),
  ),
  getConsultaSMSFailure: createAction(
    '[Cliente/API] Get Consulta Solicitação SMS Failure',
    failure,
  ),

  validaPinLogin: createAction(
    '[Cliente/API] Valida Pin Login',
    props<{ numeroCelular: string; cpf: string; codigo: string }>(),
  ),
  validaPinLoginSucess: createAction(
    '[Cliente/API] Valida Pin Login Sucess',
    props<{ token: string; redirectTo?: string }>(),
  ),
  validaPinLoginFailure: createAction('[Cliente/API] Valida Pin Login Failure', failure),
};
