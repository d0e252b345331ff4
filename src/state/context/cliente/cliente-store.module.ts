import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { FilialStoreModule } from '../filial/filial-store.module';
import { TermosUsoStoreModule } from '../termos-uso/termos-uso-store.module';
import { ClienteActions as actions } from './cliente.actions';
import { ClienteEffects } from './cliente.effects';
import { CLIENTE_KEY, clienteReducer } from './cliente.reducer';

const login = [actions.login, actions.loginSuccess];
const codigos = [
  actions.solicitaSMS,
  actions.solicitaSMSLogin,
  actions.validarOTP,
  actions.validaPinLogin,
];

@NgModule({
  imports: [FilialStoreModule, TermosUsoStoreModule],
  providers: [
    provideState(CLIENTE_KEY, clienteReducer),
    provideEffects(ClienteEffects),
    provideLateEffects(anyOf(...login), () =>
      import('./cliente-login.effects').then((m) => m.ClienteLoginEffects),
    ),
    provideLateEffects(anyOf(actions.addCliente, actions.editCliente), () =>
      import('./cliente-cadastro.effects').then((m) => m.ClienteCadastroEffects),
    ),
    // A login may end with the question for a code.
    provideLateEffects(anyOf(...login, ...codigos), () =>
      import('./cliente-celular.effects').then((m) => m.ClienteCelularEffects),
    ),
  ],
})
export class ClienteStoreModule {}
