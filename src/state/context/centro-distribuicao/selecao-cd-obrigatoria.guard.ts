import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, GuardResult, Router, RouterStateSnapshot } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { lateService } from '@services/program/late-code.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { Observable, of } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { CdFacade } from './cd.facade';
import { CentrosConfirmadosService } from './centros-confirmados.service';
import { EntregaRetiradaUtilsService } from './entrega-retirada-utils.service';

/** Visitors of a branch that demands it choose their centre before they see products. */
@Service()
export class SelecaoCdObrigatoriaGuard {
  private readonly isApp = inject(IsApp);
  private readonly router = inject(Router);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly televendasToken = inject(TelevendasTokenService);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly centrosConfirmados = inject(CentrosConfirmadosService);
  private readonly cacheUtils = lateService(() =>
    import('../aplicativo/cache-utils.service').then((m) => m.CacheUtilsService),
  );
  private readonly entregaRetiradaUtils = inject(EntregaRetiradaUtilsService);

  /** The dialog about missing services leads to screens that ask here again. */
  private isTold = false;

  canActivate(_: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Observable<GuardResult> {
    if (this.clienteToken.getToken()) return of(true);
    const { exigeAutenticacao$, multiplosCds$, selecaoCdObrigatorio$ } = this.parametrosFacade;
    return decideWhenReady(
      [
        exigeAutenticacao$,
        multiplosCds$,
        selecaoCdObrigatorio$,
        this.cdFacade.cdConfirmado$,
        this.filialFacade.filial$,
      ],
      (exigeAutenticacao, multiplosCds, obrigatorio, confirmado, { id, filial_sem_ecommerce }) =>
        // Whoever has to log in is on the way there, and has an address then.
        (exigeAutenticacao && !this.televendasToken.isTelevendas()) ||
        filial_sem_ecommerce ||
        !multiplosCds ||
        !obrigatorio ||
        confirmado ||
        !!this.centrosConfirmados.getCdId(id) ||
        this.askForCentre(url),
    );
  }

  /** The storefront asks above the page, the app on a screen of its own, which leads back. */
  private askForCentre(url: string): GuardResult {
    if (!this.isTold) void this.checkCache();
    if (this.isApp) {
      // A centre that the link names is no match for the one that the customer chooses now.
      const page = this.router.parseUrl(url);
      delete page.queryParams['cd'];
      const goBack = this.router.serializeUrl(page);
      return this.router.createUrlTree(['/entrega-retirada'], { queryParams: { goBack } });
    }
    this.entregaRetiradaUtils.openModalSolicitarCep();
    return true;
  }

  private async checkCache() {
    const cacheUtils = await this.cacheUtils();
    this.isTold = !(await cacheUtils.checkAplicativoFilialCache());
  }
}
