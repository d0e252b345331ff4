import { inject, Service } from '@angular/core';
import { NavigationBehaviorOptions, Router } from '@angular/router';
import type { CompraEmProcesso } from '@core/records/compra';
import { Store } from '@ngrx/store';
import { MessageService } from '@ui/message/message.service';
import { CompraEmProcessoActions } from './compra-em-processo.actions';
import { PagamentoDigitalService } from './pagamento-digital.service';

/** A purchase that a digital wallet may still pay makes no room for another one. */
@Service()
export class PagamentoPendenteService {
  private readonly store = inject(Store);
  private readonly pagamentoDigital = inject(PagamentoDigitalService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);

  /** Tells whether the purchase is such a one; then it leads the customer to the payment. */
  impede(compra?: CompraEmProcesso | null, extras?: NavigationBehaviorOptions): boolean {
    if (!this.pagamentoDigital.isPendente(compra)) return false;
    void this.messageService.openInfoMessage(
      'Você tem uma compra aguardando pagamento. Conclua ou cancele o pagamento para continuar.',
    );
    // The page opens for the purchase that the state tells of.
    this.store.dispatch(CompraEmProcessoActions.getCompraEmProcesso());
    void this.router.navigateByUrl('/pagamento/carteira-digital', extras);
    return true;
  }
}
