/*
 * Asks for the loyalty offer of one order, by branch and order id; the answer holds a single
 * `desconto` in the shape of `DescontoFidelidade`, not a list.
 */
import { inject, Service } from '@angular/core';
import { DescontoFidelidade } from '@core/records/pagamento';
import { path } from '../clients/path';
import { WsService } from '../clients/ws.service';

@Service()
export class FidelidadeWsService {
  private readonly ws = inject(WsService);

  getOfertasFidelidade = (filialId: number, compraId: number) =>
    this.ws.get<{ desconto: DescontoFidelidade }>(
      'getOfertasFidelidade',
      path`/loja/compras/verificarOfertas/${filialId}/${compraId}`,
      { desconto: DescontoFidelidade },
    );
}
