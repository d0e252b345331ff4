/*
 * Fetches the subjects for a contact message and sends the message itself.
 */
import { inject, Service } from '@angular/core';
import type { Assunto, MensagemContato } from '@core/records/atendimento';
import { NEEDED } from '@core/records/shape';
import { mayHaveArrived } from '../clients/http-error.interceptor';
import { errorOrNoSuccess, WsAnswer, WsService } from '../clients/ws.service';

@Service()
export class FaleConoscoService {
  private readonly ws = inject(WsService);

  getAssuntos = () =>
    this.ws.get<{ assuntos: Assunto[] }>('getAssuntos', '/loja/assuntos/listagem', {
      assuntos: [{ id: NEEDED, descricao: '' }],
    });

  /**
   * `refuseWhen` stands before `mayHaveArrived`, so what it makes of the answer passes through the
   * latter, too. The text given there names what was sent.
   */
  enviarMensagem = (body: MensagemContato) =>
    this.ws
      .post<WsAnswer>('enviarMensagem', '/loja/painel-mensagens/add', body, {})
      .pipe(this.ws.refuseWhen(errorOrNoSuccess), mayHaveArrived('a sua mensagem'));
}
