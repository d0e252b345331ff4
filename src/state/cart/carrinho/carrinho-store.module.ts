/*
 * Puts the cart's two effect classes to work once an injector loads this module, after importing
 * the state module they stand on.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { CartStateModule } from '../cart-state.module';
import { CarrinhoConciliacaoEffects } from './carrinho-conciliacao.effects';
import { CarrinhoEffects } from './carrinho.effects';

@NgModule({
  imports: [CartStateModule],
  providers: [provideEffects(CarrinhoEffects, CarrinhoConciliacaoEffects)],
})
export class CarrinhoStoreModule {}
