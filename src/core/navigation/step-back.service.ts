import { Location } from '@angular/common';
import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';

/** Steps back within the shop. Who came by a link has no page of the shop behind them. */
@Service()
export class StepBackService {
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly location = inject(Location);
  private readonly router = inject(Router);

  back() {
    if (this.canGoBack()) this.location.back();
    else void this.router.navigateByUrl('/', { replaceUrl: true });
  }

  /**
   * To the page that the one on screen was opened from; any other takes this one's place. What the
   * address says behind its "?" is kept.
   */
  backTo(page: string) {
    const address = this.router.createUrlTree([page], { queryParamsHandling: 'merge' });
    const { previousNavigation } = this.router.lastSuccessfulNavigation() ?? {};
    if (String(previousNavigation?.finalUrl) === String(address)) this.location.back();
    else void this.router.navigateByUrl(address, { replaceUrl: true });
  }

  canGoBack() {
    // Older browsers can't tell the shop's pages from others.
    const { navigation, history } = this.window as Partial<Window>;
    return navigation?.canGoBack ?? (history?.length ?? 0) > 1;
  }
}
