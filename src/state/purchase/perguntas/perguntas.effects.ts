import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { PerguntaResposta } from '@core/records/entrega';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { PerguntasApiService } from '@services/store/perguntas-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import { filter, first, mergeMap, switchMap, tap } from 'rxjs';
import { PerguntasActions } from './perguntas.actions';
import { PerguntasSelectors } from './perguntas.selectors';

const { salvarRespostasSuccess, salvarRespostasFailure } = PerguntasActions;
const { salvarRespostasResumoSuccess, salvarRespostasResumoFailure } = PerguntasActions;

@Service()
export class PerguntasEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly api = inject(PerguntasApiService);
  private readonly cdFacade = inject(CdFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly messageService = inject(MessageService);

  readonly getPerguntas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(PerguntasActions.getPerguntas),
      withLatestWhenReady(this.cdFacade.filialECdSelecionado$),
      switchMap(([, [filial, cd]]) =>
        this.api.getPerguntas(filial.id, cd.id).pipe(
          mapResponse({
            next: ({ data }) => PerguntasActions.getPerguntasSuccess({ perguntas: data }),
            error: (error: Failure) => PerguntasActions.getPerguntasFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly salvarRespostas$ = createEffect(() =>
    this.actions$.pipe(
      ofType(PerguntasActions.salvarRespostas),
      concatLatestFrom(() => this.store.select(PerguntasSelectors.getRespostas)),
      filter(([, respostas]) => respostas.length > 0),
      mergeMap(([{ compraId }, respostas]) =>
        this.salvar(respostas, compraId).pipe(
          mapResponse({
            next: ({ data }) => salvarRespostasSuccess({ success: data }),
            error: (error: Failure) => salvarRespostasFailure({ error }),
          }),
        ),
      ),
    ),
  );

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

  readonly responderPerguntas$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(PerguntasActions.responderPerguntas, salvarRespostasResumoSuccess),
        tap(() => this.messageService.openSuccessMessage('Respostas salvas', 1.5)),
      ),
    { dispatch: false },
  );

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
