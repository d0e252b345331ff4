import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { FilialFacade } from '@state/context/filial/filial.facade';

/** The storefront has one home: the branch's own only in place of the configurable one. */
@Service()
export class SiteLojaGuard {
  private readonly router = inject(Router);
  private readonly isApp = inject(IsApp);
  private readonly filialFacade = inject(FilialFacade);

  canActivate() {
    return decideWhenReady(
      [this.filialFacade.filial$],
      ({ exibe_home_omni }) => this.isApp || !exibe_home_omni || this.router.parseUrl('/'),
    );
  }
}
