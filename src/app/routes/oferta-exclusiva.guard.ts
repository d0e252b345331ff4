/*
 * Passes most addresses untouched and leaves the others to AuthGuard, whose answer is returned as
 * it is. The whole target address is searched, so '/oferta/oferta-exclusiva' asks for a login and
 * '/oferta/natal' doesn't.
 */
import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, RouterStateSnapshot } from '@angular/router';
import { AuthGuard } from '@state/context/cliente/auth.guard';

/** Exclusive offers are for customers who have logged in. */
@Service()
export class OfertaExclusivaGuard {
  private readonly authGuard = inject(AuthGuard);

  canActivate(route: ActivatedRouteSnapshot, state: RouterStateSnapshot) {
    return !state.url.includes('oferta-exclusiva') || this.authGuard.canActivate(route, state);
  }
}
