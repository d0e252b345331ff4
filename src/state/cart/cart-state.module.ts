import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { CARRINHO_ITENS_KEY, carrinhoItensReducer } from './carrinho-itens/carrinho-itens.reducer';
import { CARRINHO_KEY, carrinhoReducer } from './carrinho/carrinho.reducer';
import { SELECAO_CD_KEY, selecaoCdReducer } from './selecao-cd/selecao-cd.reducer';

/**
 * The cart as the screen shows it, and its gate, without the handlers that speak to the back end.
 */
@NgModule({
  providers: [
    provideState(CARRINHO_KEY, carrinhoReducer),
    provideState(CARRINHO_ITENS_KEY, carrinhoItensReducer),
    provideState(SELECAO_CD_KEY, selecaoCdReducer),
  ],
})
export class CartStateModule {}
