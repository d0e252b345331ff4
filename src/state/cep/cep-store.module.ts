/*
 * Registers the reducer of the cep slice under its key, together with the effects that serve it.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CepEffects } from './cep.effects';
import { CEP_KEY, cepReducer } from './cep.reducer';

@NgModule({ providers: [provideState(CEP_KEY, cepReducer), provideEffects(CepEffects)] })
export class CepStoreModule {}
