/*
 * Guards a route by letting through whoever has a customer token or is an operator, at once and
 * without reading the branch's parameters. For others the decision waits for `exigeAutenticacao$`,
 * and ends in passage or in a redirect.
 */
import { inject, Service } from '@angular/core';
import { GuardResult, Router } from '@angular/router';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { Observable } from 'rxjs';
import { ParametrosFacade } from '../parametros/parametros.facade';

/** Sends visitors to the login where the branch sells to customers only. Operators buy for them. */
@Service()
export class ExigeAutenticacaoGuard {
  private readonly router = inject(Router);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly televendasToken = inject(TelevendasTokenService);
  private readonly parametrosFacade = inject(ParametrosFacade);

  canActivate(): true | Observable<GuardResult> {
    if (this.clienteTokenService.getToken() || this.televendasToken.isTelevendas()) return true;
    // Where no login is required, `!exigeAutenticacao` is already true and passes. Otherwise the
    // result is a UrlTree, which the router follows as a redirect.
    return decideWhenReady(
      [this.parametrosFacade.exigeAutenticacao$],
      (exigeAutenticacao) => !exigeAutenticacao || this.router.parseUrl('/login'),
    );
  }
}
