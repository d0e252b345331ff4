/*
 * Describes putting a recipe's ingredients into the cart as a request and its two outcomes. The
 * request names the list by listaId, success carries no data, and failure carries the Failure.
 */
import type { Failure } from '@core/failures/failure';
import { createAction, props } from '@ngrx/store';

export const IngredienteReceitaActions = {
  addIngredientesCarrinho: createAction(
    '[Ingredientes Receita/Page] Add Ingredientes Carrinho',
    props<{ listaId: number; ignoreSelecionarCDValidation?: boolean }>(),
  ),
  addIngredientesCarrinhoSuccess: createAction(
    '[Ingredientes Receita/API] Add Ingredientes Carrinho Success',
  ),
  addIngredientesCarrinhoFailure: createAction(
    '[Ingredientes Receita/API] Add Ingredientes Carrinho Failure',
    props<{ error: Failure }>(),
  ),
};
