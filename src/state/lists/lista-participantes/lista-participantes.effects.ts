/*
 * Turns a getParticipantes action into a web service call and the response into a success or
 * failure action, which the reducer then stores. loadFor joins the filialId of the facade with the
 * listaId of the action before the call is made. It also receives the saidaDoCliente stream.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { ListaWsService } from '@services/ws/lista-ws.service';
import { loadFor } from '@state/base/load-for';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ListaParticipantesActions } from './lista-participantes.actions';

@Service()
export class ListaParticipantesEffects {
  private readonly actions$ = inject(Actions);
  private readonly ws = inject(ListaWsService);
  private readonly filialId$ = inject(FilialFacade).filialId$;
  private readonly saidaDoCliente$ = saidaDoCliente();

  /**
   * mapResponse belongs to the inner call, so an error becomes an action before it can reach the
   * stream of actions.
   */
  readonly getParticipantesLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaParticipantesActions.getParticipantes),
      loadFor(
        this.filialId$,
        (filialId, { listaId }) =>
          this.ws.getParticipantesMinhaLista(filialId, listaId).pipe(
            mapResponse({
              next: (itens) => ListaParticipantesActions.getParticipantesSuccess({ itens }),
              error: (error: Failure) =>
                ListaParticipantesActions.getParticipantesFailure({ error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );
}
