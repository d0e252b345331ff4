import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { FilialFacade } from './filial.facade';

/** A branch without an online shop has a home page and no products. */
@Service()
export class FilialSemEcommerceGuard {
  private readonly router = inject(Router);
  private readonly filialFacade = inject(FilialFacade);

  canActivate() {
    return decideWhenReady(
      [this.filialFacade.filial$],
      ({ filial_sem_ecommerce }) => !filial_sem_ecommerce || this.router.parseUrl('/home'),
    );
  }
}
