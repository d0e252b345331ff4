/*
 * Gives the saved cards with their loading and error state, and the ways to read and delete them.
 * The methods end in dispatched actions, the effects make the requests, and the results come back
 * through the streams. The selected card isn't kept in this slice: it comes from the purchase in
 * progress and is null when that names no card.
 */
import { inject, Service } from '@angular/core';
import { texto } from '@core/html/texto';
import type { CartaoSalvo } from '@core/records/pagamento';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { CompraEmProcessoSelectors } from '@state/context/compra-em-processo/compra-em-processo.selectors';
import { DialogService } from '@ui/dialog/dialog.service';
import { CartaoActions } from './cartao.actions';
import { CARTAO_KEY, CartaoState } from './cartao.reducer';

const selectors = new BaseSelectors<CartaoState>(CARTAO_KEY);

/** The cards that the customer has left with the branch. */
@Service()
export class CartaoFacade {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);

  /**
   * Covers deletion too, as the reducer marks both requests as loading.
   */
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly hasError$ = this.store.select(selectors.hasError());
  readonly cartoes$ = this.store.select(selectors.getData());
  /** Of the card that pays the purchase in progress. */
  readonly cartaoSelecionadoId$ = this.store.select(
    createSelector(
      CompraEmProcessoSelectors.getCompraEmProcesso,
      (compra) => compra?.portador?.card_id ?? null,
    ),
  );

  getCartoes() {
    this.store.dispatch(CartaoActions.getCartoes());
  }

  /**
   * Only the answer sim deletes the card. The question shows the last four characters, so a number
   * ending in 1234 appears as 1234.
   */
  async deletarCartao({ id, numero_cartao }: CartaoSalvo) {
    const resposta = await this.dialogService.perguntar({
      title: 'Excluir cartão salvo?',
      subTitle: texto`Deseja realmente excluir o cartão com final ${numero_cartao.slice(-4)}?`,
      buttonConfirmText: 'Excluir cartão',
      buttonCancelText: 'Manter cartão',
    });
    if (resposta === 'sim') this.deletarCartaoSemDialog(id);
  }

  deletarCartaoSemDialog(id: number) {
    this.store.dispatch(CartaoActions.deletarCartao({ id }));
  }
}
