/*
 * Importing this registers the filters' reducer under its key and starts the effects that load
 * them.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { FiltroEffects } from './filtro.effects';
import { FILTRO_KEY, filtroReducer } from './filtro.reducer';

@NgModule({ providers: [provideState(FILTRO_KEY, filtroReducer), provideEffects(FiltroEffects)] })
export class FiltroStoreModule {}
