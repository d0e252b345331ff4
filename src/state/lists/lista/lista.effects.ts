/*
 * Carries out what the list actions ask for and dispatches the outcome. Reads go through loadFor
 * with the selected centro. Changes go through answer and mudar, which pairs the request with a
 * way to look up its result in the customer's own lists. Some failed changes lead back to
 * loadListas, so that the store matches the server again. A deleted or unknown list also closes
 * its details page if that is open.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { describeFailure, type Failure, isDesconhecido, semResposta } from '@core/failures/failure';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Lista } from '@core/records/lista';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { ListaApiService } from '@services/store/lista-api.service';
import { answer } from '@state/base/ask';
import { loadFor } from '@state/base/load-for';
import { LostAnswers } from '@state/base/lost-answers';
import { Centro, centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { MessageService } from '@ui/message/message.service';
import { filter, forkJoin, map, Observable, switchMap, take, tap } from 'rxjs';
import { ListaActions } from './lista.actions';
import { ListaSelectors } from './lista.selectors';

/** Where a list's own pages begin: "/minhas-listas/detalhes/7", in the account's frame or not. */
const DETALHES = /^(.*\/minhas-listas)\/detalhes\/(\d+)/;

@Service()
export class ListaEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ListaApiService);
  private readonly lostAnswers = inject(LostAnswers);
  private readonly listas = inject(Store).selectSignal(ListaSelectors.getListasArray);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly messageService = inject(MessageService);
  private readonly centro$ = centroSelecionado();
  private readonly saidaDoCliente$ = saidaDoCliente();

  /**
   * forkJoin emits once both calls have completed, so the reducer replaces the whole collection in
   * one step. If either call fails, neither half is stored.
   */
  readonly getListas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ListaActions.loadListas),
      loadFor(
        this.centro$,
        (centro) =>
          forkJoin([
            this.api.getMinhasListas(...centro),
            this.api.getListasCompartilhadas(...centro),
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
        this.centro$,
        (centro, { listaId }) =>
          this.api.getMinhaLista(...centro, listaId).pipe(
            mapResponse({
              next: ({ data }) => ListaActions.getListaSuccess({ lista: data }),
              // The listaId goes with the error because the reducer marks that list as failed and
              // getListaFailure$ compares it with the open page.
              error: (error: Failure) => ListaActions.getListaFailure({ listaId, error }),
            }),
          ),
        this.saidaDoCliente$,
      ),
    ),
  );

  readonly criarLista$ = createEffect(() =>
    this.actions$.pipe(
      answer(ListaActions.criarLista, ({ novaLista }) => {
        // Must be read before the request goes out, since these ids tell the new list from older
        // ones of the same name. With lists 3 and 5 known, both called "Feira", a "Feira" with id
        // 9 is taken as the one created.
        const conhecidas = this.listas().map(({ lista_id }) => lista_id);
        return this.mudar(
          `criar ${novaLista.nome}`,
          (centro) => this.api.criarLista(...centro, novaLista).pipe(map(({ data }) => data)),
          (listas) =>
            listas.find(
              ({ lista_id, nome }) => nome === novaLista.nome && !conhecidas.includes(lista_id),
            ),
        ).pipe(
          mapResponse({
            next: (lista) => ListaActions.criarListaSuccess({ lista }),
            error: (error: Failure) => ListaActions.criarListaFailure({ error }),
          }),
        );
      }),
    ),
  );

  /**
   * An edit keeps the id, so it counts as made when the list of that id bears the wanted name. The
   * name is part of the desejo too: renaming list 7 to "Feira" and then to "Festa" gives two
   * different strings.
   */
  readonly editarLista$ = createEffect(() =>
    this.actions$.pipe(
      answer(ListaActions.editarLista, ({ lista }) =>
        this.mudar(
          `editar ${lista.lista_id} ${lista.nome}`,
          (centro) => this.api.editarLista(...centro, lista).pipe(map(({ data }) => data)),
          (listas) =>
            listas.find(({ lista_id, nome }) => lista_id === lista.lista_id && nome === lista.nome),
        ).pipe(
          mapResponse({
            // This lista is the one mudar emits; it shadows the one sent with the action.
            next: (lista) => ListaActions.editarListaSuccess({ lista }),
            error: (error: Failure) => ListaActions.editarListaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Here absence is the proof. For listaId 2, the lists 1 and 3 give true, and so does an empty
   * array; the lists 1 and 2 give false, which becomes undefined, the sign that the change was not
   * made.
   */
  readonly excluirLista$ = createEffect(() =>
    this.actions$.pipe(
      answer(ListaActions.excluirLista, ({ listaId }) =>
        this.mudar(
          `excluir ${listaId}`,
          ([filialId]) => this.api.excluirLista(filialId, listaId).pipe(map(() => true)),
          (listas) => listas.every(({ lista_id }) => lista_id !== listaId) || undefined,
        ).pipe(
          mapResponse({
            next: () => ListaActions.excluirListaSuccess({ listaId }),
            // The reducer took the list out as soon as excluirLista was dispatched, so
            // relerListas$ reads the lists again after this failure, whatever the error.
            error: (error: Failure) => ListaActions.excluirListaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** A list that is still there comes back; what has had no answer may have been done. */
  readonly relerListas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        ListaActions.criarListaFailure,
        ListaActions.editarListaFailure,
        ListaActions.excluirListaFailure,
      ),
      filter(
        ({ type, error }) => type === ListaActions.excluirListaFailure.type || semResposta(error),
      ),
      map(() => ListaActions.loadListas()),
    ),
  );

  /**
   * dispatch must be false: tap passes the same action on, and dispatching it again would start
   * this effect over without end.
   */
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

  /** The list has been deleted, or was never the customer's. */
  readonly getListaFailure$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ListaActions.getListaFailure),
        filter(({ error }) => isDesconhecido(error)),
        tap(({ listaId, error }) => {
          // sairDaLista both leaves the page and tells whether it was open, so the message is
          // shown only to someone who was looking at that list.
          if (this.sairDaLista(listaId)) {
            this.messageService.openErrorMessage(describeFailure(error), 2);
          }
        }),
      ),
    { dispatch: false },
  );

  /** `feita` finds in the customer's own lists what the change has left behind, if it was made. */
  private mudar<T>(
    desejo: string,
    mudanca: (centro: Centro) => Observable<T>,
    feita: (listas: Lista[]) => T | undefined,
  ): Observable<T> {
    // take(1) fixes one centro for the request and for the lookup after it. Without it, a later
    // change of centro would make switchMap drop the running change and send it again for the new
    // one.
    return this.centro$.pipe(
      take(1),
      switchMap((centro) =>
        this.lostAnswers.settle(desejo, mudanca(centro), () =>
          this.api.getMinhasListas(...centro).pipe(map(({ data }) => feita(data))),
        ),
      ),
    );
  }

  /** The page of a list that is no more makes room for the lists, if it is still open. */
  private sairDaLista(listaId: number): boolean {
    // "/minhas-listas/detalhes/7" gives "/minhas-listas" and "7"; the skipped first element is the
    // whole match. For other addresses exec gives null, id stays undefined, and Number turns it
    // into NaN, which equals no listaId, so nothing is left.
    const [, listas, id] = DETALHES.exec(this.router.url) ?? [];
    const isAberta = Number(id) === listaId;
    if (isAberta) this.stepBack.backTo(listas);
    return isAberta;
  }
}
