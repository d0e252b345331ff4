/*
 * Names what can happen while an operator works in telesales: entering and leaving, loading
 * branches and customers, linking a customer to a branch and logging in as one. Most requests come
 * with a success and a failure that the effects dispatch. Logging in as a customer is the
 * exception: its success is the customer's own login action, and its failure is logarFailure.
 */
import type { Failure } from '@core/failures/failure';
import type {
  ClienteTelevendas,
  ClientesTelevendasResposta,
  FilialTelevendas,
  OperadorTelevendas,
} from '@core/records/atendimento';
import { createAction, props } from '@ngrx/store';

/**
 * One payload definition shared by the failures, so that they all carry the error under the same
 * name.
 */
const failure = props<{ error: Failure }>();

/**
 * The store module passes all values of this object on with the effects, so an action added here
 * is included there by itself. Each type string must stay unique, because reducers and effects
 * tell actions apart by it alone.
 */
export const TelevendasActions = {
  logar: createAction('[Televendas Page] Logar', props<{ id: string; password: string }>()),
  logarSuccess: createAction(
    '[Televendas/API] Logar Televendas Success',
    props<OperadorTelevendas>(),
  ),
  /** Also when the operator could not act as the chosen customer. */
  logarFailure: createAction('[Televendas/API] Logar Televendas Failure', failure),
  setOperador: createAction(
    '[Televendas Page] Set Operador Televendas',
    props<Pick<OperadorTelevendas, 'operador'>>(),
  ),
  setToken: createAction(
    '[Televendas Page] Set Token Televendas',
    props<Pick<OperadorTelevendas, 'token'>>(),
  ),
  encerrarSessao: createAction('[Televendas Page] Encerrar Sessão Televendas'),

  getFiliais: createAction('[Televendas/API] Get Filiais televendas'),
  getFiliaisSuccess: createAction(
    '[Televendas/API] Get Filiais success televendas',
    props<{ filiais: FilialTelevendas[] }>(),
  ),
  getFiliaisFailure: createAction('[Televendas/API] Get Filiais failure televendas', failure),

  getClientes: createAction('[Televendas/API] Get Clientes Televendas', props<{ term: string }>()),
  getClientesSuccess: createAction(
    '[Televendas/API] Get Clientes Televendas Success',
    props<ClientesTelevendasResposta>(),
  ),
  getClientesFailure: createAction('[Televendas/API] Get Clientes Televendas Failure', failure),

  logarCliente: createAction(
    '[Televendas Page] Logar cliente Televendas',
    props<{ cliente_id: ClienteTelevendas['id']; filial_id: number }>(),
  ),

  vincularFilial: createAction(
    '[Televendas Page] Vincular Filial Televendas',
    props<{ id: ClienteTelevendas['id']; filial_id: number }>(),
  ),
  vincularFilialSuccess: createAction(
    '[Televendas/API] Vincular Filial Televendas Success',
    props<OperadorTelevendas>(),
  ),
  vincularFilialFailure: createAction(
    '[Televendas/API] Vincular Filial Televendas Failure',
    failure,
  ),
};
