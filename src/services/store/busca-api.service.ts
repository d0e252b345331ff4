import { inject, Service } from '@angular/core';
import type { Produto, ResultadoBusca } from '@core/records/produto';
import { ApiService } from '../clients/api.service';
import { filter, path, words } from '../clients/path';

@Service()
export class BuscaApiService {
  private readonly api = inject(ApiService);

  /** `pagina` is a text such as `page=2`. */
  searchProdutosByTermo = (
    filialId: number,
    cdId: number,
    termo: string,
    pagina: string,
    filtro: string,
  ) =>
    this.api.get<ResultadoBusca>(
      'searchProdutosByTermo',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/buscas/produtos/termo/${this.termo(termo)}?${filter(pagina)}&${filter(filtro)}`,
    );

  quickSearchProdutosByTermo = (filialId: number, cdId: number, termo: string) =>
    this.api.get<{ produtos: Produto[] }>(
      'quickSearchProdutosByTermo',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/buscas/produtos/termo/${this.termo(termo)}/rapida`,
    );

  getSuggestionsByTermo = (filialId: number, termo: string) =>
    this.api.get<{ termo: string }[]>(
      'getSuggestionsByTermo',
      this.api.filialUrl(filialId) + path`/buscas/semelhantes/termo/${this.termo(termo)}`,
    );

  /** The search reads these signs as the ends of words. */
  replaceTermoBusca(termo: string) {
    return termo.trim().replace(/[\\&/\s%?=]/g, '+');
  }

  private termo = (termo: string) => words(this.replaceTermoBusca(termo));
}
