import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { StepBackService } from '@core/navigation/step-back.service';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';

/**
 * Type and slot are chosen aside from the review of the purchase, or from its payment: the pages for
 * it take each other's place, and a step back from the last one leads to where the first was opened.
 */
@Service({ autoProvided: false })
export class DesvioDoCheckoutService {
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly compra = toSignal(inject(CompraEmProcessoFacade).compraEmProcesso$);
  private readonly origem: string;

  constructor() {
    const { extras, previousNavigation } = this.router.currentNavigation() ?? {};
    this.origem = extras?.state?.['origem'] ?? String(previousNavigation?.finalUrl ?? '');
  }

  irPara(page: string) {
    return this.router.navigateByUrl(page, {
      replaceUrl: true,
      state: { origem: this.origem },
    });
  }

  concluir() {
    const destino = this.compra() ? '/pagamento' : '/resumo-compra';
    if (destino === this.origem) this.stepBack.back();
    else void this.router.navigateByUrl(destino, { replaceUrl: true });
  }
}
