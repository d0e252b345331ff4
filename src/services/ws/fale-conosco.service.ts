import { inject, Service } from '@angular/core';
import type { Assunto, MensagemContato } from '@core/records/atendimento';
import { errorOrNoSuccess, WsAnswer, WsService } from '../clients/ws.service';

@Service()
export class FaleConoscoService {
  private readonly ws = inject(WsService);

  getAssuntos = () =>
    this.ws.get<{ assuntos: Assunto[] }>('getAssuntos', '/loja/assuntos/listagem');

  enviarMensagem = (body: MensagemContato) =>
    this.ws
      .post<WsAnswer | null>('enviarMensagem', '/loja/painel-mensagens/add', body)
      .pipe(this.ws.refuseWhen(errorOrNoSuccess));
}
