/*
 * Registers the state of the list's items at once, but fetches the code of its effects only when
 * an action first needs it. Each set of effects names the actions that call for it, and pairs a
 * request with the failure action that answers it if the code can't be had.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { ListaItensActions } from './lista-itens.actions';
import { LISTA_ITENS_KEY, listaItensReducer } from './lista-itens.reducer';

const { getItensLista, getItensListaFailure, editItemLista, editItemListaFailure } =
  ListaItensActions;
const { addItensListaCarrinho, addItensListaCarrinhoFailure } = ListaItensActions;

/**
 * The effects for changes are also fetched when a list is read, ahead of the first change.
 */
@NgModule({
  providers: [
    provideState(LISTA_ITENS_KEY, listaItensReducer),
    provideLateEffects(
      anyOf(getItensLista),
      () => import('./lista-itens.effects').then((m) => m.ListaItensEffects),
      { getItensLista, getItensListaFailure },
    ),
    provideLateEffects(
      anyOf(getItensLista, editItemLista),
      () => import('./lista-itens-alteracoes.effects').then((m) => m.ListaItensAlteracoesEffects),
      { editItemLista, editItemListaFailure },
    ),
    provideLateEffects(
      anyOf(addItensListaCarrinho),
      () => import('./lista-itens-carrinho.effects').then((m) => m.ListaItensCarrinhoEffects),
      { addItensListaCarrinho, addItensListaCarrinhoFailure },
    ),
  ],
})
export class ListaItensStoreModule {}
