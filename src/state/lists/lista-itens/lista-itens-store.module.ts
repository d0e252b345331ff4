import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { ListaItensActions } from './lista-itens.actions';
import { LISTA_ITENS_KEY, listaItensReducer } from './lista-itens.reducer';

@NgModule({
  providers: [
    provideState(LISTA_ITENS_KEY, listaItensReducer),
    provideLateEffects(
      anyOf(...Object.values(ListaItensActions)),
      () => import('./lista-itens.effects').then((m) => m.ListaItensEffects),
      ListaItensActions,
    ),
  ],
})
export class ListaItensStoreModule {}
