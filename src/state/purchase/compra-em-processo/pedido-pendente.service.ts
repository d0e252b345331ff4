import { inject, Service } from '@angular/core';
import { Storage } from '@core/storage/storage';

const KEY = 'pedido-pendente';

/**
 * The purchase that this device has sent, until the customer has seen the order. It is kept on the
 * device: phones end the shop while the customer pays in the bank's app.
 */
@Service()
export class PedidoPendenteService {
  private readonly storage = inject(Storage);

  get compraId(): number | null {
    return Number(this.storage.getItem(KEY)) || null;
  }

  anotar(compraId: number) {
    this.storage.setItem(KEY, String(compraId));
  }

  esquecer() {
    this.storage.removeItem(KEY);
  }
}
