import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { loginPage } from '@core/navigation/login-page';
import { ClienteTokenService } from '@services/store/cliente-token.service';

/** For what only customers can do on a page that is open to everybody. */
@Service()
export class ExigirLoginService {
  private readonly router = inject(Router);
  private readonly clienteTokenService = inject(ClienteTokenService);

  /**
   * Whether a customer is there, even if nothing else is known of them yet. A visitor goes to the
   * login, which brings them back to this page.
   */
  exigir(): boolean {
    if (this.clienteTokenService.getToken()) return true;
    void this.router.navigateByUrl(loginPage(this.router, this.router.url));
    return false;
  }
}
