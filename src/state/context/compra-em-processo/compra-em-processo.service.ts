import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { DialogService } from '@ui/dialog/dialog.service';
import { CompraEmProcessoFacade } from './compra-em-processo.facade';
import { PagamentoDigitalService } from './pagamento-digital.service';

/** While a purchase is in progress, the cart stays as it is. */
@Service()
export class CompraEmProcessoService {
  private readonly dialogService = inject(DialogService);
  private readonly router = inject(Router);
  private readonly pagamentoDigital = inject(PagamentoDigitalService);
  private readonly compra = toSignal(inject(CompraEmProcessoFacade).compraEmProcesso$);

  /** Only tells; who is about to change the cart calls `podeAlterarCarrinho`. */
  get temCompraEmProcesso(): boolean {
    return !!this.compra();
  }

  /** A payment by digital wallet is under way. */
  get temPagamentoDigitalPendente(): boolean {
    return this.pagamentoDigital.isPendente(this.compra());
  }

  /**
   * To be asked once for each thing that the customer does to the cart. A no is explained: the
   * customer may go on with the purchase.
   */
  podeAlterarCarrinho(): boolean {
    if (!this.temCompraEmProcesso) return true;
    void this.askFinalizarCompraEmProcesso();
    return false;
  }

  async askFinalizarCompraEmProcesso() {
    const resposta = await this.dialogService.perguntar(
      {
        title: 'Compra não finalizada',
        subTitle: 'Sua compra está em processo de finalização. Deseja continuar o processo?',
        buttonConfirmText: 'Sim',
        buttonCancelText: 'Agora não',
      },
      { esperarSair: true },
    );
    if (resposta === 'sim') this.redirecionarParaPagamento();
  }

  redirecionarParaPagamento() {
    void this.router.navigateByUrl(
      this.temPagamentoDigitalPendente ? '/pagamento/carteira-digital' : '/pagamento',
    );
  }
}
