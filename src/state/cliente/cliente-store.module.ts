/*
 * Registers the customer slice with three groups of effects: the main ones, those for the mobile
 * number and those for the registration. It also imports the modules of the branch and the terms
 * of use, whose facades ClienteEffects injects.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { FilialStoreModule } from '../filial/filial-store.module';
import { TermosUsoStoreModule } from '../termos-uso/termos-uso-store.module';
import { ClienteCadastroEffects } from './cliente-cadastro.effects';
import { ClienteCelularEffects } from './cliente-celular.effects';
import { ClienteEffects } from './cliente.effects';
import { CLIENTE_KEY, clienteReducer } from './cliente.reducer';

@NgModule({
  imports: [FilialStoreModule, TermosUsoStoreModule],
  providers: [
    provideState(CLIENTE_KEY, clienteReducer),
    provideEffects(ClienteEffects, ClienteCelularEffects, ClienteCadastroEffects),
  ],
})
export class ClienteStoreModule {}
