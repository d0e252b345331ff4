/*
 * Makes the participants slice live in the store: its reducer goes in under its key, next to the
 * effects that fetch the data.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ListaParticipantesEffects } from './lista-participantes.effects';
import { LISTA_PARTICIPANTES_KEY, listaParticipantesReducer } from './lista-participantes.reducer';

@NgModule({
  providers: [
    provideState(LISTA_PARTICIPANTES_KEY, listaParticipantesReducer),
    provideEffects(ListaParticipantesEffects),
  ],
})
export class ListaParticipantesStoreModule {}
