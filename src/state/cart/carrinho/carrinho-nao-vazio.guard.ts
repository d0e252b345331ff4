import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { filter } from 'rxjs';
import { CarrinhoSelectors } from './carrinho.selectors';

/** There is nothing to review in an empty cart, nor in one that can't be had. */
@Service()
export class CarrinhoNaoVazioGuard {
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  canActivate() {
    const loja = this.router.parseUrl('/loja');
    const quantidade$ = this.store
      .select(CarrinhoSelectors.getQuantidadeLida)
      .pipe(filter((quantidade) => quantidade !== null));
    return decideWhenReady([quantidade$], (quantidade) => quantidade > 0 || loja);
  }
}
