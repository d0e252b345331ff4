/*
 * Registers the customer's state and its effects. The reducer and ClienteEffects are there from
 * the start, while the effects for login, registration and SMS codes sit behind dynamic imports
 * that wait for one of their trigger actions.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { FilialStoreModule } from '../filial/filial-store.module';
import { TermosUsoStoreModule } from '../termos-uso/termos-uso-store.module';
import { ClienteActions as actions } from './cliente.actions';
import { ClienteEffects } from './cliente.effects';
import { CLIENTE_KEY, clienteReducer } from './cliente.reducer';

/**
 * These actions serve as triggers, as entries in the maps of requests and failures, or as both.
 */
const { login, loginSuccess, loginFailure } = actions;
const { addCliente, addClienteFailure, editCliente, editClienteFailure } = actions;
const { solicitaSMS, solicitaSMSLogin, validarOTP, validaPinLogin } = actions;
const { solicitaSMSFailure, solicitaSMSLoginFailure } = actions;
const { validarOTPFailure, validaPinLoginFailure } = actions;

/**
 * loginSuccess is a trigger beside login because it can be dispatched without a preceding login,
 * and the effects that follow it are still needed then. An action that starts a new flow in a late
 * class must be added to the matching anyOf; follow-ups such as validarOTPSuccess need no entry,
 * since validarOTP has come before them.
 */
@NgModule({
  imports: [FilialStoreModule, TermosUsoStoreModule],
  providers: [
    provideState(CLIENTE_KEY, clienteReducer),
    provideEffects(ClienteEffects),
    provideLateEffects(
      anyOf(login, loginSuccess),
      () => import('./cliente-login.effects').then((m) => m.ClienteLoginEffects),
      { login, loginFailure },
    ),
    provideLateEffects(
      anyOf(addCliente, editCliente),
      () => import('./cliente-cadastro.effects').then((m) => m.ClienteCadastroEffects),
      { addCliente, addClienteFailure, editCliente, editClienteFailure },
    ),
    // A login may end with the question for a code.
    provideLateEffects(
      anyOf(login, loginSuccess, solicitaSMS, solicitaSMSLogin, validarOTP, validaPinLogin),
      () => import('./cliente-celular.effects').then((m) => m.ClienteCelularEffects),
      {
        ...{ solicitaSMS, solicitaSMSFailure, solicitaSMSLogin, solicitaSMSLoginFailure },
        ...{ validarOTP, validarOTPFailure, validaPinLogin, validaPinLoginFailure },
      },
    ),
  ],
})
export class ClienteStoreModule {}
