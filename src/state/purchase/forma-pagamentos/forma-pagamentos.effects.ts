/*
 * Loads the methods a purchase can be paid with and finds out which of them a typed card belongs
 * to. Once asked for, the methods are read again when the branch, distribution centre, delivery
 * type or bucket changes, and their logos are completed before the reducer gets them. The card
 * lookup compares the service's answer with the methods already in the store, so it relies on them
 * being loaded. Another effect clears the card holder when the chosen method changes. Errors
 * become actions inside the inner streams, which keeps the effects alive for the next request.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type {
  BandeiraCartao,
  FormaPagamento,
  FormasPagamentoResposta,
} from '@core/records/pagamento';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { FormaPagamentosApiService } from '@services/store/forma-pagamentos-api.service';
import { CartoesWsService } from '@services/ws/cartoes-ws.service';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import {
  combineLatest,
  distinctUntilChanged,
  EMPTY,
  finalize,
  map,
  skip,
  skipWhile,
  switchMap,
  take,
  takeWhile,
  timeout,
} from 'rxjs';
import { FormaPagamentosActions } from './forma-pagamentos.actions';
import { FormaPagamentosSelectors } from './forma-pagamentos.selectors';

const { buscarBandeiraCartao, buscarBandeiraCartaoSuccess, buscarBandeiraCartaoFailure } =
  FormaPagamentosActions;

/** So long the customer waits for the brand of a card. */
const PACIENCIA = 5000;

/**
 * Compared with the service's message letter by letter: this text is the only sign that tells a
 * refused brand from any other failed lookup.
 */
const BANDEIRA_RECUSADA = 'Bandeira não aceita para esta loja. Favor informar outro cartão!';

