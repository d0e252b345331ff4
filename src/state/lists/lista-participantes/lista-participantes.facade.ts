/*
 * Lets pages ask for the participants of a list and watch the result. The request method returns
 * nothing, because the answer comes back through the store: the effect fetches, the reducer
 * stores, and the streams emit. Data, status and error are read from the same slice.
 */
import { inject, Service } from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { ListaParticipantesActions } from './lista-participantes.actions';
import { LISTA_PARTICIPANTES_KEY, ListaParticipantesState } from './lista-participantes.reducer';

const selectors = new BaseSelectors<ListaParticipantesState>(LISTA_PARTICIPANTES_KEY);
const getStatus = createSelector(selectors.createFeatureSelector, ({ status }) => status);

/** Who else uses the shopping list on show. */
@Service()
export class ListaParticipantesFacade {
  private readonly store = inject(Store);

  readonly participantesDaLista$ = this.store.select(selectors.getData());
  readonly status$ = this.store.select(getStatus);
  readonly error$ = this.store.select(selectors.getError());

  getParticipatesMinhaLista(listaId: number) {
    this.store.dispatch(ListaParticipantesActions.getParticipantes({ listaId }));
  }
}
