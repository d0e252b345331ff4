/*
 * Searches products by term, page and filter text. A search is reported to analytics and sent to
 * the API, and its answer is split: the filters go to the filter facade, the products and the
 * paginator to the list.
 */
import { inject, Service } from '@angular/core';
import { BuscaApiService } from '@services/store/busca-api.service';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { map, of, tap } from 'rxjs';
import { FiltroFacade } from '../filtro/filtro.facade';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

/** The products that answer to a term, or none without one. */
@Service({ autoProvided: false })
export class BuscaStore extends ProdutosPaginadosStore {
  private readonly api = inject(BuscaApiService);
  private readonly filtroFacade = inject(FiltroFacade);
  private readonly analytics = inject(AnalyticsFacade);

  /** With the products come the filters that still apply to them. */
  readonly buscaProdutos = this.lista<{ termo: string; filtro: string }>(
    (centro, { termo, filtro }, page) => {
      // An empty term is answered on the spot, so neither analytics nor the API hears of it.
      if (!termo) return of({ data: [] });
      this.analytics.buscarItem(termo);
      return this.api.searchProdutosByTermo(...centro, termo, `page=${page}`, filtro).pipe(
        tap(({ data }) => this.filtroFacade.getFiltroBusca(data.busca_id, filtro, data.filtros)),
        map(({ data, paginator }) => ({ data: data.produtos, paginator })),
      );
    },
  );
}
