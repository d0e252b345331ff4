/*
 * Carries out a change of centre and deals with what stands in its way. `migrarCd$` asks the back
 * end to move the cart and reports success or failure; a failure reaches `explainRefusal`, which
 * may send the customer to the cart's centre, and `setCdDoCarrinho$` then loads that one. An
 * autonomous store is checked first, and joins the same way through the facade if the customer
 * agrees.
 */
import { inject, Service } from '@angular/core';
import { describeFailure, Failure, Refusal } from '@core/failures/failure';
import { askAgain } from '@core/failures/patience';
import { texto } from '@core/html/texto';
import type { ApiResponse, ErroDetalhado } from '@core/records/comum';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { CarrinhoService } from '@services/store/carrinho.service';
import { CentroDistribuicaoService } from '@services/store/centro-distribuicao.service';
import { answer } from '@state/base/ask';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { catchError, EMPTY, switchMap, take, tap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { CdFacade } from './cd.facade';
import { CentroDistribuicaoActions } from './centro-distribuicao.actions';

/** The way from one centre to another, which the back end may refuse because of the cart. */
@Service()
export class MigrarCdEffects {
  private readonly actions$ = inject(Actions);
  private readonly cdFacade = inject(CdFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly centroDistribuicaoService = inject(CentroDistribuicaoService);
  private readonly carrinhoService = inject(CarrinhoService);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);

  /**
   * The branch is taken once, so that a later change of it doesn't repeat the move. `askAgain` has
   * to come before `mapResponse`, which turns an error into an ordinary action and would leave
   * nothing to try again.
   */
  readonly migrarCd$ = createEffect(() =>
    this.actions$.pipe(
      answer(CentroDistribuicaoActions.migrarCd, ({ cdAtualId, novoCd }) =>
        this.filialFacade.filial$.pipe(
          take(1),
          switchMap(({ id }) =>
            this.carrinhoService.verificaAlteracaoCdCarrinho(id, cdAtualId, novoCd.id),
          ),
          // The second answer tells whether a cart has been moved of which there was no answer.
          askAgain(1),
          mapResponse({
            next: () => CentroDistribuicaoActions.migrarCdSuccess({ cd: novoCd }),
            error: (error: Failure) => CentroDistribuicaoActions.migrarCdFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * `tap` passes the failure on, so without `dispatch: false` the same action would be dispatched
   * again without end.
   */
  readonly migrarCdRefused$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CentroDistribuicaoActions.migrarCdFailure),
        tap(({ error }) => void this.explainRefusal(error)),
      ),
    { dispatch: false },
  );

  /**
   * `catchError` sits inside the `switchMap`: a failed check ends quietly, and the effect still
   * hears the next one. A newer check replaces one whose answer is outstanding.
   */
  readonly validarCdAutonomo$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CentroDistribuicaoActions.validarCentroDistribuicaoAutonomo),
        concatLatestFrom(() => this.cdFacade.filialECdSelecionado$),
        switchMap(([{ cdId }, [filial, cdAtual]]) =>
          this.centroDistribuicaoService.validarCentroDistribuicaoAutonomo(filial.id, cdId).pipe(
            tap(async ({ compra_processo, cd }) => {
              // The customer is asked only while a purchase is being finalised; a no leaves the
              // centre as it is.
              if (compra_processo && !(await this.mayCancelPurchase())) return;
              await this.cdFacade.migrarCentroDistribuicao(cdAtual.id, cd);
            }),
            catchError(() => EMPTY),
          ),
        ),
      ),
    { dispatch: false },
  );

  /**
   * Its success selects the centre without confirming it, unlike that of a move. Its failure
   * leaves the current one in use.
   */
  readonly setCdDoCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinho),
      switchMap(({ cdId }) =>
        this.centroDistribuicaoService.getCentroDistribuicaoById(cdId).pipe(
          mapResponse({
            next: ({ data }) =>
              CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess({ cd: data }),
            error: (error: Failure) =>
              CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** A cart at a third centre keeps the customer there; other refusals are told in passing. */
  private async explainRefusal(failure: Failure) {
    const message = describeFailure(failure);
    const carrinho = getErro(failure)?.['carrinho'] as
      { centro_distribuicao_id: number } | undefined;
    // Without a cart in the record there is nowhere to lead the customer, so a message will do.
    if (!carrinho) return this.messageService.openErrorMessage(message, 2);
    await this.dialogService.perguntar(
      {
        title: 'Atenção',
        subTitle: texto`${message}`,
        buttonConfirmText: 'Ok, entendi',
      },
      { esperarSair: true },
    );
    // Runs once the dialog is answered, whatever the answer. With the customer at 1, the wish for
    // 2 and the cart at 8, this asks for 8.
    this.cdFacade.setCentroDistribuicaoDoCarrinho(carrinho.centro_distribuicao_id);
  }

  private async mayCancelPurchase() {
    const answer = await this.dialogService.perguntar({
      title: 'Compra não finalizada',
      subTitle:
        'Sua compra está em processo de finalização. Deseja cancelar a compra e prosseguir?',
      buttonConfirmText: 'Sim',
      buttonCancelText: 'Não',
    });
    // Anything but an explicit yes keeps the purchase.
    return answer === 'sim';
  }
}

/** The back end's own record of a failure, which may say more than a text. */
function getErro(failure: Failure): ErroDetalhado | undefined {
  // A `Refusal` has the record on itself, other failures have it in their response body. The empty
  // object covers failures without a body.
  const { error } = (failure instanceof Refusal ? failure : (failure.error ?? {})) as Pick<
    ApiResponse,
    'error'
  >;
  // A plain text can't name a cart, so it counts as no record.
  return typeof error === 'object' ? error : undefined;
}
