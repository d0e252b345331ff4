import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ModalService } from '@ui/modal/modal.service';
import { ValidarCepContainerComponent } from './validar-cep-container.component';

/** The question for the visitor's postcode, which stands before whatever needs its answer. */
@Service()
export class ValidarCepContainerService {
  private readonly modalService = inject(ModalService);
  private readonly router = inject(Router);
  private readonly filialFacade = inject(FilialFacade);

  /**
   * True: the branch delivers there. False: purchases are picked up. `CepFacade` holds the postcode
   * then, and `redirect` is opened. Undefined: the visitor has given none, and the one before stays.
   * `disabled` lets nobody out without an answer. A branch that sells nothing has no use for one.
   */
  async validarCep(redirect = '', disabled = false): Promise<boolean | undefined> {
    if (this.filialFacade.filial?.filial_sem_ecommerce) {
      await this.router.navigateByUrl(redirect);
      return undefined;
    }
    const entrega = await this.modalService.perguntar(
      ValidarCepContainerComponent,
      {},
      'validateSuccess',
      { bottom: true, disabled, showCloseButton: !disabled, ariaLabel: 'CEP' },
    );
    if (entrega === undefined) return undefined;
    const page = entrega === null ? '/' : redirect;
    if (page) await this.router.navigateByUrl(page);
    return entrega ?? undefined;
  }
}
