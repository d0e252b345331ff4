import { inject, Service } from '@angular/core';
import { ModalService } from '@ui/modal/modal.service';
import { ModalTrocoComponent } from './modal-troco.component';

@Service()
export class ModalTrocoService {
  private readonly modalService = inject(ModalService);

  /**
   * Answers with the cash that the customer will hand over, or with null where that is the total.
   * Whoever closes the question leaves an earlier answer as it was, or needs no change.
   */
  async selecionarTroco(totalCompra: number, valorTroco: number | null): Promise<number | null> {
    const valor = await this.modalService.perguntar(
      ModalTrocoComponent,
      { totalCompra, valorTroco: valorTroco ?? totalCompra },
      'alterarValorTrocoEvent',
      { ariaLabel: 'Troco' },
    );
    const escolhido = valor ?? valorTroco ?? 0;
    return escolhido > totalCompra ? escolhido : null;
  }
}
