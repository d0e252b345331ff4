import { inject, Service } from '@angular/core';
import { Storage } from '@core/storage/storage';
import { parseISO } from 'date-fns';

const KEY = 'relogio-da-compra';

/**
 * How far the branch's clock is ahead of this device's, as the answer to an order tells. It is kept
 * with its purchase: phones drop the shop while the customer pays in the bank's app.
 */
@Service()
export class RelogioDaCompraService {
  private readonly storage = inject(Storage);

  acertar(compraId: number, horaDaLoja: string) {
    const adiantamento = parseISO(horaDaLoja).getTime() - Date.now();
    this.storage.setItem(KEY, `${compraId} ${adiantamento}`);
  }

  esquecer() {
    this.storage.removeItem(KEY);
  }

  /** In milliseconds; nothing when nobody has told. */
  getAdiantamento(compraId: number): number | undefined {
    const [id, adiantamento] = (this.storage.getItem(KEY) ?? '').split(' ').map(Number);
    return id === compraId && Number.isFinite(adiantamento) ? adiantamento : undefined;
  }
}
