import { Location } from '@angular/common';
import { ApplicationRef, DOCUMENT, importProvidersFrom, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { navigationSettled } from '@core/navigation/navigation-settled';
import { Actions, ofType } from '@ngrx/effects';
import { LateCodeService } from '@services/program/late-code.service';
import { lateState } from '@state/base/late-effects';
import { ENTRADAS } from '@state/cart/carrinho/carrinho.reducer';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { SessaoActions } from '@state/context/sessao/sessao.actions';
import { delay, firstValueFrom, fromEvent, merge, of, race, switchMap, timer } from 'rxjs';

/** Pictures that have just come into view go first. */
const PAUSE = 500;
/** A service that doesn't answer holds nothing else up. */
const LONGEST_WAIT = 5000;

/**
 * Brings all that the first screen can do without (`LaterModule`): once that screen is complete, or
 * as soon as the customer uses it, is asked something, opens another page, or has a cart to be read.
 */
@Service()
export class LaterService {
  private readonly application = inject(ApplicationRef);
  private readonly location = inject(Location);
  private readonly document = inject(DOCUMENT);
  private readonly router = inject(Router);
  private readonly code = inject(LateCodeService);

  private want = () => undefined as void;
  private readonly isWanted = new Promise<void>((resolve) => (this.want = resolve));
  /** Ends once the slices are there: what happens before, they never hear of. */
  readonly hasArrived = lateState()(async () => {
    await this.isWanted;
    this.document.head.append(this.getFiles('codigo-geral') ?? '');
    const { LaterModule } = await this.code.insist(() => import('../later.module'));
    return importProvidersFrom(LaterModule);
  });

  /** The first page stands. */
  readonly isComplete = firstValueFrom(
    navigationSettled(this.router).pipe(
      switchMap(() => race(this.application.whenStable(), timer(LONGEST_WAIT))),
      delay(PAUSE),
    ),
  );

  constructor() {
    const address = this.location.path();
    const isFirstScreen = ['', '/home'].includes(address);
    // Shared links name a product: its page need not wait for the table that leads to it.
    if (address.startsWith('/produto/')) {
      import('@pages/catalogue/produto/produto-container.module').catch(() => undefined);
    }
    const needed$ = merge(
      isFirstScreen ? this.isComplete : of(null),
      inject(Actions).pipe(
        ofType(SessaoActions.visitanteVoltou, ClienteActions.getClienteData, ...ENTRADAS),
      ),
      fromEvent(this.document, 'pointerdown'),
      fromEvent(this.document, 'keydown'),
    );
    void firstValueFrom(needed$).then(this.want);
    void Promise.all([this.isComplete, this.hasArrived]).then(() => this.fetchAhead());
  }

  /** Not later than now. */
  bring() {
    this.want();
    return this.hasArrived;
  }

  /** What most customers open next waits in the browser's cache, with nobody waiting for it. */
  private fetchAhead() {
    for (const { href } of this.getFiles('codigo-seguinte')?.querySelectorAll('link') ?? []) {
      fetch(href, { priority: 'low' }).catch(() => undefined);
    }
  }

  /** Of a piece of the program, as links; a build for developers lists none. */
  private getFiles(piece: string) {
    return this.document.querySelector<HTMLTemplateElement>(`#${piece}`)?.content;
  }

  async getRoutes() {
    const [{ LATER_ROUTES }] = await Promise.all([import('../later.module'), this.bring()]);
    return LATER_ROUTES;
  }
}
