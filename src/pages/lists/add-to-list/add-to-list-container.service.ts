import { inject, Service } from '@angular/core';
import { ExigirLoginService } from '@state/context/cliente/exigir-login.service';
import { ModalService } from '@ui/modal/modal.service';
import type { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import type { ProdutoCard } from '@widgets/product-card/produto-changed-event';

/** The choice of a list for a product; its code comes with the first press. */
@Service()
export class AddToListContainerService implements AdicionarNaLista {
  private readonly modalService = inject(ModalService);
  private readonly login = inject(ExigirLoginService);

  async adicionarNaLista(product: ProdutoCard) {
    if (!this.login.exigir()) return;
    const { AddToListContainerComponent } = await import('./add-to-list-container.component');
    await this.modalService.perguntar(AddToListContainerComponent, { product }, 'addedToList', {
      bottom: true,
      ariaLabel: 'Adicionar à Lista',
    });
  }
}
