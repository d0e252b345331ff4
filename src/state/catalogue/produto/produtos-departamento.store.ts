/*
 * Lists the products of a department or of a section, both by `cmId` and filter string. The
 * inherited `lista` supplies the centre and the page number, and both effects fill the same
 * inherited list.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class ProdutosDepartamentoStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getProdutosByDepartamento = this.lista<{ cmId: number; filtro: string }>(
    (centro, { cmId, filtro }, page) =>
      this.api.getProdutosByDepartamento(...centro, cmId, filtro, page),
  );

  readonly getProdutosBySecao = this.lista<{ cmId: number; filtro: string }>(
    (centro, { cmId, filtro }, page) => this.api.getProdutosBySecao(...centro, cmId, filtro, page),
  );
}
