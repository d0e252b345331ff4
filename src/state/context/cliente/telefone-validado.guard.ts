import { inject, Service } from '@angular/core';
import { GuardResult, RedirectCommand, Router } from '@angular/router';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { catchError, map, Observable, of } from 'rxjs';
import { ConferenciaService } from './conferencia.service';

/**
 * Where the branch validates phones, customers come in with a validated mobile number. Visitors are
 * other guards' business.
 */
@Service()
export class TelefoneValidadoGuard {
  private readonly router = inject(Router);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly conferencia = inject(ConferenciaService);

  canActivate(): true | Observable<GuardResult> {
    if (!this.clienteToken.getToken()) return true;
    return this.conferencia.telefoneValidado$.pipe(
      map((validado) => validado || this.toValidation()),
      // No answer says nothing against the customer.
      catchError(() => of(true)),
    );
  }

  private toValidation() {
    return new RedirectCommand(this.router.parseUrl('/validar-telefone'), {
      state: { editarNumero: true },
    });
  }
}
