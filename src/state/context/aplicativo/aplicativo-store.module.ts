/*
 * Registers the state slice and the effects of the app record, and imports the Filial store
 * module, whose facade those effects inject.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { FilialStoreModule } from '../filial/filial-store.module';
import { AplicativoEffects } from './aplicativo.effects';
import { APLICATIVO_KEY, aplicativoReducer } from './aplicativo.reducer';

@NgModule({
  imports: [FilialStoreModule],
  providers: [provideState(APLICATIVO_KEY, aplicativoReducer), provideEffects(AplicativoEffects)],
})
export class AplicativoStoreModule {}
