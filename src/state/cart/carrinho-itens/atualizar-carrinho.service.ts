/*
 * Turns what cards tell into payloads and hands them to the facade of the cart lines. Setting one
 * line, setting many and deleting first ask whether the cart may be changed and otherwise do
 * nothing. The two methods that begin with atualiza pass a finished payload on without asking, so
 * a caller that uses them directly has to ask itself.
 */
import { inject, Service } from '@angular/core';
import type { CarrinhoItemPayload, CarrinhoVariosItensPayload } from '@core/records/carrinho';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { CarrinhoItensFacade } from './carrinho-itens.facade';
import { inclui, type ProdutoAlterado } from './mudanca';

/** What a card tells when the customer wants another quantity, measure or note. */
export interface MudancaNoCard {
  event: Pick<Event, 'type'>;
  quantity: number;
  produto?: ProdutoAlterado;
}

/** The one way in which pages change the cart. While a purchase is in progress they can't. */
@Service()
export class AtualizarCarrinhoService {
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly compraEmProcessoService = inject(CompraEmProcessoService);

  setItemCarrinho({ event, quantity, produto }: MudancaNoCard) {
    if (!this.compraEmProcessoService.podeAlterarCarrinho() || !produto) return;
    const payload = getPayload(produto, quantity);
    // Nothing can be taken out of what has no line.
    if (!payload.quantidade && !payload.item_id) return;
    const adicionou = payload.quantidade > 0 && inclui(event);
    this.atualizaItemCarrinho(payload, adicionou, produto);
  }

  setListaItensCarrinho(events: MudancaNoCard[]) {
    if (!this.compraEmProcessoService.podeAlterarCarrinho()) return;
    // An entry without a product yields an empty array, which flatMap leaves out. Quantities go
    // through as they are, unlike in getPayload.
    this.atualizaListaItensCarrinho(
      events.flatMap(({ produto, quantity }) =>
        produto
          ? {
              mercadoria_id: produto.produto_id || produto.oferta_id || 0,
              quantidade: quantity,
              tipo: produto.tipo || 1,
            }
          : [],
      ),
    );
  }

  deleteItemCarrinho(itemId: number) {
    if (!this.compraEmProcessoService.podeAlterarCarrinho()) return;
    this.carrinhoItensFacade.removerItemCarrinho(itemId);
  }

  atualizaItemCarrinho(
    payload: CarrinhoItemPayload,
    exibirMensagemAdicionado: boolean,
    produto?: ProdutoAlterado,
  ) {
    this.carrinhoItensFacade.setItemCarrinho(payload, exibirMensagemAdicionado, produto);
  }

  atualizaListaItensCarrinho(payload: CarrinhoVariosItensPayload[]) {
    void this.carrinhoItensFacade.setListaItensCarrinho(payload);
  }
}

function getPayload(produto: ProdutoAlterado, quantity: number): CarrinhoItemPayload {
  const { produto_id, mercadoria_id, oferta_id, observacao, tipo, item_id } = produto;
  const { habilitar_seletor_unidade_peso, seletor_medida_id } = produto;
  // The first id that isn't 0 or missing wins. A quantity of -1 becomes 0, which together with an
  // item_id is still sent. An item_id that came as the text '123' becomes 123, while a missing one
  // stays undefined. The measure is left out altogether unless the product can be weighed.
  return {
    mercadoria_id: produto_id || mercadoria_id || oferta_id || 0,
    quantidade: Math.max(0, quantity),
    observacao: observacao ?? '',
    tipo: tipo || 1,
    item_id: item_id && Number(item_id),
    ...(habilitar_seletor_unidade_peso && { seletor_medida_id }),
  };
}
