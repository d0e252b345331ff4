import { inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { NetworkService } from '@services/phone/network.service';
import { CentroDistribuicaoService } from '@services/store/centro-distribuicao.service';
import {
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  merge,
  mergeMap,
  switchMap,
  take,
  takeUntil,
} from 'rxjs';
import { FilialActions } from '../filial/filial.actions';
import { FilialFacade } from '../filial/filial.facade';
import { CentroDistribuicaoActions } from './centro-distribuicao.actions';
import { CentroDistribuicaoSelectors } from './centro-distribuicao.selectors';

/** Which centre there is to choose, and which the branch begins with. */
@Service()
export class CentroDistribuicaoEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly filialFacade = inject(FilialFacade);
  private readonly centroDistribuicaoService = inject(CentroDistribuicaoService);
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
            error: (error: Failure) => CentroDistribuicaoActions.getCdsRetiradaFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** A branch may be read anew at any time: the centre that the customer has confirmed stays. */
  readonly getCdPadrao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FilialActions.getFilialPorOrvalisFilialIdSuccess),
      concatLatestFrom(() => this.store.select(CentroDistribuicaoSelectors.isConfirmado)),
      distinctUntilChanged(
        ([antes], [agora, confirmado]) => confirmado && antes.filial.id === agora.filial.id,
      ),
      map(([{ filial }]) =>
        CentroDistribuicaoActions.getCdPorId({ cdId: filial.centro_distribuicao_padrao_id }),
      ),
    ),
  );

  readonly getCdPorId$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CentroDistribuicaoActions.getCdPorId),
      mergeMap(({ cdId }) =>
        this.centroDistribuicaoService.getCentroDistribuicaoById(cdId).pipe(
          mapResponse({
            next: ({ data }) => CentroDistribuicaoActions.getCdPorIdSuccess({ cd: data }),
            error: (error: Failure) => CentroDistribuicaoActions.getCdPorIdFailure({ cdId, error }),
          }),
        ),
      ),
    ),
  );

  private readonly selected$ = this.actions$.pipe(
    ofType(
      CentroDistribuicaoActions.getCdPorIdSuccess,
      CentroDistribuicaoActions.migrarCdSuccess,
      CentroDistribuicaoActions.setCentroDistribuicaoSelecionado,
      CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess,
    ),
  );

  /** Without its centre the shop has nothing to show: the next screen or connection asks again. */
  readonly getCdPadraoAgain$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CentroDistribuicaoActions.getCdPorIdFailure),
      filter(({ cdId }) => cdId === this.filialFacade.filial?.centro_distribuicao_padrao_id),
      switchMap(({ cdId }) =>
        merge(
          this.router.events.pipe(filter((event) => event instanceof NavigationEnd)),
          this.networkService.connected$,
        ).pipe(
          take(1),
          map(() => CentroDistribuicaoActions.getCdPorId({ cdId })),
          takeUntil(this.selected$),
        ),
      ),
    ),
  );
}
