/*
 * Finds the centre a branch begins with, lists those for pickup, and remembers the customer's
 * choice for each branch. Once a branch is read, the centre remembered for it is tried first and
 * its default after that. The default goes through the ordinary request by id, whose failure leads
 * to further attempts until a centre is selected. Choices are written to
 * `CentrosConfirmadosService`, and a signal from there makes this tab follow the centre chosen in
 * another.
 */
import { inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { Failure, isDesconhecido } from '@core/failures/failure';
import type { Filial } from '@core/records/filial';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { NetworkService } from '@services/phone/network.service';
import { CentroDistribuicaoService } from '@services/store/centro-distribuicao.service';
import {
  combineLatest,
  distinctUntilChanged,
  filter,
  merge,
  mergeMap,
  Observable,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { FilialActions } from '../filial/filial.actions';
import { FilialFacade } from '../filial/filial.facade';
import { CdFacade } from './cd.facade';
import { CentroDistribuicaoActions } from './centro-distribuicao.actions';
import { CentroDistribuicaoSelectors } from './centro-distribuicao.selectors';
import { CentrosConfirmadosService } from './centros-confirmados.service';

/** Which centre there is to choose, and which the branch begins with. */
@Service()
export class CentroDistribuicaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly cdFacade = inject(CdFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly centroDistribuicaoService = inject(CentroDistribuicaoService);
  private readonly centrosConfirmados = inject(CentrosConfirmadosService);
  private readonly networkService = inject(NetworkService);
  private readonly router = inject(Router);

  /** The latest request is sent again for each branch that takes the place of another. */
  readonly getCdsRetirada$ = createEffect(() =>
    combineLatest([
      this.actions$.pipe(ofType(CentroDistribuicaoActions.getCdsRetirada)),
      this.filialFacade.filial$,
    ]).pipe(
      mergeMap(([{ cep }, filial]) =>
        this.centroDistribuicaoService.getCdsRetirada(filial.id, cep).pipe(
          mapResponse({
            next: ({ data }) => CentroDistribuicaoActions.getCdsRetiradaSuccess({ cds: data }),
            // Caught for each request, so a refused list does not stop the next postcode or branch
            // from being asked for.
            error: (error: Failure) => CentroDistribuicaoActions.getCdsRetiradaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** A branch may be read anew at any time: the centre that the customer has confirmed stays. */
  readonly getCdInicial$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FilialActions.getFilialPorOrvalisFilialIdSuccess),
      concatLatestFrom(() => this.store.select(CentroDistribuicaoSelectors.isConfirmado)),
      distinctUntilChanged(
        ([antes], [agora, confirmado]) => confirmado && antes.filial.id === agora.filial.id,
      ),
      switchMap(([{ filial }]) => this.getCdInicial(filial)),
    ),
  );

  /**
   * Requests for several centres run side by side and none cancels another, so answers may come in
   * any order.
   */
  readonly getCdPorId$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CentroDistribuicaoActions.getCdPorId),
      mergeMap(({ cdId }) =>
        this.centroDistribuicaoService.getCentroDistribuicaoById(cdId).pipe(
          mapResponse({
            next: ({ data }) => CentroDistribuicaoActions.getCdPorIdSuccess({ cd: data }),
            // With a default of 3, a failure for centre 9 is passed over by `getCdInicialAgain$`,
            // and one for 3 starts another attempt.
            error: (error: Failure) => CentroDistribuicaoActions.getCdPorIdFailure({ cdId, error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Any of these brings a centre and so ends the waiting in `getCdInicialAgain$`, even with a
   * request under way. Otherwise a late answer could replace what the customer has chosen
   * meanwhile. `confirmarCd` is not among them because it brings no centre.
   */
  private readonly selected$ = this.actions$.pipe(
    ofType(
      CentroDistribuicaoActions.getCdPorIdSuccess,
      CentroDistribuicaoActions.migrarCdSuccess,
      CentroDistribuicaoActions.setCentroDistribuicaoSelecionado,
      CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess,
    ),
  );

  /** Without its centre the shop has nothing to show: it is asked for again soon, or by the next screen. */
  readonly getCdInicialAgain$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CentroDistribuicaoActions.getCdPorIdFailure),
      concatLatestFrom(() => this.filialFacade.filial$),
      filter(([{ cdId }, filial]) => cdId === filial.centro_distribuicao_padrao_id),
      switchMap(([, filial], falhas) =>
        merge(
          this.router.events.pipe(filter((event) => event instanceof NavigationEnd)),
          this.networkService.worthAnotherTry$(falhas + 1),
        ).pipe(
          take(1),
          switchMap(() => this.getCdInicial(filial)),
          takeUntil(this.selected$),
        ),
      ),
    ),
  );

  /** An autonomous store is left with the purchase. */
  readonly lembrarCd$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(
          CentroDistribuicaoActions.confirmarCd,
          CentroDistribuicaoActions.migrarCdSuccess,
          CentroDistribuicaoActions.setCentroDistribuicaoSelecionado,
          CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess,
        ),
        concatLatestFrom(() => this.cdFacade.filialECdSelecionado$),
        filter(([, [, cd]]) => !cd.loja_autonoma),
        tap(([, [filial, cd]]) => this.centrosConfirmados.setCdId(filial.id, cd.id)),
      ),
    { dispatch: false },
  );

  /** The cart has moved to where the customer buys in another tab. */
  readonly seguirOutraAba$ = createEffect(() =>
    this.centrosConfirmados.outraAba$.pipe(
      concatLatestFrom(() => this.cdFacade.filialECdSelecionado$),
      mergeMap(([, [filial, cd]]) => {
        // Read after the signal and for this tab's branch; the signal's own value is not used.
        const cdId = this.centrosConfirmados.getCdId(filial.id);
        // With 7 remembered and 4 shown, the cart's centre 7 is asked for. With 4 and 4, or
        // nothing remembered, the empty list emits no action.
        return cdId && cdId !== cd.id
          ? [CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinho({ cdId })]
          : [];
      }),
    ),
  );

  /** The centre that was confirmed on this device; else, or if it can't be had, the branch's own. */
  private getCdInicial({ id, centro_distribuicao_padrao_id }: Filial): Observable<Action> {
    // Only an action: `getCdPorId$` sends the request, and its failure counts towards the next
    // attempt, the first one as 1.
    const padrao = CentroDistribuicaoActions.getCdPorId({ cdId: centro_distribuicao_padrao_id });
    const cdId = this.centrosConfirmados.getCdId(id);
    // Nothing is remembered for this branch, so there is no request to make here.
    if (!cdId) return of(padrao);
    return this.centroDistribuicaoService.getCentroDistribuicaoById(cdId).pipe(
      mapResponse({
        // The centre is already here, so it is selected without a second request. `lembrarCd$`
        // hears this action but not `getCdPorIdSuccess`, so a default centre is not remembered
        // merely for being loaded.
        next: ({ data }) =>
          CentroDistribuicaoActions.setCentroDistribuicaoSelecionado({ cd: data }),
        // The stream gives an action even now, so the branch still gets a centre to begin with.
        error: (failure: Failure) => {
          // Without a second argument no centre is put down for the branch. After other failures
          // the id stays and is tried again next time.
          if (isDesconhecido(failure)) this.centrosConfirmados.setCdId(id);
          return padrao;
        },
      }),
    );
  }
}
