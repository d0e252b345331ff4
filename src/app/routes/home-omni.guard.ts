import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { FilialFacade } from '@state/context/filial/filial.facade';

/** Without the configurable home, the branch's own home is the start page, if it sells anything. */
@Service()
export class HomeOmniGuard {
  private readonly router = inject(Router);
  private readonly filialFacade = inject(FilialFacade);

  canActivate() {
    return decideWhenReady(
      [this.filialFacade.filial$],
      ({ exibe_home_omni, filial_sem_ecommerce }) =>
        exibe_home_omni || filial_sem_ecommerce || this.router.parseUrl('/loja'),
    );
  }
}
