/*
 * Reads the items of a shopping list page by page, changes one of them, and puts the whole list
 * into the cart by its id.
 */
import { inject, Service } from '@angular/core';
import { ResultadoInclusaoCarrinho } from '@core/records/carrinho';
import { type AlteracaoItemLista, ListaItem } from '@core/records/lista';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

@Service()
export class ListaItensApiService {
  private readonly api = inject(ApiService);

  /**
   * Null, undefined and 0 as departamentoId all ask for every department. List 7 with department 3
   * ends in /7/itens?page=1&departamento=3; the page is always there, so the addition can begin
   * with an ampersand.
   */
  getItensMinhaLista = (
    filialId: number,
    cdId: number,
    listaId: number,
    departamentoId?: number | null,
    page = 1,
  ) =>
    this.api.get<ListaItem[]>(
      'getItensMinhaLista',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/listas/personalizadas/${listaId}/itens?page=${page}` +
        (departamentoId ? path`&departamento=${departamentoId}` : ''),
      [ListaItem],
    );

  adicionarItensListaNoCarrinho = (filialId: number, cdId: number, listaId: number) =>
    this.api.post<ResultadoInclusaoCarrinho>(
      'adicionarItensListaNoCarrinho',
      this.api.filialAndCdUrl(filialId, cdId) + '/carrinhos/incluir_minha_lista',
      { minha_lista_id: listaId },
      ResultadoInclusaoCarrinho,
    );

  /**
   * Copies ListaItem for this call and sets the quantity just sent in it, which leaves the shared
   * ListaItem as it is.
   */
  atualizarItensMinhaLista = (item: AlteracaoItemLista, filialId: number, cdId: number) =>
    this.api.post<ListaItem>(
      'atualizarItensMinhaLista',
      this.api.filialAndCdUrl(filialId, cdId) + '/listas/personalizadas/atualizar-produto-lista',
      item,
      { ...ListaItem, quantidade: item.quantidade },
    );
}
