import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CARRINHO_ITENS_KEY, carrinhoItensReducer } from '../carrinho-itens/carrinho-itens.reducer';
import { CarrinhoConciliacaoEffects } from './carrinho-conciliacao.effects';
import { CarrinhoEffects } from './carrinho.effects';
import { CARRINHO_KEY, carrinhoReducer } from './carrinho.reducer';

/** The header and the lines are two slices of one cart: neither is there without the other. */
@NgModule({
  providers: [
    provideState(CARRINHO_KEY, carrinhoReducer),
    provideState(CARRINHO_ITENS_KEY, carrinhoItensReducer),
    provideEffects(CarrinhoEffects, CarrinhoConciliacaoEffects),
  ],
})
export class CarrinhoStoreModule {}
