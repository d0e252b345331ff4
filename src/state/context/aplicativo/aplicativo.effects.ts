/*
 * Loads the app record and the store configuration, and acts on the outcome. Both load triggers
 * run through `load`, which ends in a success or failure action. Success then requests the branch,
 * applies the theme and checks for a required update; failure applies the default theme and leaves
 * for an error screen. The branch request therefore starts after the record is in, never alongside
 * it.
 */
import { inject, Service } from '@angular/core';
import { CacheStorageKey } from '@core/enums';
import { Failure, Refusal } from '@core/failures/failure';
import { ParadaService } from '@core/navigation/parada.service';
import type { Aplicativo } from '@core/records/aplicativo';
import type { ApiResponse } from '@core/records/comum';
import { ENVIRONMENT } from '@core/settings/environment';
import { OPERADOR_FILIAL_KEY, Storage } from '@core/storage/storage';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { AplicativoApiService } from '@services/clients/aplicativo-api.service';
import { AppUpdateService } from '@services/phone/app-update.service';
import { NetworkService } from '@services/phone/network.service';
import { FilialAplicativoApiService } from '@services/store/filial-aplicativo-api.service';
import { CachedRecord } from '@state/base/cached-record';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { ThemeService } from '@ui/theme/theme.service';
import { map, mergeMap, Observable, of, tap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { AplicativoActions } from './aplicativo.actions';

type Answer = ApiResponse<{ aplicativo: Aplicativo }>;

/**
 * Stands in for an API failure when the environment has no app id, so a missing id takes the same
 * path as a failed request and its text ends up in the state's error.
 */
const WITHOUT_ID: Failure = { status: 404, error: 'ID do aplicativo não encontrado.' };

@Service()
export class AplicativoEffects {
  private readonly actions$ = inject(Actions);
  private readonly aplicativoApi = inject(AplicativoApiService);
  private readonly filialAplicativoApi = inject(FilialAplicativoApiService);
  private readonly filialFacade = inject(FilialFacade);
  private readonly appUpdateService = inject(AppUpdateService);
  private readonly networkService = inject(NetworkService);
  private readonly theme = inject(ThemeService);
  private readonly parada = inject(ParadaService);
  private readonly storage = inject(Storage);
  private readonly idAplicativo = inject(ENVIRONMENT).idAplicativo;
  /**
   * Shared by both ways of loading, so a record fetched by branch id and one fetched by app id use
   * the same stored copy.
   */
  private readonly copy = new CachedRecord<Aplicativo>(CacheStorageKey.APLICATIVO_ID);

  readonly init$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AplicativoActions.init),
      mergeMap(() =>
        this.idAplicativo
          ? this.load(this.aplicativoApi.getAplicativo(this.idAplicativo))
          : of(AplicativoActions.loadAplicativoFailure({ error: WITHOUT_ID })),
      ),
    ),
  );

  readonly initFromOrvalisFilialId$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AplicativoActions.initFromOrvalisFilialId),
      mergeMap(({ filialId }) =>
        this.load(this.aplicativoApi.getAplicativoFromOrvalisFilialId(filialId)),
      ),
    ),
  );

  /**
   * `dispatch: false` is essential: the stream still emits the action it received, and dispatching
   * that again would loop without end.
   */
  readonly loaded$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AplicativoActions.loadAplicativoSuccess),
        tap(({ aplicativo }) => {
          // An operator goes on where they were buying.
          const filialId = Number(this.storage.getItem(OPERADOR_FILIAL_KEY));
          // With no stored operator branch, Number(null) is 0 and the record's first branch is
          // used; a stored "90" gives 90 and wins. Reading index 0 relies on the one-branch check
          // in `getAplicativo`.
          this.filialFacade.getFilialPorOrvalisFilialId(filialId || aplicativo.filiais[0].id);
          this.theme.setupTheme(aplicativo.tema);
          // Not awaited, so the version check holds up neither the theme nor the branch request.
          void this.demandUpdate(aplicativo);
        }),
      ),
    { dispatch: false },
  );

  readonly failed$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AplicativoActions.loadAplicativoFailure),
        tap(({ error }) => {
          // Without a record there is no `tema` to pass, yet the error screen still needs a theme.
          this.theme.setupTheme();
          void this.showFailure(error);
        }),
      ),
    { dispatch: false },
  );

  /**
   * The request needs a branch, so the action is paired with one from `filial$`. It sends the
   * branch's `id`, which is a different number from the id the branch is looked up by: the spec
   * uses 5 and 90.
   */
  readonly getStoreConfig$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AplicativoActions.getStoreConfig),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([, filial]) =>
        this.filialAplicativoApi.getStoreConfig(filial.id).pipe(
          mapResponse({
            next: (storeConfig) => AplicativoActions.getStoreConfigSuccess({ storeConfig }),
            error: (error: Failure) => AplicativoActions.getStoreConfigFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * The order matters. Unwrapping comes first, so `orCopy` receives either a record with exactly
   * one branch or an error, and a refused answer counts as an error like a failed request.
   * `mapResponse` comes last and turns what remains into an action, which keeps an error from
   * ending the outer effect.
   */
  private load(answer$: Observable<Answer>) {
    return answer$.pipe(
      map(getAplicativo),
      this.copy.orCopy(),
      mapResponse({
        next: (aplicativo) => AplicativoActions.loadAplicativoSuccess({ aplicativo }),
        error: (error: Failure) => AplicativoActions.loadAplicativoFailure({ error }),
      }),
    );
  }

  private async demandUpdate(aplicativo: Aplicativo) {
    const { appUpdateService } = this;
    const minimum = appUpdateService.getVersaoMinimaPlataforma(aplicativo);
    // A missing or zero minimum means no demand, and the second, asynchronous check is then
    // skipped.
    if (minimum && (await appUpdateService.possuiVersaoObrigatoriaDisponivel(minimum))) {
      appUpdateService.openDialog();
    }
  }

  private async showFailure({ status }: Failure) {
    // The connection is checked first because a request also fails when the device is offline.
    // Only the maintenance screen receives the status, for example 500, in its navigation state.
    if (await this.networkService.isNotConnection()) {
      await this.parada.parar('/sem-conexao');
    } else {
      await this.parada.parar('/manutencao', { state: { rota: 'app', error: status } });
    }
  }
}

/** An app sells for one branch: with none, or with several, the shop could not open. */
function getAplicativo(answer: Answer) {
  // `success` is tested first because a refused answer may come without `data`. Zero branches and
  // two branches are refused alike.
  if (!answer.success || answer.data.aplicativo.filiais.length !== 1) throw new Refusal(answer);
  return answer.data.aplicativo;
}
