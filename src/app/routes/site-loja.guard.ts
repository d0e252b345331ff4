import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { IsApp } from '@core/settings/tokens';

/** The branch's own home is the phone app's. */
@Service()
export class SiteLojaGuard {
  private readonly router = inject(Router);
  private readonly isApp = inject(IsApp);

  canActivate() {
    return this.isApp || this.router.parseUrl('/');
  }
}
