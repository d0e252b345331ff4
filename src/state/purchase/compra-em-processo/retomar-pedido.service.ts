import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { navigationSettled } from '@core/navigation/navigation-settled';
import { stillOpen } from '@core/navigation/still-open';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { firstValueFrom } from 'rxjs';
import { PedidoPendenteService } from './pedido-pendente.service';
import { SituacaoDaCompraService } from './situacao-da-compra.service';

/** The start of the shop leads to the order that was on its way, or being paid, when the shop ended. */
@Service()
export class RetomarPedidoService {
  private readonly router = inject(Router);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly pedidoPendente = inject(PedidoPendenteService);
  private readonly situacaoDaCompra = inject(SituacaoDaCompraService);
  private readonly compraEmProcesso = inject(CompraEmProcessoService);

  async retomar(filialId: number) {
    const { compraId } = this.pedidoPendente;
    if (!compraId || !this.clienteToken.getToken()) return;
    if (!this.router.navigated) await firstValueFrom(navigationSettled(this.router));
    if (!/^\/(home)?([?#]|$)/.test(this.router.url)) return;
    // A link or a notification that opens the shop goes first.
    const isNoInicio = stillOpen(this.router);
    const situacao$ = this.situacaoDaCompra.esclarecer(filialId, compraId);
    // Without an answer the next start asks again.
    const situacao = await firstValueFrom(situacao$).catch(() => null);
    if (typeof situacao === 'string') this.pedidoPendente.esquecer();
    if (!situacao || !isNoInicio()) return;
    if (situacao === 'em processo') void this.compraEmProcesso.askFinalizarCompraEmProcesso();
    else if (situacao !== 'cancelada') {
      void this.router.navigateByUrl(
        situacao.efetuar_pagamento
          ? '/pagamento/carteira-digital'
          : `/compra-finalizada/${situacao.id}`,
      );
    }
  }
}
