/*
 * Lists further products for a given product id, asking for the selected centre and passing
 * `impressoes: false` to the shared list operation.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class LeveTambemStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  /** What others bought with the product. */
  readonly getLeveTambem = this.lista<{ produtoId: number }>(
    (centro, { produtoId }) => this.api.getLeveTambem(...centro, produtoId),
    { impressoes: false },
  );
}
