import { inject, Service } from '@angular/core';
import { Storage } from '@core/storage/storage';
import { SessaoService } from '@state/context/sessao/sessao.service';

const KEY = 'carrinho-a-conciliar';

/**
 * The visitor's cart that a login has found, until one of the two carts is settled for. After a
 * reload nothing else tells of it: the back end answers for the customer's.
 */
@Service()
export class CarrinhoAConciliarService {
  private readonly storage = inject(Storage);
  private readonly sessaoService = inject(SessaoService);

  existe() {
    const sessaoId = this.sessaoService.getSessaoId();
    return !!sessaoId && this.storage.getItem(KEY) === sessaoId;
  }

  lembrar() {
    this.storage.setItem(KEY, this.sessaoService.getSessaoId());
  }

  esquecer() {
    this.storage.removeItem(KEY);
  }
}
