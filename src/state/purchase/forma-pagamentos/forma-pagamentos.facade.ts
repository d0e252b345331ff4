import { Service } from '@angular/core';
import type { FormaPagamento } from '@core/records/pagamento';
import { Observable, of } from 'rxjs';

@Service()
export class FormaPagamentosFacade {
  /** The payment methods of the purchase; empty until they have loaded. */
  readonly formaPagamentos$: Observable<FormaPagamento[]> = of([]);
}
