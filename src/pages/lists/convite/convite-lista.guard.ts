import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, GuardResult, Router, RouterStateSnapshot } from '@angular/router';
import { loginPage } from '@core/navigation/login-page';
import { navigationSettled } from '@core/navigation/navigation-settled';
import { IsApp } from '@core/settings/tokens';
import { LateCodeService } from '@services/program/late-code.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CodigoCompartilhamentoService } from '@state/context/cliente/codigo-compartilhamento.service';
import { ModalService } from '@ui/modal/modal.service';
import { firstValueFrom } from 'rxjs';

/**
 * An invitation is a page of the phone app; the storefront shows it over its home. Who has to log in
 * or sign up first is reminded of it there.
 */
@Service()
export class ConviteListaGuard {
  private readonly router = inject(Router);
  private readonly isApp = inject(IsApp);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly codigoCompartilhamento = inject(CodigoCompartilhamentoService);
  private readonly code = inject(LateCodeService);
  private readonly modalService = inject(ModalService);

  canActivate({ params }: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): GuardResult {
    if (this.isApp) return true;
    const slug: string = params['slug'];
    if (this.clienteTokenService.getToken()) {
      void this.convidar(slug);
      return this.router.createUrlTree(['/']);
    }
    this.codigoCompartilhamento.setCodigo(slug);
    return loginPage(this.router, url);
  }

  /** A change of page closes what is open: the home comes first. */
  private async convidar(slug: string) {
    const [{ ConviteListaContainerComponent }] = await Promise.all([
      this.code.insist(() => import('./convite-lista-container.component')),
      firstValueFrom(navigationSettled(this.router)),
    ]);
    await this.modalService.perguntar(ConviteListaContainerComponent, { slug }, 'concluido', {
      ariaLabel: 'Convite de Lista',
    });
    this.codigoCompartilhamento.clearCodigo();
  }
}
