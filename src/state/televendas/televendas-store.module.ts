/*
 * Registers `televendasReducer` under its key and `TelevendasEffects` with it, for the injector
 * that takes in this module.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { TelevendasEffects } from './televendas.effects';
import { TELEVENDAS_KEY, televendasReducer } from './televendas.reducer';

@NgModule({
  providers: [provideState(TELEVENDAS_KEY, televendasReducer), provideEffects(TelevendasEffects)],
})
export class TelevendasStoreModule {}
