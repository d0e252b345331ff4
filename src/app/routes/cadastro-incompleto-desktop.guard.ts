/*
 * Lets a navigation through at once, or makes it wait for one answer about the customer's sign-up.
 * A finished sign-up gives true, an unfinished one a UrlTree to the start page, and a failing
 * stream counts as finished.
 */
import { inject, Service } from '@angular/core';
import { GuardResult, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { ConferenciaService } from '@state/context/cliente/conferencia.service';
import { catchError, map, Observable, of } from 'rxjs';

/** On the wide storefront, who hasn't finished the sign-up can't check out. */
@Service()
export class CadastroIncompletoDesktopGuard {
  private readonly router = inject(Router);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly conferencia = inject(ConferenciaService);
  private readonly token = inject(ClienteTokenService);

  canActivate(): true | Observable<GuardResult> {
    // The stream isn't subscribed to here, so a visitor without a token or on a narrow window
    // waits for nothing.
    if (!this.token.getToken() || !this.layoutUtils.isDesktop()) return true;
    return this.conferencia.cadastroCompleto$.pipe(
      map((completo) => completo || this.router.parseUrl('/')),
      // No answer says nothing against the customer.
      catchError(() => of(true)),
    );
  }
}
