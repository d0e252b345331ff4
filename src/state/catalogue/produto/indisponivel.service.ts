import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { StepBackService } from '@core/navigation/step-back.service';
import { IsApp } from '@core/settings/tokens';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';

export const PRODUTO_INDISPONIVEL: DialogConfig = {
  title: 'Produto Indisponível',
  subTitle: 'Infelizmente este produto não está disponível na Loja selecionada',
};

/** Leaves a page whose address names something that the branch doesn't have. */
@Service()
export class IndisponivelService {
  private readonly stepBack = inject(StepBackService);
  private readonly dialog = inject(DialogService);
  private readonly isApp = inject(IsApp);
  private readonly router = inject(Router);
  private readonly window = inject(DOCUMENT).defaultView;

  /** The explanation stands over the page to which the customer returns. */
  sair({ status }: Failure, explicacao: DialogConfig) {
    // The storefront shows its own page for what it can't find.
    if (status === 404 && !this.isApp) return;
    void this.dialog.perguntar({ ...explicacao, showCloseButton: true });
    if (this.isRecemCarregada()) void this.router.navigateByUrl('/', { replaceUrl: true });
    else this.stepBack.back();
  }

  /**
   * The page before this one was shown by an earlier run of the program: stepping back would start it
   * anew, without the explanation.
   */
  private isRecemCarregada() {
    const { navigation } = this.window as Partial<Window>;
    const atual = navigation?.currentEntry?.index ?? 0;
    return navigation?.entries()[atual - 1]?.sameDocument === false;
  }
}
