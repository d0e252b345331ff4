import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { StepBackService } from '@core/navigation/step-back.service';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { ListaApiService } from '@services/store/lista-api.service';
import { loadFor } from '@state/base/load-for';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { lojaSelecionada } from '@state/context/centro-distribuicao/loja-selecionada';
import { saidaDoCliente } from '@state/context/cliente/loja-do-cliente';
import { MessageService } from '@ui/message/message.service';
import { forkJoin, map, mergeMap, tap } from 'rxjs';
import { ListaActions } from './lista.actions';

/** Where a list's own pages begin: "/minhas-listas/detalhes/7", in the account's frame or not. */
const DETALHES = /^(.*\/minhas-listas)\/detalhes\/(\d+)/;

@Service()
export class ListaEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ListaApiService);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly messageService = inject(MessageService);
  private readonly loja$ = lojaSelecionada();
  private readonly saidaDoCliente$ = saidaDoCliente();

  readonly getListas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaActions.loadListas),
      loadFor(
        this.loja$,
        (loja) =>
          forkJoin([
            this.api.getMinhasListas(...loja),
            this.api.getListasCompartilhadas(...loja),
          ]).pipe(
            mapResponse({
              next: ([{ data: minhasListas }, { data: compartilhadas }]) =>
                ListaActions.loadListaSuccess({ minhasListas, compartilhadas }),
              error: (error: Failure) => ListaActions.loadListaFailure({ error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  readonly getLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaActions.getLista),
      loadFor(
        this.loja$,
        (loja, { listaId }) =>
          this.api.getMinhaLista(...loja, listaId).pipe(
            mapResponse({
              next: ({ data }) => ListaActions.getListaSuccess({ lista: data }),
              error: (error: Failure) => ListaActions.getListaFailure({ listaId, error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  readonly criarLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaActions.criarLista),
      withLatestWhenReady(this.loja$),
      mergeMap(([{ novaLista }, loja]) =>
        this.api.criarLista(...loja, novaLista).pipe(
          mapResponse({
            next: ({ data }) => ListaActions.criarListaSuccess({ lista: data }),
            error: (error: Failure) => ListaActions.criarListaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly editarLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaActions.editarLista),
      withLatestWhenReady(this.loja$),
      mergeMap(([{ lista }, loja]) =>
        this.api.editarLista(...loja, lista).pipe(
          mapResponse({
            next: ({ data }) => ListaActions.editarListaSuccess({ lista: data }),
            error: (error: Failure) => ListaActions.editarListaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly excluirLista$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaActions.excluirLista),
      withLatestWhenReady(this.loja$),
      mergeMap(([{ listaId }, [filialId]]) =>
        this.api.excluirLista(filialId, listaId).pipe(
          mapResponse({
            next: () => ListaActions.excluirListaSuccess({ listaId }),
            error: (error: Failure) => ListaActions.excluirListaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** A list that is still there comes back. */
  readonly excluirListaFailure$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaActions.excluirListaFailure),
      map(() => ListaActions.loadListas()),
    ),
  );

  readonly excluirListaSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ListaActions.excluirListaSuccess),
        tap(({ listaId }) => {
          this.messageService.openSuccessMessage('Lista excluida com sucesso', 1.5);
          this.sairDaLista(listaId);
        }),
      ),
    { dispatch: false },
  );

  /** The page of a list that is no more makes room for the lists, if it is still open. */
  private sairDaLista(listaId: number) {
    const [, listas, id] = DETALHES.exec(this.router.url) ?? [];
    if (Number(id) === listaId) this.stepBack.backTo(listas);
  }
}
