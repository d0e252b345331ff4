/*
 * Turns the answers to cart changes into what the customer and the rest of the state get to know:
 * messages, analytics, a fresh header and further actions. A changed or removed line has the
 * header read again, while the answer to a list already brings it. Refusals part ways: a cart at
 * another centre is passed on as such, others are explained in a message or dialog. Changes that
 * were held back are sent again once the cart in the way has been removed.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { announce } from '@core/dom/announce';
import { describeFailure, semResposta } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { PRODUTO_INDISPONIVEL } from '@state/catalogue/produto/indisponivel.service';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { filter, map, merge, mergeMap, switchMap, tap } from 'rxjs';
import { CarrinhoActions } from '../carrinho/carrinho.actions';
import { CarrinhoFacade } from '../carrinho/carrinho.facade';
import { CarrinhoSelectors } from '../carrinho/carrinho.selectors';
import { getCarrinhoEmOutroCd } from '../carrinho/recusa';
import { CarrinhoItensActions } from './carrinho-itens.actions';
import { CarrinhoItensSelectors } from './carrinho-itens.selectors';

const { setItemCarrinho, setItemCarrinhoSuccess, setItemCarrinhoFailure } = CarrinhoItensActions;
const { setListaItensCarrinho, setListaItensCarrinhoSuccess } = CarrinhoItensActions;
const { incluiConjuntoSuccess, removeItemCarrinhoSuccess } = CarrinhoItensActions;

/** What follows from the answers to the changes of the cart. */
@Service()
export class CarrinhoItensRespostasEffects {
  private readonly actions$ = inject(Actions);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly analyticsFacade = inject(AnalyticsFacade);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);

  /**
   * Only refusals the server has answered with. explicarRecusa$ and listaFalhou$ share it, so a
   * list without an answer leads to neither an error message nor a failed header here.
   */
  private readonly listaRecusada$ = this.actions$.pipe(
    ofType(CarrinhoItensActions.setListaItensCarrinhoFailure),
    filter(({ error }) => !semResposta(error)),
  );

  readonly lerCabecalho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setItemCarrinhoSuccess, removeItemCarrinhoSuccess),
      map(() => CarrinhoActions.getCarrinho({ enviaGa4: false })),
    ),
  );

  /**
   * The answer to a list contains the header, so it is stored as it is and saves the request that
   * lerCabecalho$ makes.
   */
  readonly guardarCabecalho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setListaItensCarrinhoSuccess),
      map(({ carrinho }) => CarrinhoActions.setCarrinho({ carrinho })),
    ),
  );

  /** Whoever has opened the cart since the last press sees there what has come of it. */
  readonly avisar$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(setItemCarrinho, setListaItensCarrinho),
        map(() => this.isCarrinho()),
        switchMap((foiNoCarrinho) =>
          this.actions$.pipe(
            ofType(setItemCarrinhoSuccess, setListaItensCarrinhoSuccess),
            filter(() => foiNoCarrinho || !this.isCarrinho()),
          ),
        ),
        tap((sucesso) => {
          // A list is announced whatever it held, while a single line is announced only if the
          // change was marked as an addition. Comparing the type also tells the compiler which of
          // the two has exibirMensagemAdicionado.
          if (sucesso.type === setListaItensCarrinhoSuccess.type) {
            void this.messageService.openPageMessage('Itens adicionados ao carrinho!', 1.5);
          } else if (sucesso.exibirMensagemAdicionado) {
            void this.messageService.openPageMessage('Item adicionado ao carrinho!', 1.5);
          }
        }),
      ),
    { dispatch: false },
  );

  /** A smaller quantity counts as taken out and put in anew. */
  readonly contar$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(setItemCarrinhoSuccess),
        tap(({ itens, exibirMensagemAdicionado }) => {
          // The removal has to be counted before the addition. Going from 3 to 2 isn't marked as
          // an addition, so the lines of the answer are counted as removed and the first of them
          // as added again; going from 2 to 3 by a click counts the addition alone. An empty
          // answer adds nothing.
          if (!exibirMensagemAdicionado) this.analyticsFacade.removerDoCarrinho(itens);
          if (itens.length) this.analyticsFacade.addToCarrinho(itens[0]);
        }),
      ),
    { dispatch: false },
  );

  readonly contarLista$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(setListaItensCarrinhoSuccess, incluiConjuntoSuccess),
        tap(({ itens }) => itens.forEach((item) => this.analyticsFacade.addToCarrinho(item))),
      ),
    { dispatch: false },
  );

  readonly contarRemocao$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(removeItemCarrinhoSuccess),
        concatLatestFrom(() => this.store.select(CarrinhoSelectors.getData())),
        tap(([{ itemId }, carrinho]) => {
          // The description is looked up in the stored cart by the id of the removed line. If it
          // isn't found there, the customer hears of an 'Item' and analytics counts nothing.
          const linha = carrinho?.itens?.find(({ item_id }) => item_id === itemId);
          announce(`${linha?.descricao ?? 'Item'} saiu do carrinho`);
          if (linha) this.analyticsFacade.removerDoCarrinho([linha]);
        }),
      ),
    { dispatch: false },
  );

  /**
   * A removal can change other lines as well. If the answer brings none, or no list at all, the
   * comparison is false and no action follows.
   */
  readonly atualizarOutros$ = createEffect(() =>
    this.actions$.pipe(
      ofType(removeItemCarrinhoSuccess),
      filter(({ itens }) => itens?.length > 0),
      map(({ itens }) => CarrinhoItensActions.removeItemCarrinhoComItenAtualizados({ itens })),
    ),
  );

  /**
   * A cart at another centre is a question to the customer, not a failure. What many lines without an
   * answer have come to is told by whoever looks it up.
   */
  readonly explicarRecusa$ = createEffect(
    () =>
      merge(this.actions$.pipe(ofType(setItemCarrinhoFailure)), this.listaRecusada$).pipe(
        filter(({ error }) => !getCarrinhoEmOutroCd(error)),
        concatLatestFrom(() => this.carrinhoFacade.qtdItensCarrinho$),
        tap(([{ error }, qtdItens]) => {
          // The text itself decides: an unavailable product opens a dialog if the cart has no
          // items, and with items in it the same refusal is a plain error message.
          const message = describeFailure(error);
          if (message === 'Produto indisponível' && !qtdItens)
            void this.dialogService.perguntar(PRODUTO_INDISPONIVEL);
          else this.messageService.openErrorMessage(message, 2);
        }),
      ),
    { dispatch: false },
  );

  /** The customer's cart at another centre stands in the way. */
  readonly outroCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setItemCarrinhoFailure),
      map(({ error }) => getCarrinhoEmOutroCd(error)),
      filter((carrinho) => carrinho !== null),
      map((carrinho) => CarrinhoActions.setCarrinhoOutroCD({ carrinho })),
    ),
  );

  /**
   * Each waiting change goes out as an action of its own, in the order in which it was kept; with
   * none waiting nothing is sent. It runs after the removal has succeeded, as the old cart would
   * refuse them again.
   */
  readonly reenviarPendentes$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.removeCarrinhoSuccess),
      concatLatestFrom(() => this.store.select(CarrinhoItensSelectors.getItemPendenteCarrinho)),
      mergeMap(([, pendentes]) => pendentes.map((mudanca) => setItemCarrinho(mudanca))),
    ),
  );

  /** Told of as a header that could not be read: it may name the cart that stands in the way. */
  readonly listaFalhou$ = createEffect(() =>
    this.listaRecusada$.pipe(map(({ error }) => CarrinhoActions.getCarrinhoFailure({ error }))),
  );

  /**
   * Without a header the lines can't be had either, so their read counts as failed too. By way of
   * listaFalhou$ a refused list ends here as well.
   */
  readonly cabecalhoFalhou$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.getCarrinhoFailure),
      map(({ error }) => CarrinhoItensActions.getItensCarrinhoFailure({ error })),
    ),
  );

  readonly mudouDeLoja$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CentroDistribuicaoActions.migrarCdSuccess),
      map(() => CarrinhoItensActions.resetItensCarrinho()),
    ),
  );

  /** On screen, or about to be. */
  private isCarrinho() {
    // During a navigation its target counts, not the page still shown: on the way from /home to
    // /carrinho this is already true. The target is a UrlTree and has to be made text first. With
    // no navigation under way the current url is used.
    const { extractedUrl = this.router.url } = this.router.currentNavigation() ?? {};
    return String(extractedUrl).startsWith('/carrinho');
  }
}
