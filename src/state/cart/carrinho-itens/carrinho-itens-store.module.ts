/*
 * Registers the three effects classes that work on the lines of the cart, and imports the store
 * modules of the cart and of the choice of a centre beside them; it provides no reducer itself.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { CarrinhoStoreModule } from '../carrinho/carrinho-store.module';
import { SelecaoCdStoreModule } from '../selecao-cd/selecao-cd-store.module';
import { CarrinhoItensLeituraEffects } from './carrinho-itens-leitura.effects';
import { CarrinhoItensRespostasEffects } from './carrinho-itens-respostas.effects';
import { CarrinhoItensEffects } from './carrinho-itens.effects';

@NgModule({
  imports: [CarrinhoStoreModule, SelecaoCdStoreModule],
  providers: [
    provideEffects(
      CarrinhoItensEffects,
      CarrinhoItensRespostasEffects,
      CarrinhoItensLeituraEffects,
    ),
  ],
})
export class CarrinhoItensStoreModule {}
