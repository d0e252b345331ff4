/*
 * Lists the products that a quick search finds for a term, and reports the term to analytics
 * before each request.
 */
import { inject, Service } from '@angular/core';
import { BuscaApiService } from '@services/store/busca-api.service';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { map } from 'rxjs';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

/**
 * Has to be named in the providers of the place that uses it.
 */
@Service({ autoProvided: false })
export class BuscaRapidaStore extends ProdutosPaginadosStore {
  private readonly api = inject(BuscaApiService);
  private readonly analyticsFacade = inject(AnalyticsFacade);

  /**
   * Of the answer only the products are passed on, without a paginator.
   */
  readonly getProdutosByBuscaRapida = this.lista<{ termo: string }>((centro, { termo }) => {
    this.analyticsFacade.buscarItem(termo);
    return this.api
      .quickSearchProdutosByTermo(...centro, termo)
      .pipe(map(({ data }) => ({ data: data.produtos })));
  });
}
