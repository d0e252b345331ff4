/*
 * Lets the maintenance screen open when there is a reason for it and otherwise redirects to the
 * start page. The error states of the app and the branch go through `decideWhenReady`, whose
 * callback then weighs them with two further reasons.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { decideWhenReady } from '../base/decide-when-ready';
import { FilialFacade } from '../filial/filial.facade';
import { AplicativoFacade } from './aplicativo.facade';

/** The maintenance screen is for when something is wrong. */
@Service()
export class ManutencaoGuard {
  private readonly router = inject(Router);
  private readonly aplicativoFacade = inject(AplicativoFacade);
  private readonly filialFacade = inject(FilialFacade);

  /**
   * The address stands last in the `||` chain, so it is the result just when no reason holds.
   * Being a `UrlTree` it redirects, where `false` would merely cancel the navigation.
   */
  canActivate() {
    return decideWhenReady(
      [this.aplicativoFacade.hasError$, this.filialFacade.hasError$],
      (aplicativoFailed, filialFailed) =>
        aplicativoFailed ||
        filialFailed ||
        !!this.filialFacade.filial?.em_manutencao ||
        this.isSentByFailure() ||
        this.router.parseUrl('/'),
    );
  }

  /** Also the start-up's own, which no slice knows of. */
  private isSentByFailure() {
    // There is a current navigation just while one is under way. Whoever navigates here because of
    // a failure has to pass a truthy `rota` in its state.
    return !!this.router.currentNavigation()?.extras.state?.['rota'];
  }
}
