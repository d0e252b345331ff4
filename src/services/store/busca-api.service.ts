/*
 * Searches by what a customer types: full results with page and filters, quick results, and
 * similar terms. All three put the text through the same private step, so that it stays one piece
 * of the address.
 */
import { inject, Service } from '@angular/core';
import { Produto, type ResultadoBusca, Filtro } from '@core/records/produto';
import { NEEDED, orNull } from '@core/records/shape';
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
      { produtos: [Produto], filtros: orNull([Filtro]) },
    );

  /**
   * The address of the full search with `/rapida` behind it. It takes no page or filter, and its
   * answer is typed without `filtros`.
   */
  quickSearchProdutosByTermo = (filialId: number, cdId: number, termo: string) =>
    this.api.get<{ produtos: Produto[] }>(
      'quickSearchProdutosByTermo',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/buscas/produtos/termo/${this.termo(termo)}/rapida`,
      { produtos: [Produto] },
    );

  getSuggestionsByTermo = (filialId: number, termo: string) =>
    this.api.get<{ termo: string }[]>(
      'getSuggestionsByTermo',
      this.api.filialUrl(filialId) + path`/buscas/semelhantes/termo/${this.termo(termo)}`,
      [{ termo: NEEDED }],
    );

  /** The search reads these signs as the ends of words. */
  replaceTermoBusca(termo: string) {
    // Trimming comes first, or outer spaces would become signs as well. Each character gives its
    // own `+`: `café & pão` becomes `café+++pão`.
    return termo.trim().replace(/[\\&/\s%?=]/g, '+');
  }

  /**
   * Replaces before it encodes. The other way round, the `%` signs of an encoded `é` would
   * themselves be turned into `+`.
   */
  private termo = (termo: string) => words(this.replaceTermoBusca(termo));
}
