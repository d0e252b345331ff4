/*
 * Fetches the questions of a branch and sends the customer's answers back in one request.
 */
import { inject, Service } from '@angular/core';
import { Pergunta, type PerguntaResposta } from '@core/records/entrega';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

/** What the branch asks with a purchase. */
@Service()
export class PerguntasApiService {
  private readonly api = inject(ApiService);

  /**
   * Without a cdId, or with 0, the address ends in /clientes/perguntas; with 4 it goes on with
   * /cd/4.
   */
  getPerguntas = (filialId: number, cdId?: number) =>
    this.api.get<Pergunta[]>(
      'getPerguntas',
      this.api.filialUrl(filialId) + '/clientes/perguntas' + (cdId ? path`/cd/${cdId}` : ''),
      [Pergunta],
    );

  salvarRespostas = (filialId: number, respostas: PerguntaResposta[]) =>
    this.api.post<boolean>(
      'salvarRespostas',
      this.api.filialUrl(filialId) + '/clientes/perguntas/respostas/adicionar',
      respostas,
      false,
    );
}
