import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { IngredienteReceitaActions } from './ingrediente-receita.actions';

/** What a recipe takes, as a whole. */
@Service()
export class IngredienteReceitaFacade {
  private readonly store = inject(Store);
  private readonly compraEmProcesso = inject(CompraEmProcessoService);

  /** Puts everything into the cart, and tells the customer how that ends. */
  comprarIngredientes(listaId: number) {
    if (!this.compraEmProcesso.podeAlterarCarrinho()) return;
    this.store.dispatch(IngredienteReceitaActions.addIngredientesCarrinho({ listaId }));
  }
}
