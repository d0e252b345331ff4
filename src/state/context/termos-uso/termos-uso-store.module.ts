/*
 * Registers the terms-of-use slice and hands its effects over as a dynamic import, with all of
 * `TermosUsoActions` as triggers. The branch module is imported because the effects read the
 * current branch through `FilialFacade`.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { FilialStoreModule } from '../filial/filial-store.module';
import { TermosUsoActions } from './termos-uso.actions';
import { TERMOS_USO_KEY, termosUsoReducer } from './termos-uso.reducer';

@NgModule({
  imports: [FilialStoreModule],
  providers: [
    provideState(TERMOS_USO_KEY, termosUsoReducer),
    provideLateEffects(
      anyOf(...Object.values(TermosUsoActions)),
      () => import('./termos-uso.effects').then((m) => m.TermosUsoEffects),
      TermosUsoActions,
    ),
  ],
})
export class TermosUsoStoreModule {}
