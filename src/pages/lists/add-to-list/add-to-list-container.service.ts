import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ModalService } from '@ui/modal/modal.service';
import type { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import type { ProdutoCard } from '@widgets/product-card/produto-changed-event';
import { firstValueFrom } from 'rxjs';

/** The choice of a list for a product; its code comes with the first press. */
@Service()
export class AddToListContainerService implements AdicionarNaLista {
  private readonly router = inject(Router);
  private readonly modalService = inject(ModalService);
  private readonly isLogged$ = inject(ClienteFacade).isLogged$;

  async adicionarNaLista(product: ProdutoCard) {
    if (!(await firstValueFrom(this.isLogged$))) {
      await this.router.navigateByUrl('/login');
      return;
    }
    const { AddToListContainerComponent } = await import('./add-to-list-container.component');
    await this.modalService.perguntar(AddToListContainerComponent, { product }, 'addedToList', {
      bottom: true,
      ariaLabel: 'Adicionar à Lista',
    });
  }
}
