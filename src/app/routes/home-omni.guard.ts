import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { FilialFacade } from '@state/context/filial/filial.facade';

/**
 * Without the configurable home, the branch's own home is the start page, wherever it can be
 * entered.
 */
@Service()
export class HomeOmniGuard {
  private readonly router = inject(Router);
  private readonly filialFacade = inject(FilialFacade);
  private readonly isApp = inject(IsApp);

  canActivate() {
    return decideWhenReady([this.filialFacade.filial$], (filial) => {
      const hasStoreHome = this.isApp && !filial.filial_sem_ecommerce;
      return filial.exibe_home_omni || !hasStoreHome || this.router.parseUrl('/loja');
    });
  }
}
