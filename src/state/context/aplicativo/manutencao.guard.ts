import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { ParadaService } from '@core/navigation/parada.service';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { FilialFacade } from '../filial/filial.facade';
import { AplicativoFacade } from './aplicativo.facade';

/** Goes along with the navigation of a start that has failed. */
export const START_FAILED = 'start failed';

/** The maintenance screen is for when something is wrong. */
@Service()
export class ManutencaoGuard {
  private readonly router = inject(Router);
  private readonly parada = inject(ParadaService);
  private readonly aplicativoFacade = inject(AplicativoFacade);
  private readonly filialFacade = inject(FilialFacade);

  canActivate() {
    return decideWhenReady(
      [this.aplicativoFacade.hasError$, this.filialFacade.hasError$],
      (aplicativoFailed, filialFailed) =>
        aplicativoFailed ||
        filialFailed ||
        !!this.filialFacade.filial?.em_manutencao ||
        this.isSentByFailure() ||
        this.router.parseUrl(this.parada.pedida),
    );
  }

  /**
   * Also the start-up's own, which no slice knows of. The navigation's state would not tell: the
   * browser keeps it, and a reload would end here for ever.
   */
  private isSentByFailure() {
    return this.router.currentNavigation()?.extras.info === START_FAILED;
  }
}
