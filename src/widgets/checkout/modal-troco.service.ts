import { inject, Service } from '@angular/core';
import { ModalService } from '@ui/modal/modal.service';
import { ModalTrocoComponent } from './modal-troco.component';

@Service()
export class ModalTrocoService {
  private readonly modalService = inject(ModalService);

  /**
   * Answers with the cash that the customer will hand over, never less than the total. Whoever
   * closes the question leaves an earlier answer as it was, or needs no change.
   */
  async selecionarTroco(totalCompra: number, valorTroco = 0): Promise<number> {
    const valor = await this.modalService.perguntar(
      ModalTrocoComponent,
      { totalCompra, valorTroco },
      'alterarValorTrocoEvent',
      { ariaLabel: 'Troco' },
    );
    return valor ?? Math.max(valorTroco, totalCompra);
  }
}
