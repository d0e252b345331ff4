/*
 * Registers the reducer of the dedicated showcases under its key, together with the effects that
 * load them. The facade reads this slice, so the module must be provided wherever it is used.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { VitrineDedicadaEffects } from './vitrine-dedicada.effects';
import { VITRINE_DEDICADA_KEY, vitrineDedicadaReducer } from './vitrine-dedicada.reducer';

@NgModule({
  providers: [
    provideState(VITRINE_DEDICADA_KEY, vitrineDedicadaReducer),
    provideEffects(VitrineDedicadaEffects),
  ],
})
export class VitrineDedicadaStoreModule {}
