/*
 * Opens the choice of a list for a product in a modal. The login has to be there first, and then
 * the code of the component has to arrive; if either is missing, the call ends without opening
 * anything.
 */
import { inject, Service } from '@angular/core';
import { LateCodeService } from '@services/program/late-code.service';
import { ExigirLoginService } from '@state/context/cliente/exigir-login.service';
import { ModalService } from '@ui/modal/modal.service';
import type { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import type { ProdutoCard } from '@widgets/product-card/produto-changed-event';

/** The choice of a list for a product; its code comes with the first press. */
@Service()
export class AddToListContainerService implements AdicionarNaLista {
  private readonly code = inject(LateCodeService);
  private readonly modalService = inject(ModalService);
  private readonly login = inject(ExigirLoginService);

  async adicionarNaLista(product: ProdutoCard) {
    if (!this.login.exigir()) return;
    const escolha = await this.code.fetch(() => import('./add-to-list-container.component'));
    if (!escolha) return;
    const { AddToListContainerComponent } = escolha;
    // "product" and "addedToList" are an input and an output of the component, so renaming either
    // there means changing it here.
    await this.modalService.perguntar(AddToListContainerComponent, { product }, 'addedToList', {
      bottom: true,
      ariaLabel: 'Adicionar à Lista',
    });
  }
}
