/*
 * Lets a route open once the branch is known, or hands the result of the redirect to `/manutencao`
 * back to the router when the branch is under maintenance.
 */
import { inject, Service } from '@angular/core';
import { ParadaService } from '@core/navigation/parada.service';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { FilialFacade } from './filial.facade';

/** A branch under maintenance shows nothing else. */
@Service()
export class FilialManutencaoGuard {
  private readonly parada = inject(ParadaService);
  private readonly filialFacade = inject(FilialFacade);

  canActivate() {
    return decideWhenReady(
      [this.filialFacade.filial$],
      ({ em_manutencao }) => !em_manutencao || this.parada.redirecionar('/manutencao'),
    );
  }
}
