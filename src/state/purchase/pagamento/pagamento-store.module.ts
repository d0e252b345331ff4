import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CartaoEffects } from '../cartao/cartao.effects';
import { CARTAO_KEY, cartaoReducer } from '../cartao/cartao.reducer';
import { CashbackStoreModule } from '../cashback/cashback-store.module';
import { FinalizarCompraEffects } from '../compra-em-processo/finalizar-compra.effects';
import { CupomEffects } from '../cupom/cupom.effects';
import { CUPOM_KEY, cupomReducer } from '../cupom/cupom.reducer';
import { DescontoEffects } from '../desconto/desconto.effects';
import { DESCONTO_KEY, descontoReducer } from '../desconto/desconto.reducer';
import { FidelidadeEffects } from '../fidelidade/fidelidade.effects';
import { FIDELIDADE_KEY, fidelidadeReducer } from '../fidelidade/fidelidade.reducer';
import { FormaPagamentosEffects } from '../forma-pagamentos/forma-pagamentos.effects';
import {
  FORMA_PAGAMENTOS_KEY,
  formaPagamentosReducer,
} from '../forma-pagamentos/forma-pagamentos.reducer';
import { OpcaoFaturamentoEffects } from '../opcao-faturamento/opcao-faturamento.effects';
import {
  OPCAO_FATURAMENTO_KEY,
  opcaoFaturamentoReducer,
} from '../opcao-faturamento/opcao-faturamento.reducer';

/** All that the payment pages decide with; it comes with the first of them. */
@NgModule({
  imports: [CashbackStoreModule],
  providers: [
    provideState(CARTAO_KEY, cartaoReducer),
    provideState(CUPOM_KEY, cupomReducer),
    provideState(DESCONTO_KEY, descontoReducer),
    provideState(FIDELIDADE_KEY, fidelidadeReducer),
    provideState(FORMA_PAGAMENTOS_KEY, formaPagamentosReducer),
    provideState(OPCAO_FATURAMENTO_KEY, opcaoFaturamentoReducer),
    provideEffects(
      CartaoEffects,
      CupomEffects,
      DescontoEffects,
      FidelidadeEffects,
      FinalizarCompraEffects,
      FormaPagamentosEffects,
      OpcaoFaturamentoEffects,
    ),
  ],
})
export class PagamentoStoreModule {}
