import { inject, Service } from '@angular/core';
import type { TituloPagamento } from '@core/enums';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { FormaPagamentosActions } from './forma-pagamentos.actions';
import { FormaPagamentosSelectors as selectors } from './forma-pagamentos.selectors';

/** How the purchase can be paid, and how it will be. */
@Service()
export class FormaPagamentosFacade {
  private readonly store = inject(Store);

  readonly isLoaded$ = this.store.select(selectors.isLoaded());
  readonly hasError$ = this.store.select(selectors.hasError());
  readonly formaPagamentos$ = this.store.select(selectors.getFormaPagamentos);
  /** By kind: what is paid online, and what on delivery. */
  readonly pagamentos$ = this.store.select(selectors.getPagamentos);
  readonly pagamentosOnline$ = this.store.select(selectors.getPagamentosOnline);
  readonly pagamentosEntrega$ = this.store.select(selectors.getPagamentosEntrega);
  /** Paying online is blocked for this purchase. */
  readonly removerPrePagos$ = this.store.select(selectors.getRemoverPrePagos);
  /** Null while none is chosen. */
  readonly formaPagamentosSelecionadas$ = this.store.select(selectors.getFormaPagamentoSelecionada);
  readonly parcelas$ = this.store.select(selectors.getParcelas);
  readonly valorTroco$ = this.store.select(selectors.getValorTroco);
  readonly permiteSelecaoManual$ = this.store.select(selectors.getPermiteSelecaoManual);
  readonly bandeiraNaoAtendida$ = this.store.select(selectors.getBandeiraNaoAtendida);
  /** Each typed card whose brand the branch doesn't take. */
  readonly bandeiraNaoAtendidaDispatched$ = inject(Actions).pipe(
    ofType(FormaPagamentosActions.buscarBandeiraCartaoFailure),
  );

  getFormaPagamentos() {
    this.store.dispatch(FormaPagamentosActions.getFormaPagamentos());
  }

  /** Another method drops the card data of the one before. */
  selectFormaPagamento(formaPagamentoId: number) {
    this.store.dispatch(FormaPagamentosActions.selectFormaPagamento({ formaPagamentoId }));
  }

  resetFormaPagamentoSelecionada() {
    this.store.dispatch(FormaPagamentosActions.resetFormaPagamentoSelecionada());
  }

  setValorTroco(valorTroco: number | null) {
    this.store.dispatch(FormaPagamentosActions.setValorTroco({ valorTroco }));
  }

  /** A card's number is asked about once, and again only on demand. */
  buscarBandeiraCartao(cardNumber: string, tipoCartao: TituloPagamento, makeRequestAgain = false) {
    this.store.dispatch(
      FormaPagamentosActions.buscarBandeiraCartao({ cardNumber, tipoCartao, makeRequestAgain }),
    );
  }

  cancelarRequestBuscarBandeiraCartao() {
    this.store.dispatch(FormaPagamentosActions.cancelarRequestBuscarBandeiraCartao());
  }
}
