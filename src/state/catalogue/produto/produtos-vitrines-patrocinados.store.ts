/*
 * Fills one product list with the sponsored products of the selected centre. The call takes no
 * arguments, and its answer goes through semPaginas before the base class stores it.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { semPaginas } from './listagem.store';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class ProdutosVitrinesPatrocinadosStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getMaisPatrocinados = this.lista((centro) =>
    this.api.getProdutosPatrocinados(...centro).pipe(semPaginas),
  );
}
