import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { IsApp } from '@core/settings/tokens';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';

/** Leaves a page whose address names something that the store doesn't have. */
@Service()
export class IndisponivelService {
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly dialog = inject(DialogService);
  private readonly isApp = inject(IsApp);

  /** The explanation stands over the page to which the customer returns. */
  sair({ status }: Failure, explicacao: DialogConfig) {
    // The storefront shows its own page for what it can't find.
    if (status === 404 && !this.isApp) return;
    void this.dialog.perguntar({ ...explicacao, showCloseButton: true });
    if (this.router.lastSuccessfulNavigation()?.previousNavigation) this.location.back();
    else void this.router.navigateByUrl('/', { replaceUrl: true });
  }
}
