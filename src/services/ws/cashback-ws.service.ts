/*
 * Reads the cashback balance and statement and changes the cashback password. All three methods
 * pass the branch through the `filial` options, not in the path or the body.
 */
import { inject, Service } from '@angular/core';
import type { ExtratoCashbackLinha, SaldoCashback } from '@core/records/pagamento';
import { path } from '../clients/path';
import { errorOrNoSuccess, filial, WsAnswer, WsService } from '../clients/ws.service';

@Service()
export class CashbackWsService {
  private readonly ws = inject(WsService);

  getSaldoCashback = (filialId: number) =>
    this.ws.get<SaldoCashback>('getSaldoCashback', '/loja/cashback/saldo', {}, filial(filialId));

  /** Both dates as ISO text. */
  getExtratoCashback = (filialId: number, dataInicial: string, dataFinal: string) =>
    this.ws.get<{ extrato: ExtratoCashbackLinha[] }>(
      'getExtratoCashback',
      path`/loja/cashback/extrato/${dataInicial}/${dataFinal}`,
      { extrato: [{}] },
      filial(filialId),
    );

  /**
   * The one method here that changes something, and the one that checks the body: a response that
   * arrives doesn't yet count as a changed password.
   */
  alterarSenhaCashback = (filialId: number, novaSenha: string) =>
    this.ws
      .post<WsAnswer>(
        'alterarSenhaCashback',
        '/loja/cashback/alterar-senha',
        { nova_senha: novaSenha },
        {},
        filial(filialId),
      )
      .pipe(this.ws.refuseWhen(errorOrNoSuccess));
}
