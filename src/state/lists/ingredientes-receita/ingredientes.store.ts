/*
 * Feeds the paginated product list with the ingredients of one recipe, found by listaId. It must
 * be provided explicitly, since autoProvided is off.
 */
import { inject, Service } from '@angular/core';
import type { ApiResponse } from '@core/records/comum';
import type { Ingrediente } from '@core/records/lista';
import { ReceitasService } from '@services/store/receitas.service';
import { semPaginas } from '@state/catalogue/produto/listagem.store';
import { ProdutosPaginadosStore } from '@state/catalogue/produto/produtos-paginados.store';
import { map } from 'rxjs';

/** The products of a recipe, each with the quantity that it takes. */
@Service({ autoProvided: false })
export class IngredientesStore extends ProdutosPaginadosStore {
  private readonly api = inject(ReceitasService);

  /**
   * The spread comes first, so the quantity the recipe takes replaces a quantidade the product may
   * carry itself.
   */
  readonly getIngredientes = this.lista<number>((centro, listaId) =>
    this.api.getIngredientes(...centro, listaId).pipe(
      map(({ data }: ApiResponse<Ingrediente[]>) => ({
        data: data.map(({ produto, quantidade }) => ({ ...produto, quantidade })),
      })),
      semPaginas,
    ),
  );
}
