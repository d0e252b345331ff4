/*
 * Importing this module registers the reducer of the branch's parameters under its key.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { PARAMETROS_KEY, parametrosReducer } from './parametros.reducer';

@NgModule({ providers: [provideState(PARAMETROS_KEY, parametrosReducer)] })
export class ParametrosStoreModule {}
