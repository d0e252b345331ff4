/*
 * Reads recipes and their ingredients, and puts the ingredients into the cart. Recipes are asked
 * for without a branch; ingredients and cart need branch and cd. The step from one to the other
 * goes by the id of the ingredient list.
 */
import { inject, Service } from '@angular/core';
import { ResultadoInclusaoCarrinho } from '@core/records/carrinho';
import { Ingrediente, Receita } from '@core/records/lista';
import { ApiService } from '../clients/api.service';
import { namedByAddress } from '../clients/http-error.interceptor';
import { path } from '../clients/path';

@Service()
export class ReceitasService {
  private readonly api = inject(ApiService);

  getReceitas = (page: number) =>
    this.api.get<Receita[]>('getReceitas', path`/loja/receitas?page=${page}`, [Receita]);

  getReceita = (receitaId: number) =>
    this.api
      .get<Receita>('getReceita', path`/loja/receitas/${receitaId}`, Receita)
      .pipe(namedByAddress(receitaId));

  /**
   * Expects the id of the ingredient list, not that of the recipe; both are numbers, so the
   * compiler does not tell them apart.
   */
  getIngredientes = (filialId: number, cdId: number, listaIngredienteId: number) =>
    this.api.get<Ingrediente[]>(
      'getIngredientes',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/listas/ingredientes/${listaIngredienteId}/itens`,
      [Ingrediente],
    );

  /**
   * Sends nothing but the id of the list, so a selection or quantity chosen by the customer has no
   * effect here.
   */
  adicionarIngredientesNoCarrinho = (filialId: number, cdId: number, listaIngredienteId: number) =>
    this.api.post<ResultadoInclusaoCarrinho>(
      'adicionarIngredientesNoCarrinho',
      this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/incluir_lista_ingredientes',
      { lista_ingrediente_id: listaIngredienteId },
      ResultadoInclusaoCarrinho,
    );
}
