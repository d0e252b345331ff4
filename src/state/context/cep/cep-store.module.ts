/*
 * Registers the postcode reducer under its key and leaves the effects to a dynamic import, tied to
 * the actions of `CepActions`.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { CepActions } from './cep.actions';
import { CEP_KEY, cepReducer } from './cep.reducer';

@NgModule({
  providers: [
    provideState(CEP_KEY, cepReducer),
    provideLateEffects(
      anyOf(...Object.values(CepActions)),
      () => import('./cep.effects').then((m) => m.CepEffects),
      CepActions,
    ),
  ],
})
export class CepStoreModule {}
