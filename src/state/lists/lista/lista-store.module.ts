/*
 * Registers the list reducer at once, while the effects class sits behind a dynamic import, with
 * the list actions given as its trigger.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { ListaActions } from './lista.actions';
import { LISTA_KEY, listaReducer } from './lista.reducer';

/**
 * loadListasFailure is added as an alias because the action itself is named loadListaFailure.
 */
@NgModule({
  providers: [
    provideState(LISTA_KEY, listaReducer),
    provideLateEffects(
      anyOf(...Object.values(ListaActions)),
      () => import('./lista.effects').then((m) => m.ListaEffects),
      { ...ListaActions, loadListasFailure: ListaActions.loadListaFailure },
    ),
  ],
})
export class ListaStoreModule {}
