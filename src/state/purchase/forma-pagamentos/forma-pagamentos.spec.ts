/*
 * Checks that blocking online payment removes prepaid methods from the offer and also drops one
 * already chosen. It runs the real reducer, selectors and facade over a store without effects, so
 * the answers are dispatched by hand.
 */
import { TestBed } from '@angular/core/testing';
import type { FormaPagamento, FormasPagamentoResposta } from '@core/records/pagamento';
import { provideState, provideStore, Store } from '@ngrx/store';
import { FormaPagamentosActions } from './forma-pagamentos.actions';
import { FormaPagamentosFacade } from './forma-pagamentos.facade';
import { FORMA_PAGAMENTOS_KEY, formaPagamentosReducer } from './forma-pagamentos.reducer';

/**
 * Only the id and the moment of payment matter to the code under test, hence the casts from
 * partial objects.
 */
const VISA = { id: 10, pagamento: 'Pre' } as FormaPagamento;
const DINHEIRO = { id: 1, pagamento: 'Pos' } as FormaPagamento;

it('after refused cards nothing can be paid online, not even by the method chosen before', () => {
  TestBed.configureTestingModule({
    providers: [provideStore(), provideState(FORMA_PAGAMENTOS_KEY, formaPagamentosReducer)],
  });
  const store = TestBed.inject(Store);
  const facade = TestBed.inject(FormaPagamentosFacade);
  // Both answers offer the same methods and differ in the block alone, so nothing else can explain
  // a change in the result.
  const receber = (remover_prepagos: boolean) => {
    const resposta: FormasPagamentoResposta = {
      formas_pagamento: [],
      remover_prepagos,
      pagamentos_online: { ativo: true, tipos: [{ titulo: 'credito', disponiveis: [VISA] }] },
      pagamentos_na_entrega: {
        ativo: true,
        tipos: [{ titulo: 'voucher', disponiveis: [DINHEIRO] }],
      },
    };
    store.dispatch(FormaPagamentosActions.getFormaPagamentosSuccess({ resposta }));
  };
  let oferecidas: FormaPagamento[] = [];
  let escolhida: FormaPagamento | null = null;
  let isBloqueado = false;
  // Subscribed before the first answer; the variables then hold the latest value after each
  // dispatch.
  facade.formaPagamentos$.subscribe((formas) => (oferecidas = formas));
  facade.formaPagamentosSelecionadas$.subscribe((forma) => (escolhida = forma));
  facade.removerPrePagos$.subscribe((bloqueado) => (isBloqueado = bloqueado));

  receber(false);
  facade.selectFormaPagamento(VISA.id);
  // Without the block both methods are offered and 10 can be chosen, which gives the second answer
  // a choice to drop.
  expect([oferecidas, escolhida, isBloqueado]).toEqual([[VISA, DINHEIRO], VISA, false]);

  receber(true);
  // Method 10 is prepaid and goes, method 1 stays, and the choice falls back to null instead of
  // moving to 1.
  expect([oferecidas, escolhida, isBloqueado]).toEqual([[DINHEIRO], null, true]);
});
