/*
 * Holds the products similar to a given one, filled by either of two requests. Both feed the same
 * list of the base class, so the latest call decides what it shows. Neither reports sponsored
 * products as listed.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class SimilaresCompareStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getSimilaresCompare = this.lista<{ produtoId: number }>(
    (centro, { produtoId }) => this.api.getSimilaresCompare(...centro, produtoId),
    { impressoes: false },
  );

  readonly getSimilaresCompareDisponiveis = this.lista<{ produtoId: number }>(
    (centro, { produtoId }) => this.api.getSimilaresCompareDisponiveis(...centro, produtoId),
    { impressoes: false },
  );
}
