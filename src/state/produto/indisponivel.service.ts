import { inject, Service } from '@angular/core';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Failure } from '@core/failures/failure';
import { IsApp } from '@core/settings/tokens';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';

/** Leaves a page whose address names something that the store doesn't have. */
@Service()
export class IndisponivelService {
  private readonly stepBack = inject(StepBackService);
  private readonly dialog = inject(DialogService);
  private readonly isApp = inject(IsApp);

  /** The explanation stands over the page to which the customer returns. */
  sair({ status }: Failure, explicacao: DialogConfig) {
    // The storefront shows its own page for what it can't find.
    if (status === 404 && !this.isApp) return;
    void this.dialog.perguntar({ ...explicacao, showCloseButton: true });
    this.stepBack.back();
  }
}
