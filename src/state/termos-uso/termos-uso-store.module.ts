/*
 * Registers `termosUsoReducer` under its key together with `TermosUsoEffects`, and imports
 * `FilialStoreModule` so that its providers come along with them.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { FilialStoreModule } from '../filial/filial-store.module';
import { TermosUsoEffects } from './termos-uso.effects';
import { TERMOS_USO_KEY, termosUsoReducer } from './termos-uso.reducer';

@NgModule({
  imports: [FilialStoreModule],
  providers: [provideState(TERMOS_USO_KEY, termosUsoReducer), provideEffects(TermosUsoEffects)],
})
export class TermosUsoStoreModule {}
