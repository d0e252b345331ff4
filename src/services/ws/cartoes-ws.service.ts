/*
 * Lists the saved cards, finds the payment method for a card's first digits and deletes a saved
 * card. Of the three, just the deletion checks the answer's body with `refuseWhen`.
 */
import { inject, Service } from '@angular/core';
import type { TituloPagamento } from '@core/enums';
import { type BandeiraCartao, CartaoSalvo } from '@core/records/pagamento';
import { quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import { errorOrNoSuccess, WsAnswer, WsService } from '../clients/ws.service';

@Service()
export class CartoesWsService {
  private readonly ws = inject(WsService);

  /**
   * The list holds for one combination of branch, distribution centre and delivery type. The
   * customer isn't among the parameters.
   */
  getCartoesSalvos = (filialId: number, cdId: number, tipoEntregaId: number) =>
    this.ws.get<{ cartoes: CartaoSalvo[] }>(
      'getCartoesSalvos',
      path`/loja/clientes/cartoes/filial/${filialId}/centro_distribuicao/${cdId}/tipo_entrega/${tipoEntregaId}`,
      { cartoes: [CartaoSalvo] },
    );

  /** Which payment method the first digits of a card stand for. Without an answer one is chosen. */
  buscarBandeiraCartao = (cdId: number, bin: string, tipoPagamento: TituloPagamento) =>
    this.ws
      .post<BandeiraCartao>(
        'buscarBandeiraCartao',
        path`/loja/forma_pagamentos/cd/${cdId}/tipo_pagamento/${tipoPagamento}`,
        { bin },
        {},
      )
      .pipe(quietly);

  /**
   * An answer can arrive without the card having been deleted, so its body is checked with
   * `errorOrNoSuccess` before it counts.
   */
  deletarCartao = (id: number) =>
    this.ws
      .delete<WsAnswer>('deletarCartao', path`/loja/clientes/cartoes/${id}`, {})
      .pipe(this.ws.refuseWhen(errorOrNoSuccess));
}
