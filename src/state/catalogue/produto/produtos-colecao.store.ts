/*
 * Lists the products of a collection by page and, whenever a page arrives, asks the filter facade
 * for the filters of the same collection and filter string. A failed request doesn't reach the
 * tap, so the filters are then left as they were.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { tap } from 'rxjs';
import { FiltroFacade } from '../filtro/filtro.facade';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class ProdutosColecaoStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);
  private readonly filtroFacade = inject(FiltroFacade);

  /** With the products come the filters that still apply to them. */
  readonly getColecoes = this.lista<{ colecaoId: number; filtro: string }>(
    (centro, { colecaoId, filtro }, page) =>
      this.api
        .getColecoes(...centro, colecaoId, filtro, page)
        .pipe(tap(() => this.filtroFacade.getFiltroColecao(colecaoId, filtro))),
  );
}
