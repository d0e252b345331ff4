import { inject, Service } from '@angular/core';
import { GuardResult, Router } from '@angular/router';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { Observable } from 'rxjs';
import { ParametrosFacade } from '../parametros/parametros.facade';

/** Sends visitors to the login where the branch sells to customers only. */
@Service()
export class ExigeAutenticacaoGuard {
  private readonly router = inject(Router);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly parametrosFacade = inject(ParametrosFacade);

  canActivate(): true | Observable<GuardResult> {
    if (this.clienteTokenService.getToken()) return true;
    return decideWhenReady(
      [this.parametrosFacade.exigeAutenticacao$],
      (exigeAutenticacao) => !exigeAutenticacao || this.router.parseUrl('/login'),
    );
  }
}
