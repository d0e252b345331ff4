/*
 * Turns the name of an action into what happens to an order: a question, a modal, a navigation or
 * a call to a facade. `fazer` looks the handler up in a table and starts it without waiting for
 * its outcome. It doesn't look at the rights of the order, so callers offer only what `podeFazer`
 * lets through. Following a delivery isn't in the table and has its own method.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { formatDecimal } from '@core/format/text';
import { texto } from '@core/html/texto';
import type { Compra } from '@core/records/compra';
import { IframeService } from '@services/phone/iframe.service';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { ModalService } from '@ui/modal/modal.service';
import { type AcaoDaCompra, enderecoDeRastreio } from './acoes-da-compra';
import { CancelarCompraModalComponent } from './cancelar-compra-modal.component';

/** Does what a customer can do with an order, whichever screen offers it. */
@Service()
export class AcoesCompraService {
  private readonly router = inject(Router);
  private readonly dialog = inject(DialogService);
  private readonly modal = inject(ModalService);
  private readonly iframe = inject(IframeService);
  private readonly compraEmProcesso = inject(CompraEmProcessoService);
  private readonly compraEmProcessoFacade = inject(CompraEmProcessoFacade);
  private readonly compraFacade = inject(CompraFacade);

  /**
   * Keyed by every `AcaoDaCompra`, so a new action doesn't compile until it has a handler here.
   */
  private readonly acoes: Record<AcaoDaCompra, (compra: Compra) => unknown> = {
    repetir: (compra) => this.repetir(compra),
    trocar: ({ id }) =>
      this.router.navigate(['/minha-conta/pedidos/solicitar-troca-ou-devolucao', id]),
    pagar: (compra) => this.pagar(compra),
    // The modal cancels the order itself, so its answer needs no handling here.
    cancelar: (compra) =>
      this.modal.perguntar(CancelarCompraModalComponent, { compra }, 'confirmarCancelamento', {
        ariaLabel: 'Cancelar compra',
      }),
  };

  fazer(acao: AcaoDaCompra, compra: Compra) {
    this.acoes[acao](compra);
  }

  /** Follows the delivery, outside the shop. */
  rastrear(compra: Compra) {
    // Null unless the order is on its way and has a web address; then nothing opens.
    const endereco = enderecoDeRastreio(compra);
    if (endereco) void this.iframe.open(endereco, { navigateHomeOnClose: false });
  }

  /** What was begun or paid on another device isn't known here yet. */
  private pagar({ id }: Compra) {
    // Both loads are started before the redirect is asked for, and are skipped when a purchase in
    // progress is already known.
    if (!this.compraEmProcesso.temCompraEmProcesso) {
      this.compraEmProcessoFacade.getCompraEmProcesso();
      this.compraFacade.getCompra(id);
    }
    this.compraEmProcesso.redirecionarParaPagamento();
  }

  private async repetir({ id, produtos }: Compra) {
    // Comes before the question, so nobody confirms a repeat that the cart can't take.
    if (!this.compraEmProcesso.podeAlterarCarrinho()) return;
    // Counts units over all products: quantities 2 and 3 are announced as 5.
    const itens = produtos.reduce((soma, { quantidade }) => soma + quantidade, 0);
    const resposta = await this.dialog.perguntar(
      {
        title: 'Deseja repetir a compra?',
        subTitle: texto`Deseja fazer novamente a compra dos ${formatDecimal(itens)} itens?`,
        buttonCancelText: 'Cancelar',
        buttonConfirmText: 'Repetir a compra',
      },
      { esperarSair: true },
    );
    if (resposta === 'sim') this.compraFacade.repetirCompra(id);
  }
}
