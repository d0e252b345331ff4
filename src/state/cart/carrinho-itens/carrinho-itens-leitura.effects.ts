/*
 * Keeps the cart lines in step with the server. A read waits for the selected centre, the image
 * bucket and a header with a quantity above 0, then asks for the lines; an empty cart gets its
 * empty list without a request. Confirmed changes begin a running read anew and are told to other
 * tabs, which in turn mark their cart as outdated and read it. After failures the cart is read
 * again at growing intervals for as long as it is uncertain.
 */
import { inject, Service } from '@angular/core';
import { backInView, SHORT_ABSENCE } from '@core/dom/back-in-view';
import { type Failure, semResposta } from '@core/failures/failure';
import { RETRY_PAUSE } from '@core/failures/patience';
import { tellOtherTabs, toldByOtherTab } from '@core/storage/other-tabs';
import { Storage } from '@core/storage/storage';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import {
  combineLatest,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  of,
  scan,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import { CarrinhoActions } from '../carrinho/carrinho.actions';
import { CarrinhoFacade } from '../carrinho/carrinho.facade';
import { ENTRADAS, LeituraCarrinho } from '../carrinho/carrinho.reducer';
import { CarrinhoSelectors } from '../carrinho/carrinho.selectors';
import { CarrinhoItensActions } from './carrinho-itens.actions';
import { CarrinhoItensSelectors as selectors } from './carrinho-itens.selectors';
import { comImagens } from './linhas';

/**
 * Names the news between tabs. Telling and listening have to use the same name, or the other tabs
 * would never hear of a change.
 */
const MUDANCA = 'carrinho-mudou';

/** Reads the lines of the cart. */
@Service()
export class CarrinhoItensLeituraEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly storage = inject(Storage);
  private readonly carrinhoService = inject(CarrinhoService);
  private readonly cdFacade = inject(CdFacade);
  /**
   * The header has to come first: getItens$ makes no request until this tells of a quantity above
   * 0.
   */
  private readonly carrinho$ = inject(CarrinhoFacade).carrinho$;
  private readonly bucketProduto$ = inject(BucketsFacade).bucketProduto$;
  private readonly bucketsService = inject(BucketsService);
  /**
   * Looked at by conferir$ after its pause, not before: if the cart has become certain meanwhile,
   * it isn't read again. The pause is the number of failures in a row times RETRY_PAUSE, so the
   * third failure waits three times as long as the first, and a success sets the count back to 0.
   */
  private readonly incerto = this.store.selectSignal(selectors.isIncerto);
  /**
   * While the carts are being settled, getItens$ and mudouFora$ drop what reaches them. It isn't
   * kept for later, so a read has to be asked for again afterwards.
   */
  private readonly leitura = this.store.selectSignal(CarrinhoSelectors.getLeitura);

  /**
   * Serves two ends: it makes a running read begin again, and it lets other tabs know. A new kind
   * of change that is missing here would leave both with old lines.
   */
  private readonly mudou$ = this.actions$.pipe(
    ofType(
      CarrinhoItensActions.setItemCarrinhoSuccess,
      CarrinhoItensActions.removeItemCarrinhoSuccess,
      CarrinhoItensActions.setListaItensCarrinhoSuccess,
      CarrinhoItensActions.incluiConjuntoSuccess,
    ),
  );
  /**
   * An action that carries a cart passes only with a quantity of 0; a reset carries none and
   * passes as it is.
   */
  private readonly ficouVazio$ = this.actions$.pipe(
    ofType(CarrinhoActions.getCarrinhoSuccess, CarrinhoActions.resetCarrinho),
    filter((action) => !('carrinho' in action) || action.carrinho.quantidade === 0),
  );
  /** From here on an answer would tell of another cart. */
  private readonly outroCarrinho$ = this.actions$.pipe(
    ofType(CarrinhoActions.removeCarrinho, ClienteActions.logoutSuccess, ...ENTRADAS),
  );
  /** Header and lines are read again: the lines alone would leave an old number at the tab bar. */
  private readonly semCabecalho$ = this.actions$.pipe(
    ofType(CarrinhoActions.getCarrinhoFailure),
    filter(({ error }) => semResposta(error)),
  );

  /** Begins again when a change is confirmed meanwhile: the answer might be older than it. */
  readonly getItens$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        CarrinhoItensActions.getItensCarrinho,
        CarrinhoActions.getAllCarrinho,
        CarrinhoActions.removeCarrinhoSuccess,
      ),
      filter(() => this.leitura() !== LeituraCarrinho.CONCILIANDO),
      switchMap(() =>
        combineLatest([
          this.cdFacade.filialECdSelecionado$,
          this.bucketProduto$,
          this.carrinho$.pipe(filter(({ quantidade }) => quantidade > 0)),
        ]).pipe(
          take(1),
          switchMap(([[filial, cd], bucket]) =>
            this.mudou$.pipe(
              startWith(null),
              switchMap(() => this.carrinhoService.getItensCarrinho(filial.id, cd.id)),
              take(1),
              mapResponse({
                // Gets the first answer that no confirmed change has overtaken. If a change is
                // confirmed while the request runs, the inner switchMap drops that request and
                // makes a new one, and take(1) ends the read at the first answer that arrives.
                next: ({ data }) =>
                  CarrinhoItensActions.getItensCarrinhoSuccess({
                    itens: comImagens(data, this.bucketsService, bucket),
                  }),
                // The failure becomes an action inside the inner stream, so the effect lives on
                // for later reads. It also raises the count by which conferir$ measures its pause.
                error: (error: Failure) => CarrinhoItensActions.getItensCarrinhoFailure({ error }),
              }),
            ),
          ),
          takeUntil(merge(this.ficouVazio$, this.outroCarrinho$, this.semCabecalho$)),
        ),
      ),
    ),
  );

  /** What had no answer may have changed it all the same. */
  readonly avisarAbas$ = createEffect(
    () =>
      merge(
        this.mudou$,
        this.actions$.pipe(
          ofType(
            CarrinhoItensActions.setItemCarrinhoFailure,
            CarrinhoItensActions.removeItemCarrinhoFailure,
            CarrinhoItensActions.setListaItensCarrinhoFailure,
            CarrinhoActions.removeCarrinhoFailure,
          ),
          filter(({ error }) => semResposta(error)),
        ),
        this.actions$.pipe(
          ofType(
            CarrinhoActions.removeCarrinhoSuccess,
            CarrinhoActions.manterCarrinhoAnonimoSuccess,
            CarrinhoActions.manterCarrinhoClienteSuccess,
            CompraEmProcessoActions.finalizarCompraSuccess,
            CompraEmProcessoActions.pagamentoDigitalEfetuado,
          ),
        ),
      ).pipe(tap(() => tellOtherTabs(this.storage, MUDANCA))),
    { dispatch: false },
  );

  /** A tab out of view reads it when the customer returns. */
  readonly mudouFora$ = createEffect(() =>
    merge(
      backInView(SHORT_ABSENCE),
      toldByOtherTab(MUDANCA).pipe(
        switchMap(() => (document.hidden ? backInView(0).pipe(take(1)) : of(null))),
      ),
    ).pipe(
      filter(() => this.leitura() !== LeituraCarrinho.CONCILIANDO),
      mergeMap(() => [
        CarrinhoItensActions.desatualizaCarrinho(),
        CarrinhoActions.getAllCarrinho(),
      ]),
    ),
  );

  /**
   * For an empty cart getItens$ would wait for a quantity that doesn't come, so the empty list is
   * set from here. The same signal ends a read that is still running, whose answer could otherwise
   * bring old lines back.
   */
  readonly esvaziar$ = createEffect(() =>
    this.ficouVazio$.pipe(map(() => CarrinhoItensActions.getItensCarrinhoSuccess({ itens: [] }))),
  );

  /** Without an answer nobody knows what the back end has: the cart is read until it can be had. */
  readonly conferir$ = createEffect(() =>
    merge(
      this.actions$.pipe(
        ofType(
          CarrinhoItensActions.setItemCarrinhoFailure,
          CarrinhoItensActions.removeItemCarrinhoFailure,
        ),
      ),
      this.actions$.pipe(
        ofType(
          CarrinhoItensActions.getItensCarrinhoFailure,
          CarrinhoItensActions.getItensCarrinhoSuccess,
        ),
        // A back end in trouble is asked less and less often.
        scan((falhas, resultado) => ('error' in resultado ? falhas + 1 : 0), 0),
        switchMap((falhas) => (falhas ? timer(falhas * RETRY_PAUSE) : EMPTY)),
      ),
    ).pipe(
      // A cart that is being deleted would be found once more.
      withLatestWhenReady(this.store.select(selectors.isOcupado).pipe(filter((is) => !is))),
      filter(() => this.incerto()),
      map(() => CarrinhoActions.getAllCarrinho()),
    ),
  );
}
