/*
 * Registers the branch's reducer and effects, together with the bucket and parameter stores, which
 * the effects fill before they announce a loaded branch.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { BucketsStoreModule } from '../buckets/buckets-store.module';
import { ParametrosStoreModule } from '../parametros/parametros-store.module';
import { FilialEffects } from './filial.effects';
import { FILIAL_KEY, filialReducer } from './filial.reducer';

@NgModule({
  imports: [BucketsStoreModule, ParametrosStoreModule],
  providers: [provideState(FILIAL_KEY, filialReducer), provideEffects(FilialEffects)],
})
export class FilialStoreModule {}
