import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { decideWhenReady } from '@state/base/decide-when-ready';
import { FilialFacade } from './filial.facade';

/** A branch under maintenance shows nothing else. */
@Service()
export class FilialManutencaoGuard {
  private readonly router = inject(Router);
  private readonly filialFacade = inject(FilialFacade);

  canActivate() {
    return decideWhenReady(
      [this.filialFacade.filial$],
      ({ em_manutencao }) => !em_manutencao || this.router.parseUrl('/manutencao'),
    );
  }
}
