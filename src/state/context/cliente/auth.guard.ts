import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, GuardResult, Router, RouterStateSnapshot } from '@angular/router';
import { loginPage } from '@core/navigation/login-page';
import { ClienteTokenService } from '@services/store/cliente-token.service';

/** Lets customers in and sends visitors to the login, which brings them back. */
@Service()
export class AuthGuard {
  private readonly router = inject(Router);
  private readonly clienteTokenService = inject(ClienteTokenService);

  canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): GuardResult {
    return !!this.clienteTokenService.getToken() || loginPage(this.router, url);
  }
}
