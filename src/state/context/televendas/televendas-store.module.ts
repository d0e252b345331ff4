/*
 * Registers the telesales reducer directly, and passes the effects on as a dynamic import together
 * with the actions that concern them.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { ClienteActions } from '../cliente/cliente.actions';
import { TelevendasActions } from './televendas.actions';
import { TELEVENDAS_KEY, televendasReducer } from './televendas.reducer';

/**
 * The customer's logout is listed apart because one of the effects answers it, though it is no
 * telesales action.
 */
@NgModule({
  providers: [
    provideState(TELEVENDAS_KEY, televendasReducer),
    provideLateEffects(
      anyOf(...Object.values(TelevendasActions), ClienteActions.logoutSuccess),
      () => import('./televendas.effects').then((m) => m.TelevendasEffects),
      TelevendasActions,
    ),
  ],
})
export class TelevendasStoreModule {}
