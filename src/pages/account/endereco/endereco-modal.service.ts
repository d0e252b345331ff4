import { inject, Service } from '@angular/core';
import type { Endereco } from '@core/records/cliente';
import { LateCodeService } from '@services/program/late-code.service';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { ModalService } from '@ui/modal/modal.service';

/** Has an address added, changed or deleted above the page. */
@Service()
export class EnderecoModalService {
  private readonly code = inject(LateCodeService);
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);
  private readonly enderecoFacade = inject(EnderecoFacade);

  /** Without an address the customer adds one. Ends when the modal is closed. */
  async editar(endereco?: Endereco) {
    const editar = await this.code.fetch(() => import('./editar-endereco.component'));
    if (!editar) return;
    this.enderecoFacade.selectEndereco(endereco?.id ?? null);
    const inputs = { isModalDesktop: true };
    await this.modalService.perguntar(editar.EditarEnderecoComponent, inputs, 'closeClicked', {
      showCloseButton: false,
      ariaLabel: endereco ? 'Editar Endereço' : 'Novo Endereço',
    });
  }

  /** Tells whether the address is gone. */
  async excluir(id: number): Promise<boolean> {
    const resposta = await this.dialogService.perguntar({
      title: 'Tem certeza que deseja excluir este endereço?',
      buttonConfirmText: 'Sim',
      buttonCancelText: 'Não',
    });
    return resposta === 'sim' && this.enderecoFacade.deleteEndereco(id);
  }
}
