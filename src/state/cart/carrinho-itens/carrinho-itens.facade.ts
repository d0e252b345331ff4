import { inject, Service } from '@angular/core';
import { type Failure, semResposta } from '@core/failures/failure';
import { somaDasQuantidades } from '@core/format/produto';
import type {
  CarrinhoItem,
  CarrinhoItemPayload,
  CarrinhoVariosItensPayload,
} from '@core/records/carrinho';
import { Store } from '@ngrx/store';
import { ask } from '@state/base/ask';
import { filter, firstValueFrom } from 'rxjs';
import { CarrinhoSelectors } from '../carrinho/carrinho.selectors';
import { CarrinhoItensActions } from './carrinho-itens.actions';
import { CarrinhoItensSelectors as selectors } from './carrinho-itens.selectors';
import type { ProdutoAlterado } from './mudanca';

/** The lines of the cart as the customer wants them: changes show before the back end confirms. */
@Service()
export class CarrinhoItensFacade {
  private readonly store = inject(Store);
  private readonly itens = this.store.selectSignal(selectors.getAllItensCarrinho);
  private readonly noCabecalho = this.store.selectSignal(CarrinhoSelectors.getQuantidade);

  readonly loading$ = this.store.select(selectors.isLoading());
  readonly hasError$ = this.store.select(selectors.hasError());
  /** By line id. */
  readonly itens$ = this.store.select(selectors.getAllItensCarrinho);
  readonly itensDepartamento$ = this.store.select(
    selectors.getItensCarrinhoAgrupadosPorDepartamento,
  );
  readonly itensAsProdutoCompra$ = this.store.select(selectors.getItensAsProdutoCompra);
  /** Once no change is on its way. */
  readonly parado$ = this.store.select(selectors.isParado).pipe(filter(Boolean));
  /** Once it is known what the back end holds: after a lost answer it is read until it can be had. */
  readonly conhecido$ = this.store.select(selectors.isIncerto).pipe(filter((is) => !is));
  /** By offer id. */
  readonly combosNoCarrinho$ = this.store.select(selectors.getCombosNoCarrinho);
  /** By product id. */
  readonly produtosNoCarrinho$ = this.store.select(selectors.getProdutosNoCarrinho);

  /**
   * To be called before something is sent that adds to the cart. What it gives tells of a failure
   * whether that has gone in all the same: after a lost answer the cart is read, and holds more.
   */
  antesDeIncluir(): (failure: Failure) => Promise<boolean> {
    const quantidade = () => somaDasQuantidades(Object.values(this.itens()));
    // The lines may not have been read yet.
    const antes = Math.max(quantidade(), this.noCabecalho());
    return async (failure) => {
      if (!semResposta(failure)) return false;
      await firstValueFrom(this.conhecido$);
      return quantidade() > antes;
    };
  }

  getItensCarrinho() {
    this.store.dispatch(CarrinhoItensActions.getItensCarrinho());
  }

  setItens(itens: CarrinhoItem[]) {
    this.store.dispatch(CarrinhoItensActions.setItens({ itens }));
  }

  /** `produto` shows what has no line yet. */
  setItemCarrinho(
    payload: CarrinhoItemPayload,
    exibirMensagemAdicionado: boolean,
    produto?: ProdutoAlterado,
  ) {
    this.store.dispatch(
      CarrinhoItensActions.setItemCarrinho({ payload, exibirMensagemAdicionado, produto }),
    );
  }

  setListaItensCarrinho(payload: CarrinhoVariosItensPayload[], buscaCarrinhoAposConclusao = false) {
    return ask(
      this.store,
      CarrinhoItensActions.setListaItensCarrinho({
        payload,
        exibirMensagemAdicionado: false,
        buscaCarrinhoAposConclusao,
      }),
      CarrinhoItensActions.setListaItensCarrinhoSuccess,
    );
  }

  resetItensCarrinho() {
    this.store.dispatch(CarrinhoItensActions.resetItensCarrinho());
  }

  removerItemCarrinho(itemId: number) {
    this.store.dispatch(CarrinhoItensActions.removeItemCarrinho({ itemId }));
  }
}
