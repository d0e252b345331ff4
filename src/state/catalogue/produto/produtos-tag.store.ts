/*
 * Fills one product list with the products of a tag. The answer goes through semPaginas before it
 * reaches the base class, which holds the list, its status and its pages.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { semPaginas } from './listagem.store';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class ProdutosTagStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getProdutosByTag = this.lista<{ tag: number }>((centro, { tag }) =>
    this.api.getProdutosByTag(...centro, tag).pipe(semPaginas),
  );
}