@Service()
export class FormaPagamentosEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly api = inject(FormaPagamentosApiService);
  private readonly cartoesWs = inject(CartoesWsService);
  private readonly cdFacade = inject(CdFacade);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly bucketS3$ = inject(BucketsFacade).bucketS3$;
  private readonly bucketsService = inject(BucketsService);
  private readonly compraEmProcesso$ = inject(CompraEmProcessoProviderFacade).compraEmProcesso$;
  private readonly tipoEntregaId$ = inject(TipoEntregaFacade).tipoEntregaIdSelecionado$;

  /** What the methods depend on, as long as the purchase lasts. */
  private readonly compra$ = combineLatest([this.compraEmProcesso$, this.tipoEntregaId$]).pipe(
    map(
      ([compra, tipoId]) =>
        compra && {
          filialId: compra.filial_id,
          cdId: compra.centro_distribuicao_id,
          tipoId: tipoId ?? compra.tipo_entrega.id,
        },
    ),
    skipWhile((compra) => !compra),
    takeWhile((compra) => !!compra),
    distinctUntilChanged((a, b) => JSON.stringify(a) === JSON.stringify(b)),
  );

  /**
   * Each request subscribes to the purchase anew, so asking again reads the methods again even
   * when nothing about the purchase has changed. The outer switchMap drops the earlier watch;
   * without it every request would leave one more running.
   */
  readonly getFormaPagamentos$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FormaPagamentosActions.getFormaPagamentos),
      switchMap(() => combineLatest([this.compra$, this.bucketS3$])),
      switchMap(([{ filialId, cdId, tipoId }, bucket]) => {
        // Set here and not further up, because switchMap first drops the earlier request, whose
        // finalize hides the loading; this line then shows it again for the new one.
        this.loadingFacade.setLoading('Carregando formas de pagamento');
        return this.api.getFormaPagamentos(filialId, cdId, tipoId).pipe(
          mapResponse({
            // The bucket is worked in before the answer is stored, so selectors and reducer find
            // the logos complete.
            next: ({ data }) =>
              FormaPagamentosActions.getFormaPagamentosSuccess({
                resposta: this.comLogos(data, bucket),
              }),
            error: (error: Failure) => FormaPagamentosActions.getFormaPagamentosFailure({ error }),
          }),
          finalize(() => this.loadingFacade.disableLoading()),
        );
      }),
    ),
  );

  /** A card belongs to the method it was given for. */
  readonly resetPortador$ = createEffect(() =>
    this.store.select(FormaPagamentosSelectors.getFormaPagamentoSelecionada).pipe(
      map((forma) => forma?.id),
      distinctUntilChanged(),
      skip(1),
      map(() => CompraEmProcessoActions.setPortador({})),
    ),
  );

  /** Only the latest number counts. */
  readonly buscarBandeiraCartao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(buscarBandeiraCartao, FormaPagamentosActions.cancelarRequestBuscarBandeiraCartao),
      distinctUntilChanged(
        (antes, agora) =>
          'cardNumber' in antes &&
          'cardNumber' in agora &&
          antes.cardNumber === agora.cardNumber &&
          !agora.makeRequestAgain,
      ),
      switchMap((pedido) => {
        // A cancellation carries no number. Switching to EMPTY drops the lookup on its way and
        // emits nothing. It also stands between two equal numbers for distinctUntilChanged: typing
        // the same number twice asks once, but with a cancellation in between it asks twice.
        if (!('cardNumber' in pedido)) return EMPTY;
        // Only the present distribution centre counts; without take(1) each later change of it
        // would ask about the card again. The wait for it is part of the time limit, since the
        // timeout stands below both steps.
        return this.cdFacade.cd$.pipe(
          take(1),
          switchMap(({ id }) =>
            this.cartoesWs.buscarBandeiraCartao(id, pedido.cardNumber, pedido.tipoCartao),
          ),
          timeout(PACIENCIA),
          concatLatestFrom(() => this.store.select(FormaPagamentosSelectors.getPagamentos)),
          // The customer knows the brand of the card, if nobody else does.
          mapResponse({
            // Only online methods of the kind asked for can match. They are read from the store
            // when the answer arrives, not when the number was typed.
            next: ([resposta, { online }]) => bandeiraLida(resposta, online[pedido.tipoCartao]),
            // Covers a timeout as well as a failed call. Without a message it can't count as a
            // refused brand, so it ends with no method and the choice left to the customer.
            error: () => bandeiraLida({ success: false }),
          }),
        );
      }),
    ),
  );

  /**
   * Logos are needed in three places of the answer: the plain list and both groups. All are
   * copied, so the answer itself stays unchanged.
   */
  private comLogos(resposta: FormasPagamentoResposta, bucket?: string): FormasPagamentoResposta {
    const comLogo = (forma: FormasPagamentoResposta['formas_pagamento'][number]) =>
      this.bucketsService.addBucketFormaPagamento(forma, bucket);
    // Passes on `ativo` and `tipos` alone; any further field of a group has to be added here to
    // reach the store.
    const grupo = ({ ativo, tipos }: FormasPagamentoResposta['pagamentos_online']) => ({
      ativo,
      tipos: tipos.map((tipo) => ({ ...tipo, disponiveis: tipo.disponiveis.map(comLogo) })),
    });
    return {
      ...resposta,
      formas_pagamento: resposta.formas_pagamento.map(comLogo),
      pagamentos_online: grupo(resposta.pagamentos_online),
      pagamentos_na_entrega: grupo(resposta.pagamentos_na_entrega),
    };
  }
}

/** A method that this purchase isn't offered is as good as none. */
const bandeiraLida = (
  { success, message, data }: BandeiraCartao,
  oferecidas: readonly FormaPagamento[] = [],
) => {
  // Has to come first: below this line every answer, failed or not, is reported as a success
  // action.
  if (!success && message === BANDEIRA_RECUSADA) return buscarBandeiraCartaoFailure();
  // With methods 10 and 12 on offer, an answer naming 10 gives that method; one naming 30, or
  // none, gives null.
  const formaPagamento = oferecidas.find(({ id }) => id === data?.formaPagamento?.id) ?? null;
  // Without a method the customer has to choose, whatever the service says. With one, the service
  // can still allow the choice.
  return buscarBandeiraCartaoSuccess({
    formaPagamento,
    permiteSelecaoManual: !formaPagamento || !!data?.permite_selecao_manual,
  });
};
