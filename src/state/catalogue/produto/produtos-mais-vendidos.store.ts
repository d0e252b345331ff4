/*
 * Lists the best sellers of the selected centre, which arrive in one answer: no page number is
 * sent, and semPaginas treats it as complete.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { semPaginas } from './listagem.store';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class ProdutosMaisVendidosStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getMaisVendidos = this.lista((centro) =>
    this.api.getMaisVendidos(...centro).pipe(semPaginas),
  );
}
