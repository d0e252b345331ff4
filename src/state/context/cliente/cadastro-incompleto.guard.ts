/*
 * Holds up customers who lack a mobile number and sends them to complete their sign-up, both on
 * entering a page and on leaving one. Both ways lead to `check`, which waits for the customer's
 * record and the branch's setting, and asks the API only if that setting is on.
 */
import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, GuardResult, Router, RouterStateSnapshot } from '@angular/router';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { catchError, combineLatest, filter, map, Observable, of, switchMap } from 'rxjs';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { ClienteFacade } from './cliente.facade';

/** Pages that a customer may always leave for. */
const WAYS_OUT = ['/clientes/redefinirSenha', '/cadastrar', '/home', '/menu?bottomNavigation=true'];

/**
 * Where the branch validates phones, customers without a mobile number complete their sign-up
 * first. Visitors are other guards' business.
 */
@Service()
export class CadastroIncompletoGuard {
  private readonly router = inject(Router);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);

  canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot) {
    return this.check(url);
  }

  canDeactivate(
    _page: unknown,
    _route: ActivatedRouteSnapshot,
    _state: RouterStateSnapshot,
    { url }: RouterStateSnapshot,
  ) {
    // Compared as a whole, query included: '/home' passes at once, '/home?x=1' goes through the
    // check.
    return WAYS_OUT.includes(url) || this.check(url);
  }

  private check(url: string): true | Observable<GuardResult> {
    // Must come first: a visitor has no record, and the filter below would wait for one.
    if (!this.clienteTokenService.getToken()) return true;
    const answer$ = combineLatest([
      this.clienteFacade.cliente$.pipe(filter((cliente) => cliente !== null)),
      this.parametrosFacade.pinAtivo$,
    ]).pipe(
      switchMap(([cliente, pinAtivo]) =>
        pinAtivo ? this.checkCadastro(!!cliente.telefone_celular, url) : of(true),
      ),
    );
    return decideWhenReady([answer$], (answer) => answer);
  }

  private checkCadastro(hasCelular: boolean, url: string): Observable<GuardResult> {
    // Only whether the call succeeds counts, not what it returns. A customer with a number passes
    // either way; one without is redirected on success, with the wanted page in `redirectTo`, and
    // let through on failure.
    return this.clienteFacade.cadastroIncompleto().pipe(
      map(
        () =>
          hasCelular ||
          this.router.createUrlTree(['/validar-telefone/completar-cadastro'], {
            queryParams: { redirectTo: url },
          }),
      ),
      // No answer says nothing against the customer.
      catchError(() => of(true)),
    );
  }
}
