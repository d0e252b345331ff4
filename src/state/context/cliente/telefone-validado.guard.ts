import { inject, Service } from '@angular/core';
import { GuardResult, RedirectCommand, Router } from '@angular/router';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { catchError, map, Observable, of, switchMap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';

/**
 * Where the branch validates phones, customers come in with a validated mobile number. Visitors are
 * other guards' business.
 */
@Service()
export class TelefoneValidadoGuard {
  private readonly router = inject(Router);
  private readonly api = inject(ClienteApiService);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly filialFacade = inject(FilialFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);

  canActivate(): true | Observable<GuardResult> {
    if (!this.clienteToken.getToken()) return true;
    const answer$ = this.parametrosFacade.pinAtivo$.pipe(
      switchMap((pinAtivo) => (pinAtivo ? this.checkTelefone() : of(true))),
    );
    return decideWhenReady([answer$], (answer) => answer);
  }

  private checkTelefone(): Observable<GuardResult> {
    return this.filialFacade.filial$.pipe(
      switchMap(({ id }) => this.api.consultaSolicitacaoSMS(id)),
      map(({ telefone_celular_validado }) => telefone_celular_validado || this.toValidation()),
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
