/*
 * Reads the collections of a branch, or a single one by its id. The list hangs on the address of
 * branch and cd, while the single collection is asked for without either.
 */
import { inject, Service } from '@angular/core';
import { Colecao } from '@core/records/produto';
import { ApiService } from '../clients/api.service';
import { namedByAddress } from '../clients/http-error.interceptor';
import { path } from '../clients/path';

@Service()
export class ColecaoApiService {
  private readonly api = inject(ApiService);

  getColecoes = (filialId: number, cdId: number) =>
    this.api.get<Colecao[]>(
      'getColecoes',
      this.api.filialAndCdUrl(filialId, cdId) + '/colecoes/vigentes',
      [Colecao],
    );

  getColecao = (colecaoId: number) =>
    this.api
      .get<Colecao>('getColecao', path`/loja/colecoes/${colecaoId}`, Colecao)
      .pipe(namedByAddress(colecaoId));
}
