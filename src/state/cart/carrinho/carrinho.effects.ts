/*
 * Turns cart actions into calls to the back end and their answers into new actions, which the
 * cart's reducer stores. Reading is the hub: logins that are settled, deletions, changes of centre
 * and removed products all lead back to it through getAllCarrinho. A read that fails because the
 * cart is at another centre is resolved by moving the shop there, deleting that cart or asking the
 * customer. A read that finds products starts a check for deactivated ones, which may ask for one
 * more read. State is changed only by dispatching, so the reducer has run before an effect sees an
 * action.
 */
import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Failure, semResposta } from '@core/failures/failure';
import type { Carrinho } from '@core/records/carrinho';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { Despedida } from '@state/context/cliente/despedida';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { SessaoActions } from '@state/context/sessao/sessao.actions';
import {
  combineLatest,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { CarrinhoItensActions } from '../carrinho-itens/carrinho-itens.actions';
import { CarrinhoItensSelectors } from '../carrinho-itens/carrinho-itens.selectors';
import { CarrinhoActions } from './carrinho.actions';
import { ENTRADAS, LeituraCarrinho } from './carrinho.reducer';
import { CarrinhoSelectors } from './carrinho.selectors';
import { ManterCarrinhoService } from './manter-carrinho.service';
import { getCarrinhoEmOutroCd } from './recusa';

/** Reads, deletes and checks the cart. */
@Service()
export class CarrinhoEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly carrinhoService = inject(CarrinhoService);
  private readonly cdFacade = inject(CdFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly bucketsFacade = inject(BucketsFacade);
  private readonly bucketsService = inject(BucketsService);
  private readonly manterCarrinhoService = inject(ManterCarrinhoService);
  private readonly carrinho = this.store.selectSignal(CarrinhoSelectors.getData());
  /**
   * Read at the moment an action arrives. NgRx reduces before it hands the action to effects, so
   * after `conciliado` this already says PENDENTE and the read that follows is let through.
   */
  private readonly leitura = this.store.selectSignal(CarrinhoSelectors.getLeitura);

  /** Somebody has logged in since the program began. */
  private readonly entrou = toSignal(
    this.actions$.pipe(
      ofType(...ENTRADAS),
      map(() => true),
    ),
    { initialValue: false },
  );

  /**
   * Emits once all four values are there, then completes. Without `take(1)` a later change of
   * branch, login or bucket would send the request again for an action long since handled.
   */
  private readonly contexto$ = combineLatest({
    filialECd: this.cdFacade.filialECdSelecionado$,
    isLogged: this.clienteFacade.isLogged$,
    permitirCarrinhoAnonimo: this.parametrosFacade.permitirCarrinhoAnonimo$,
    bucket: this.bucketsFacade.bucketProduto$,
  }).pipe(take(1));
  /** From here on an answer would tell of another cart, or of an older one. */
  private readonly outroCarrinho$ = this.actions$.pipe(
    ofType(
      CarrinhoActions.setCarrinho,
      CarrinhoActions.removeCarrinho,
      ClienteActions.logoutSuccess,
      ...ENTRADAS,
    ),
  );

  /**
   * The callback looks up the cart when it is run, not now, when none has been read yet.
   */
  constructor() {
    inject(Despedida).push(() => this.removerAutonomo());
  }

  /**
   * Requests made while two carts are being settled are dropped, not queued; `conciliado` asks
   * again through relerCarrinho$. A newer request replaces the one under way. `takeUntil` sits
   * inside the outer switchMap so that it ends only the current read: outside, the first login or
   * deletion would end the effect for good.
   */
  readonly getCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        CarrinhoActions.getCarrinho,
        CarrinhoActions.getAllCarrinho,
        CarrinhoActions.removeCarrinhoSuccess,
      ),
      filter(() => this.leitura() !== LeituraCarrinho.CONCILIANDO),
      switchMap((pedido) =>
        this.contexto$.pipe(
          switchMap(({ filialECd: [filial, cd], isLogged, permitirCarrinhoAnonimo, bucket }) => {
            // No request goes out for a visitor who may not have a cart. The reset still counts as
            // an answer: the reducer marks the cart as read, unless two carts are being settled.
            if (!isLogged && !permitirCarrinhoAnonimo) return of(CarrinhoActions.resetCarrinho());
            // Only getCarrinho carries the flag. getCarrinho with `enviaGa4: true` gives true,
            // while getAllCarrinho and removeCarrinhoSuccess give false.
            const enviaGa4 = 'enviaGa4' in pedido && pedido.enviaGa4;
            return this.carrinhoService.getCarrinho(filial.id, cd.id).pipe(
              mapResponse({
                next: ({ data }) =>
                  CarrinhoActions.getCarrinhoSuccess({
                    carrinho: this.comImagens(data, bucket),
                    enviaGa4,
                  }),
                // The error becomes an action inside the inner stream, so the effect lives on.
                // resolverOutroCarrinho$ looks into the same action for a cart at another centre.
                error: (error: Failure) => CarrinhoActions.getCarrinhoFailure({ error }),
              }),
            );
          }),
          takeUntil(this.outroCarrinho$),
        ),
      ),
    ),
  );

  /** Changes that are under way would fill the cart again. */
  readonly removeCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.removeCarrinho),
      withLatestWhenReady(this.store.select(CarrinhoItensSelectors.isParado).pipe(filter(Boolean))),
      mergeMap(([{ carrinhoId }]) =>
        this.carrinhoService.removeCarrinho(carrinhoId).pipe(
          mapResponse({
            // This also triggers getCarrinho$, so the cart is read anew after each deletion.
            next: () => CarrinhoActions.removeCarrinhoSuccess(),
            // relerCarrinho$ answers this with a fresh read, so the screen shows what the back end
            // still holds.
            error: (error: Failure) => CarrinhoActions.removeCarrinhoFailure({ error }),
          }),
          startWith(CarrinhoItensActions.ocupaCarrinho()),
        ),
      ),
    ),
  );

  /**
   * The cart at another centre goes if that is an autonomous one; else the customer chooses. Phones
   * end the program while the customer stands in an autonomous store: then the purchase goes on there.
   */
  readonly resolverOutroCarrinho$ = createEffect(
    () =>
      merge(
        this.actions$.pipe(
          ofType(CarrinhoActions.getCarrinhoFailure),
          map(({ error }) => getCarrinhoEmOutroCd(error)),
        ),
        this.actions$.pipe(
          ofType(CarrinhoActions.setCarrinhoOutroCD),
          map(({ carrinho }) => carrinho),
        ),
      ).pipe(
        filter((carrinho) => carrinho !== null),
        tap(({ carrinho_id, loja_autonoma, centro_distribuicao_id }) => {
          if (!loja_autonoma) void this.manterCarrinhoService.openDialogManterCarrinhoDeOutroCD();
          else if (centro_distribuicao_id && !this.entrou()) {
            // Centre 7 with no login so far moves the shop to centre 7, and the success of that
            // move triggers a read there. After a login, or without a centre id, the same cart is
            // deleted. `entrou` never goes back to false, not even on logout.
            this.cdFacade.setCentroDistribuicaoDoCarrinho(centro_distribuicao_id);
          } else this.remover(carrinho_id);
        }),
      ),
    { dispatch: false },
  );

  /**
   * A successful migration is split by kind of store: ordinary centres are read here, autonomous
   * ones are emptied by lojaAutonoma$. A failed migration counts only when no answer came, since a
   * refusal leaves the cart where it was known to be.
   */
  readonly relerCarrinho$ = createEffect(() =>
    merge(
      this.actions$.pipe(
        ofType(
          SessaoActions.visitanteVoltou,
          CarrinhoActions.conciliado,
          CarrinhoActions.removeCarrinhoFailure,
          CarrinhoItensActions.incluiConjuntoSuccess,
          CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess,
        ),
      ),
      this.actions$.pipe(
        ofType(CentroDistribuicaoActions.migrarCdSuccess),
        filter(({ cd }) => !cd.loja_autonoma),
      ),
      // Nobody knows at which branch the cart is.
      this.actions$.pipe(
        ofType(CentroDistribuicaoActions.migrarCdFailure),
        filter(({ error }) => semResposta(error)),
      ),
      this.actions$.pipe(
        ofType(CarrinhoItensActions.setListaItensCarrinhoSuccess),
        filter(({ buscaCarrinhoAposConclusao }) => buscaCarrinhoAposConclusao),
      ),
    ).pipe(map(() => CarrinhoActions.getAllCarrinho())),
  );

  /** A cart at an autonomous store begins empty. */
  readonly lojaAutonoma$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CentroDistribuicaoActions.migrarCdSuccess),
      filter(({ cd }) => cd.loja_autonoma),
      map(() => CarrinhoActions.resetCarrinho()),
    ),
  );

  /**
   * Runs on request and after each read that finds something: a quantity of 3 is checked, 0 is
   * not. setCarrinho does not start it.
   */
  readonly verificaItensDesativados$ = createEffect(() =>
    merge(
      this.actions$.pipe(ofType(CarrinhoActions.verificaItensDesativados)),
      this.actions$.pipe(
        ofType(CarrinhoActions.getCarrinhoSuccess),
        filter(({ carrinho }) => carrinho.quantidade > 0),
      ),
    ).pipe(
      withLatestWhenReady(this.cdFacade.filialECdSelecionado$),
      mergeMap(([, [filial, cd]]) =>
        this.carrinhoService.verificaItensDesativados(filial.id, cd.id).pipe(
          mapResponse({
            next: ({ mensagem }) =>
              CarrinhoActions.verificaItensDesativadosSuccess({ message: mensagem }),
            error: (error: Failure) => CarrinhoActions.verificaItensDesativadosFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly itensDesativados$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.verificaItensDesativadosSuccess),
      mergeMap(({ message }) => {
        // Ends the circle of read, check and read: the check after the second read brings no
        // message once nothing more has been removed.
        if (!message) return EMPTY;
        // The dialog is not waited for, so the new read starts while it is still open.
        void this.manterCarrinhoService.openDialogItensDesativadosRemovidos(message);
        return of(CarrinhoActions.getAllCarrinho());
      }),
    ),
  );

  /** What was taken from an autonomous store's shelves is not bought another day. */
  private removerAutonomo() {
    const carrinho = this.carrinho();
    // Calls the service directly, so no removeCarrinhoSuccess follows and the cart is not read
    // again. Whoever runs the callback has to subscribe. With no cart, or an ordinary one,
    // `of(null)` still emits and completes, so waiting for it does not hang.
    return carrinho?.loja_autonoma
      ? this.carrinhoService.removeCarrinho(carrinho.carrinho_id)
      : of(null);
  }

  private remover(carrinhoId: number) {
    // Goes through the action rather than the service, so that removeCarrinho$ waits for pending
    // line changes and a read under way is dropped.
    this.store.dispatch(CarrinhoActions.removeCarrinho({ carrinhoId }));
  }

  private comImagens(carrinho: Carrinho, bucket?: string): Carrinho {
    // Builds a new cart and a new list in the same order, leaving the header and line count as
    // they came. `bucket` may be undefined and is passed on as it is.
    return {
      ...carrinho,
      itens: carrinho.itens.map((item) => this.bucketsService.addBucketProduto(item, bucket)),
    };
  }
}
