import { inject, Service } from '@angular/core';
import { describeFailure, type Failure, semResposta } from '@core/failures/failure';
import type {
  CarrinhoItem,
  CarrinhoItemPayload,
  CarrinhoVariosItensPayload,
} from '@core/records/carrinho';
import { Store } from '@ngrx/store';
import { ask } from '@state/base/ask';
import { MessageService } from '@ui/message/message.service';
import { filter, firstValueFrom } from 'rxjs';
import { CarrinhoActions } from '../carrinho/carrinho.actions';
import { CarrinhoSelectors } from '../carrinho/carrinho.selectors';
import { CarrinhoItensActions } from './carrinho-itens.actions';
import { CarrinhoItensSelectors as selectors } from './carrinho-itens.selectors';
import { mercadoria, type ProdutoAlterado } from './mudanca';

/** The lines of the cart as the customer wants them: changes show before the back end confirms. */
@Service()
export class CarrinhoItensFacade {
  private readonly store = inject(Store);
  private readonly messageService = inject(MessageService);
  private readonly linhas = this.store.selectSignal(selectors.getLinhas);
  private readonly cabecalho = this.store.selectSignal(CarrinhoSelectors.getData());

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
   * which lines have gone in all the same: after a lost answer the cart is read, and what is pressed
   * waits until it has been.
   */
  antesDeIncluir(): (failure: Failure) => Promise<readonly CarrinhoItem[]> {
    const linhas = this.linhas();
    // They may not have been read yet.
    const antes = new Map(
      (linhas.length ? linhas : (this.cabecalho()?.itens ?? [])).map((linha) => [
        mercadoria(linha),
        linha.quantidade,
      ]),
    );
    return async (failure) => {
      if (!semResposta(failure)) return [];
      this.conferir();
      await firstValueFrom(this.conhecido$);
      return this.linhas().filter((l) => l.quantidade > (antes.get(mercadoria(l)) ?? 0));
    };
  }

  /** Reads the cart after a lost answer, and says so. */
  conferir() {
    void this.messageService.openInfoMessage(
      'A loja não respondeu. Estamos conferindo o seu carrinho.',
    );
    this.store.dispatch(CarrinhoActions.getAllCarrinho());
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

  /** Tells whether all of it is in the cart. */
  async setListaItensCarrinho(
    payload: CarrinhoVariosItensPayload[],
    buscaCarrinhoAposConclusao = false,
  ): Promise<boolean> {
    const entraram = this.antesDeIncluir();
    const { answer, failure } = await ask(
      this.store,
      CarrinhoItensActions.setListaItensCarrinho({
        payload,
        exibirMensagemAdicionado: false,
        buscaCarrinhoAposConclusao,
      }),
      CarrinhoItensActions.setListaItensCarrinhoSuccess,
    );
    if (!failure) return !!answer;
    const ids = (await entraram(failure)).map(({ mercadoria_id }) => mercadoria_id);
    if (payload.some(({ mercadoria_id }) => ids.includes(mercadoria_id))) return true;
    this.explicarPerda(failure);
    return false;
  }

  /** Once it is known that nothing has come of what had no answer. A refusal has been explained. */
  explicarPerda(failure: Failure) {
    if (semResposta(failure)) this.messageService.openErrorMessage(describeFailure(failure), 2);
  }

  resetItensCarrinho() {
    this.store.dispatch(CarrinhoItensActions.resetItensCarrinho());
  }

  removerItemCarrinho(itemId: number) {
    this.store.dispatch(CarrinhoItensActions.removeItemCarrinho({ itemId }));
  }
}
