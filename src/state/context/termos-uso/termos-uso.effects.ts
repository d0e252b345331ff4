/*
 * Carries out the requests for the terms of use and asks the customer for approval when one is
 * pending. The terms and the pending question both follow the current branch, so a change of
 * branch repeats them without a new action. An approval takes its id from the terms in the slice,
 * so these have to be loaded first. Each outcome goes back to the reducer as an action, and a
 * pending approval also opens the modal or the page.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { navigateAfter } from '@core/navigation/navigation-settled';
import type { TermosUso } from '@core/records/atendimento';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { TermosUsoService } from '@services/store/termos-uso.service';
import {
  combineLatest,
  filter,
  map,
  mergeMap,
  Observable,
  shareReplay,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { ClienteActions } from '../cliente/cliente.actions';
import { FilialFacade } from '../filial/filial.facade';
import { TermosUsoModalService } from './termos-uso-modal.service';
import { TermosUsoActions } from './termos-uso.actions';
import { TermosUsoFacade } from './termos-uso.facade';

/**
 * The `termos` map lives as long as this instance and is not emptied by a logout: terms belong to
 * a branch, not to a customer.
 */
@Service()
export class TermosUsoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(TermosUsoService);
  private readonly termosUsoFacade = inject(TermosUsoFacade);
  private readonly termosUsoModalService = inject(TermosUsoModalService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);
  private readonly filialId$ = inject(FilialFacade).filialId$;

  /** What each branch has answered. */
  private readonly termos = new Map<number, Observable<TermosUso>>();

  /** Once asked for, the terms follow the branch. */
  readonly getTermosUso$ = createEffect(() =>
    combineLatest([this.filialId$, this.actions$.pipe(ofType(TermosUsoActions.getTermosUso))]).pipe(
      switchMap(([filialId]) =>
        this.getTermos(filialId).pipe(
          mapResponse({
            next: (TermosUso) => TermosUsoActions.getTermosUsoSuccess({ TermosUso }),
            // The error is caught inside the inner stream. If it reached the outer one, the next
            // branch would no longer be served as before.
            error: (error: Failure) => TermosUsoActions.getTermosUsoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** Each branch has terms of its own; a visitor has nothing to approve. */
  readonly getAprovacaoPendente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TermosUsoActions.getAprovacaoPendente),
      switchMap(() =>
        this.filialId$.pipe(
          takeUntil(this.actions$.pipe(ofType(ClienteActions.logoutSuccess))),
          switchMap((filialId) =>
            this.api.getAprovacaoPendente(filialId).pipe(
              mapResponse({
                // False is passed on as well: it clears the flag in the state, and
                // `pedirAprovacao$` ignores it.
                next: ({ data: aprovacaoPendente }) =>
                  TermosUsoActions.getAprovacaoTermosUsoSuccess({ aprovacaoPendente }),
                error: (error: Failure) => TermosUsoActions.getTermosUsoFailure({ error }),
              }),
            ),
          ),
        ),
      ),
    ),
  );

  /**
   * Without terms in the slice the filter drops the action and no request is sent. `mergeMap` lets
   * an approval under way finish when another one starts.
   */
  readonly aprovarTermosUso$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TermosUsoActions.aprovarTermosUso),
      concatLatestFrom(() => this.termosUsoFacade.termosUso$),
      map(([, termos]) => termos),
      filter((termos) => termos !== null),
      mergeMap(({ id }) =>
        this.api.aprovarTermosUso(id).pipe(
          mapResponse({
            // Leaves `aprovacaoPendente` out, which the reducer reads as false. That is how an
            // approval ends the pending state, and why `pedirAprovacao$` does not open the
            // question again.
            next: ({ data: aprovarTermosUso }) =>
              TermosUsoActions.getAprovacaoTermosUsoSuccess({ aprovarTermosUso }),
            error: (error: Failure) => TermosUsoActions.getTermosUsoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  readonly pedirAprovacao$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(TermosUsoActions.getAprovacaoTermosUsoSuccess),
        filter(({ aprovacaoPendente }) => !!aprovacaoPendente),
        tap(() => {
          // On a desktop the question appears in a modal over the current page; elsewhere the
          // customer is taken to the page of the terms.
          if (this.layoutUtils.isDesktopWithoutScreenWidth())
            this.termosUsoModalService.openModalTermosUso();
          else void navigateAfter(this.router, '/termos-uso?page=atualizacao');
        }),
      ),
    { dispatch: false },
  );

  /** One request for each branch; a failed one is made again. */
  private getTermos(filialId: number) {
    // `shareReplay` hands the kept answer to later subscribers: going from branch 5 to 6 and back
    // to 5 makes two requests, not three. An answer under way is still kept if the branch changes
    // meanwhile. After an error it holds nothing, so the next subscriber causes a new request.
    const termos$ =
      this.termos.get(filialId) ??
      this.api.getTermosUso(filialId).pipe(
        map(({ data }) => data),
        shareReplay(1),
      );
    this.termos.set(filialId, termos$);
    return termos$;
  }
}
