import { inject, Service } from '@angular/core';
import { Storage } from '@core/storage/storage';
import { SessaoService } from '@state/context/sessao/sessao.service';

const KEY = 'carrinho-a-conciliar';

/**
 * The visitor's cart, until a login is over that has settled for it or for the customer's. From the
 * login on nothing else tells of it: the back end answers for the customer's. Who has two is asked in
 * one tab alone; if that is closed before the answer, the next start asks.
 */
@Service()
export class CarrinhoAConciliarService {
  private readonly storage = inject(Storage);
  private readonly sessaoService = inject(SessaoService);

  /** Whether it is this tab's turn to ask, once that is known. */
  private vez?: Promise<boolean>;
  private cederVez?: () => void;

  existe() {
    const sessaoId = this.sessaoService.getSessaoId();
    return !!sessaoId && this.storage.getItem(KEY) === sessaoId;
  }

  lembrar() {
    this.storage.setItem(KEY, this.sessaoService.getSessaoId());
  }

  /** Whether there is one that no other tab takes care of: from now on this one does. */
  async assumir(): Promise<boolean> {
    return this.existe() && this.pedirVez();
  }

  esquecer() {
    this.storage.removeItem(KEY);
    this.cederVez?.();
    this.vez = this.cederVez = undefined;
  }

  /** The browser gives the turn back when the tab is closed. */
  private async pedirVez(): Promise<boolean> {
    // Missing at an address without encryption, and refused where cookies are.
    if (!('locks' in navigator)) return true;
    this.vez ??= new Promise((resolve) => {
      navigator.locks
        .request(KEY, { ifAvailable: true }, (lock) => {
          resolve(!!lock);
          return lock && new Promise<void>((ceder) => (this.cederVez = ceder));
        })
        .catch(() => resolve(true));
    });
    const isMinha = await this.vez;
    if (!isMinha) this.vez = undefined;
    return isMinha;
  }
}
