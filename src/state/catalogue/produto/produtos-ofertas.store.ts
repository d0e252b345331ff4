/*
 * Lists offers in four ways that share one inherited list: the highlights in a single answer, and
 * those by tag, by id or all together page by page.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { semPaginas } from './listagem.store';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class ProdutosOfertasStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  /** The highlights. */
  readonly getVitrine = this.lista((centro) => this.api.getVitrine(...centro).pipe(semPaginas));

  /**
   * This request takes the page before the filter, unlike the two below. A missing filter is sent
   * as an empty string.
   */
  readonly getOfertasByTag = this.lista<{ tag: string; filtro?: string }>(
    (centro, { tag, filtro = '' }, page) => this.api.getOfertasByTag(...centro, tag, page, filtro),
  );

  readonly getOfertasById = this.lista<{ id: number; filtro: string }>(
    (centro, { id, filtro }, page) => this.api.getOfertasById(...centro, id, filtro, page),
  );

  readonly getTodasOfertas = this.lista<{ filtro: string }>((centro, { filtro }, page) =>
    this.api.getTodasOfertas(...centro, filtro, page),
  );
}
