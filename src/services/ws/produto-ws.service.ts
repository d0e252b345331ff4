/*
 * Sends a customer's product review. There is no `refuseWhen`, so an answer without a stored
 * review still reaches the caller as an ordinary value, and the caller has to look at the id and
 * may find a `message`.
 */
import { inject, Service } from '@angular/core';
import type { ProdutoComentario } from '@core/records/produto';
import { mayHaveArrived } from '../clients/http-error.interceptor';
import { WsService } from '../clients/ws.service';

@Service()
export class ProdutoWsService {
  private readonly ws = inject(WsService);

  /** The review was stored when the answer's `produtoComentario` has an id. */
  addAvaliacao = (avaliacao: ProdutoComentario) =>
    this.ws
      .post<{ produtoComentario?: { id?: number }; message?: string }>(
        'addAvaliacao',
        '/loja/produto-comentarios/add',
        avaliacao,
        {},
      )
      .pipe(mayHaveArrived('a sua avaliação'));
}
