import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, GuardResult, Router, RouterStateSnapshot } from '@angular/router';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { MessageService } from '@ui/message/message.service';
import { FilialFacade } from './filial.facade';

/** A branch without an online shop has a home page and no products. */
@Service()
export class FilialSemEcommerceGuard {
  private readonly router = inject(Router);
  private readonly filialFacade = inject(FilialFacade);
  private readonly messageService = inject(MessageService);

  canActivate(_: ActivatedRouteSnapshot, { url }: RouterStateSnapshot) {
    return decideWhenReady(
      [this.filialFacade.filial$],
      ({ filial_sem_ecommerce }) => !filial_sem_ecommerce || this.refuse(url),
    );
  }

  /** Says why nothing opens, unless the shop's home is what the customer was led to. */
  private refuse(url: string): GuardResult {
    if (url !== '/loja') {
      void this.messageService.openInfoMessage('Esta loja não vende pela internet.', 3);
    }
    return this.router.parseUrl('/home');
  }
}
