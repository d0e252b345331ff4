/*
 * Talks to the branch about the questions: reads them, sends the answers and shows the customer
 * that they were saved. A read joins the questions of the chosen branch and centre with the
 * answers that a purchase already has. Sending takes the answers from the store and not from the
 * command, so they must have been reduced first. Both ways of sending go through salvar, and their
 * outcome comes back as a success or failure action.
 */
import { inject, Service } from '@angular/core';
import { type Failure, isDesconhecido } from '@core/failures/failure';
import { askAgain } from '@core/failures/patience';
import type { Pergunta, PerguntaResposta } from '@core/records/entrega';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { aloud, quietly } from '@services/clients/http-error.interceptor';
import { CompraApiService } from '@services/store/compra-api.service';
import { PerguntasApiService } from '@services/store/perguntas-api.service';
import { answer, latestAlone } from '@state/base/ask';
import { logoutSuccess } from '@state/base/logout';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import {
  catchError,
  filter,
  first,
  forkJoin,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { PerguntasActions } from './perguntas.actions';
import { PerguntasSelectors } from './perguntas.selectors';

const { salvarRespostasSuccess, salvarRespostasFailure } = PerguntasActions;
const { salvarRespostasResumoSuccess, salvarRespostasResumoFailure } = PerguntasActions;

@Service()
export class PerguntasEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly api = inject(PerguntasApiService);
  private readonly compraApi = inject(CompraApiService);
  private readonly cdFacade = inject(CdFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly messageService = inject(MessageService);

  /**
   * The branch and centre are taken once per command, so a later change of either needs a new
   * getPerguntas. forkJoin waits for both reads; without a compraId the second is an empty list at
   * once.
   */
  readonly getPerguntas$ = createEffect(() =>
    this.actions$.pipe(
      answer(
        PerguntasActions.getPerguntas,
        latestAlone(({ compraId }) =>
          this.cdFacade.filialECdSelecionado$.pipe(
            first(),
            switchMap(([filial, cd]) =>
              forkJoin([
                this.api.getPerguntas(filial.id, cd.id),
                compraId ? this.getRespondidas(filial.id, compraId) : of({ data: [] }),
              ]),
            ),
            mapResponse({
              next: ([{ data: perguntas }, { data: respondidas }]) =>
                PerguntasActions.getPerguntasSuccess({
                  perguntas: comRespostas(perguntas, respondidas, compraId),
                }),
              // Caught inside the inner stream: a failed read becomes an action, and the effect
              // still hears the next command.
              error: (error: Failure) => PerguntasActions.getPerguntasFailure({ error }),
            }),
          ),
        ),
      ),
    ),
  );

  /**
   * An answer carries the id of the purchase that has got it. Once 71 has it, another command for
   * 71 sends nothing, while one for 72 sends it again. mergeMap lets saves for two purchases run
   * side by side, and a logout ends those still under way.
   */
  readonly salvarRespostas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(PerguntasActions.salvarRespostas),
      concatLatestFrom(() => this.store.select(PerguntasSelectors.getRespostas)),
      map(([{ compraId }, respostas]) => ({
        compraId,
        respostas: respostas.filter(({ compra_id }) => compra_id !== compraId),
      })),
      filter(({ respostas }) => respostas.length > 0),
      mergeMap(({ compraId, respostas }) =>
        this.salvar(respostas, compraId).pipe(
          quietly,
          // Nobody can give them again once the order is sent.
          askAgain(10),
          aloud,
          mapResponse({
            // Hands back the very objects read from the store, not the copies that salvar sends:
            // the reducer finds by identity which answers are still the ones that were sent.
            next: () => salvarRespostasSuccess({ compraId, respostas }),
            error: (error: Failure) => salvarRespostasFailure({ error }),
          }),
          takeUntil(this.actions$.pipe(ofType(logoutSuccess))),
        ),
      ),
    ),
  );

  /**
   * Reducers run before effects, so the answers of this command are already in the store when they
   * are selected. If there are none, nothing is sent and no outcome follows.
   */
  readonly salvarPerguntasResumo$ = createEffect(() =>
    this.actions$.pipe(
      ofType(PerguntasActions.responderPerguntasResumo),
      concatLatestFrom(() => this.store.select(PerguntasSelectors.getRespostasResumo)),
      filter(([, respostas]) => respostas.length > 0),
      mergeMap(([{ idCompra }, respostas]) =>
        this.salvar(respostas, idCompra).pipe(
          mapResponse({
            next: ({ data }) => salvarRespostasResumoSuccess({ success: data }),
            error: (error: Failure) => salvarRespostasResumoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Without dispatch: false the action would go round again, since tap passes it on unchanged, and
   * the message would repeat without end.
   */
  readonly responderPerguntas$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(PerguntasActions.responderPerguntas, salvarRespostasResumoSuccess),
        tap(() => this.messageService.openSuccessMessage('Respostas salvas', 1.5)),
      ),
    { dispatch: false },
  );

  /** None with a purchase that another device has ended: the customer hears of that from the order. */
  private getRespondidas(filialId: number, compraId: number) {
    return this.compraApi.getPerguntasCompraComResposta(filialId, compraId).pipe(
      catchError((failure: Failure) => {
        // Other failures are thrown on, which makes the forkJoin fail and the whole read end in
        // getPerguntasFailure.
        if (!isDesconhecido(failure)) throw failure;
        return of({ data: [] });
      }),
    );
  }

  /**
   * Writes the purchase's id on copies, as the objects in the store must stay as they are until
   * the branch has accepted them.
   */
  private salvar(respostas: PerguntaResposta[], compra_id: number | string) {
    return this.filialFacade.filial$.pipe(
      first(),
      switchMap(({ id }) =>
        this.api.salvarRespostas(
          id,
          respostas.map((resposta) => ({ ...resposta, compra_id })),
        ),
      ),
    );
  }
}

const comRespostas = (perguntas: Pergunta[], respondidas: Pergunta[], compra_id?: number) =>
  perguntas.map((pergunta): Pergunta => {
    const respondida = respondidas.find(({ id }) => id === pergunta.id);
    const resposta = respondida?.cliente_pergunta_resposta;
    // The id marks the answer as known to this purchase: one read with compraId 70 is left out
    // when salvarRespostas runs for 70.
    return resposta
      ? { ...pergunta, cliente_pergunta_resposta: { ...resposta, compra_id } }
      : pergunta;
  });
