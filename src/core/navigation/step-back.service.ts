import { Location } from '@angular/common';
import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { PageChangeService } from './page-change.service';

/** Steps back within the shop. Who came by a link has no page of the shop behind them. */
@Service()
export class StepBackService {
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly pageChange = inject(PageChangeService);
  /** From the press until the page before stands. */
  isStepping = false;

  back() {
    if (this.canGoBack()) void this.step();
    else void this.router.navigateByUrl('/', { replaceUrl: true });
  }

  /**
   * To the page that the one on screen was opened from; any other takes this one's place. What the
   * address says behind its "?" is kept.
   */
  backTo(page: string) {
    const { queryParams } = this.router.parseUrl(page);
    const address = this.router.createUrlTree([page.split('?')[0]], {
      queryParams,
      queryParamsHandling: 'merge',
    });
    if (this.getPathBefore() === page.split('?')[0]) void this.step();
    else void this.router.navigateByUrl(address, { replaceUrl: true });
  }

  canGoBack() {
    // Older browsers can't tell the shop's pages from others.
    const { navigation, history } = this.window as Partial<Window>;
    return navigation?.canGoBack ?? (history?.length ?? 0) > 1;
  }

  /** Older browsers know nothing of the pages before: there it is where the last link was pressed. */
  private getPathBefore() {
    const { navigation } = this.window as Partial<Window>;
    const { previousNavigation } = this.router.lastSuccessfulNavigation() ?? {};
    const before = navigation?.currentEntry
      ? navigation.entries()[navigation.currentEntry.index - 1]?.url
      : String(previousNavigation?.finalUrl ?? '');
    return before && new URL(before, location.origin).pathname;
  }

  /** The page before takes a moment to come: until then a press again is the same press. */
  private async step() {
    if (this.isStepping) return;
    this.isStepping = true;
    this.location.back();
    await this.pageChange.nextPage();
    this.isStepping = false;
  }
}
