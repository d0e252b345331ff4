/*
 * Turns the request to buy a recipe's ingredients into a cart inclusion. InclusaoService runs the
 * flow; this class supplies the API calls and the resulting actions.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { ReceitasService } from '@services/store/receitas.service';
import { InclusaoService } from '@state/cart/inclusao/inclusao.service';
import { map } from 'rxjs';
import { IngredienteReceitaActions } from './ingrediente-receita.actions';

@Service()
export class IngredienteReceitaEffects {
  /**
   * A field, because the callbacks below run after construction, when inject() is no longer
   * allowed.
   */
  private readonly api = inject(ReceitasService);

  readonly addIngredientesCarrinho$ = createEffect(() =>
    inject(Actions).pipe(
      ofType(IngredienteReceitaActions.addIngredientesCarrinho),
      inject(InclusaoService).incluir({
        request: (filialId, cdId, { listaId }) =>
          this.api.adicionarIngredientesNoCarrinho(filialId, cdId, listaId),
        // Renames produto to mercadoria and keeps the quantity, giving the inclusion product and
        // quantity pairs.
        produtos: (filialId, cdId, { listaId }) =>
          this.api
            .getIngredientes(filialId, cdId, listaId)
            .pipe(
              map(({ data }) =>
                data.map(({ produto, quantidade }) => ({ mercadoria: produto, quantidade })),
              ),
            ),
        success: () => IngredienteReceitaActions.addIngredientesCarrinhoSuccess(),
        failure: IngredienteReceitaActions.addIngredientesCarrinhoFailure,
        nome: 'ingredientes',
      }),
    ),
  );
}
