import { inject, Service } from '@angular/core';
import type { Carrinho } from '@core/records/carrinho';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { combineLatest, filter, map } from 'rxjs';
import { comImagens } from '../carrinho-itens/linhas';
import { CarrinhoActions } from './carrinho.actions';
import { CarrinhoSelectors as selectors } from './carrinho.selectors';

/** The header of the cart: how much is in it, what it costs, and which of two carts is kept. */
@Service()
export class CarrinhoFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly bucketsService = inject(BucketsService);

  /** Only a loaded cart, and only when something in it differs. */
  readonly carrinho$ = this.store
    .select(selectors.getData())
    .pipe(filter((carrinho) => carrinho !== null));
  /** For what shows a cart: null as soon as there is none any more. */
  readonly carrinhoOuNada$ = this.store.select(selectors.getData());
  readonly qtdItensCarrinho$ = this.store.select(selectors.getQuantidade);
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly loaded$ = this.store.select(selectors.isLoaded());
  /** By department. */
  readonly itensCarrinhoAntigo$ = combineLatest([
    this.store.select(selectors.getItensCarrinhoAntigo),
    inject(BucketsFacade).bucketProduto$,
  ]).pipe(
    map(([grupos, bucket]) =>
      grupos.map(({ departamento, produtos }) => ({
        departamento,
        produtos: comImagens(produtos, this.bucketsService, bucket),
      })),
    ),
  );
  readonly carrinhoEmOutroCD$ = this.store.select(selectors.getCarrinhoEmOutroCD);
  /** A whole cart was deleted. */
  readonly removeItemSuccess$ = this.actions$.pipe(ofType(CarrinhoActions.removeCarrinhoSuccess));
  /** The cart that the customer has chosen could not be settled for. */
  readonly escolhaFalhou$ = this.actions$.pipe(
    ofType(
      CarrinhoActions.manterCarrinhoClienteFailure,
      CarrinhoActions.manterCarrinhoAnonimoFailure,
      CarrinhoActions.removeCarrinhoFailure,
      CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoFailure,
    ),
  );
  /** The check for products that are no longer sold is over, whatever its outcome. */
  readonly verificarItens$ = this.actions$.pipe(
    ofType(
      CarrinhoActions.verificaItensDesativadosSuccess,
      CarrinhoActions.verificaItensDesativadosFailure,
    ),
    map(() => undefined),
  );

  getCarrinho(enviaGa4 = false) {
    this.store.dispatch(CarrinhoActions.getCarrinho({ enviaGa4 }));
  }

  getAllCarrinho() {
    this.store.dispatch(CarrinhoActions.getAllCarrinho());
  }

  setCarrinho(carrinho: Carrinho) {
    this.store.dispatch(CarrinhoActions.setCarrinho({ carrinho }));
  }

  removerCarrinho(carrinhoId: number) {
    this.store.dispatch(CarrinhoActions.removeCarrinho({ carrinhoId }));
  }

  resetCarrinho() {
    this.store.dispatch(CarrinhoActions.resetCarrinho());
  }

  manterCarrinhoCliente() {
    this.store.dispatch(CarrinhoActions.manterCarrinhoCliente());
  }

  manterCarrinhoAnonimo() {
    this.store.dispatch(CarrinhoActions.manterCarrinhoAnonimo({ perguntou: true }));
  }

  verificaItensDesativados() {
    this.store.dispatch(CarrinhoActions.verificaItensDesativados());
  }
}
