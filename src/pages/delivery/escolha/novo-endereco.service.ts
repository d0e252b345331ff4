import { inject, Service } from '@angular/core';
import type { Endereco } from '@core/records/cliente';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { Subscription, take } from 'rxjs';

/** The address that a customer adds because the purchase needs one: the choice goes on with it. */
@Service()
export class NovoEnderecoService {
  private readonly facade = inject(EnderecoFacade);
  private pedido?: Subscription;
  private endereco?: Endereco;

  /** The customer is about to see the form. */
  pedir() {
    this.receber();
    this.pedido = this.facade.enderecoSalvo$
      .pipe(take(1))
      .subscribe((endereco) => (this.endereco = endereco));
  }

  /** What has come of it, once. */
  receber(): Endereco | undefined {
    const { endereco } = this;
    this.pedido?.unsubscribe();
    this.endereco = undefined;
    return endereco;
  }
}
