import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CartaoEffects } from '../cartao/cartao.effects';
import { CARTAO_KEY, cartaoReducer } from '../cartao/cartao.reducer';
import { CarteiraDigitalEffects } from '../compra-em-processo/carteira-digital.effects';
import { FimDaCompraEffects } from '../compra-em-processo/fim-da-compra.effects';
import { FinalizarCompraEffects } from '../compra-em-processo/finalizar-compra.effects';
import { CupomStoreModule } from '../cupom/cupom-store.module';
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
  imports: [CupomStoreModule],
  providers: [
    provideState(CARTAO_KEY, cartaoReducer),
    provideState(DESCONTO_KEY, descontoReducer),
    provideState(FIDELIDADE_KEY, fidelidadeReducer),
    provideState(FORMA_PAGAMENTOS_KEY, formaPagamentosReducer),
    provideState(OPCAO_FATURAMENTO_KEY, opcaoFaturamentoReducer),
    provideEffects(
      CartaoEffects,
      CarteiraDigitalEffects,
      DescontoEffects,
      FidelidadeEffects,
      FimDaCompraEffects,
      FinalizarCompraEffects,
      FormaPagamentosEffects,
      OpcaoFaturamentoEffects,
    ),
  ],
})
export class PagamentoStoreModule {}
