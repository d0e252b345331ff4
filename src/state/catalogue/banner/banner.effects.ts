/*
 * Turns banner requests into API calls and their answers into actions for the reducer. A request
 * is joined with the centre and the bucket, then grouped by stateKey, so that a newer request
 * cancels an older one of the same place but none of another. Within each group a change of window
 * form repeats the request with the centre of that moment, not the one it began with. Clicks go to
 * the API without any effect on the state.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { CarrosselBanners } from '@core/records/produto';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { BannerApiService } from '@services/store/banner-api.service';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import {
  catchError,
  combineLatestWith,
  distinctUntilChanged,
  EMPTY,
  groupBy,
  map,
  mergeMap,
  switchMap,
  withLatestFrom,
} from 'rxjs';
import { BannerActions } from './banner.actions';

@Service()
export class BannerEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(BannerApiService);
  /**
   * Its value is spread into the API call, ahead of the place and the filter.
   */
  private readonly centro$ = centroSelecionado();
  private readonly bucket$ = inject(BucketsFacade).bucketS3$;
  /** A wide window has other banners than a narrow one. */
  private readonly forma$ = inject(LayoutUtilsService).isDesktop$.pipe(distinctUntilChanged());

  /**
   * Another centre brings new banners for the place that was asked for last. Of each place only the
   * latest answer counts. A window that becomes wide or narrow renews them all.
   */
  readonly loadBanner$ = createEffect(() =>
    this.actions$.pipe(
      ofType(BannerActions.loadBanner),
      combineLatestWith(this.centro$, this.bucket$),
      groupBy(([{ stateKey }]) => stateKey),
      mergeMap((doLugar$) =>
        doLugar$.pipe(
          switchMap(([pedido, , bucket]) =>
            this.forma$.pipe(
              withLatestFrom(this.centro$),
              map(([, centro]) => ({ ...pedido, centro, bucket })),
            ),
          ),
          switchMap(({ local, stateKey, filtro, centro, bucket }) =>
            this.api.getPorLocalizacao(...centro, local, filtro).pipe(
              mapResponse({
                // An exception thrown in here, as for an answer of null without slides, also ends
                // in the error branch below.
                next: (banners) =>
                  BannerActions.loadBannerSuccess({
                    banners: comImagens(banners, bucket),
                    stateKey,
                  }),
                // Handled inside the inner stream, so the group stays alive for later requests.
                error: (error: Failure) => BannerActions.loadBannerError({ error, stateKey }),
              }),
            ),
          ),
        ),
      ),
    ),
  );

  /**
   * Clicks are sent side by side, none cancelling another. The error is swallowed within each
   * call; further out it would end the stream, and later clicks would not be sent.
   */
  readonly addClique$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(BannerActions.addClique),
        mergeMap(({ id }) => this.api.addClique(id).pipe(catchError(() => EMPTY))),
      ),
    { dispatch: false },
  );

  readonly addCliqueHomeOmni$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(BannerActions.addCliqueHomeOmni),
        mergeMap(({ id }) => this.api.addCliqueHomeOmni(id).pipe(catchError(() => EMPTY))),
      ),
    { dispatch: false },
  );
}

/**
 * Makes full addresses of the file names in a copy: bucket 'c:' and 'a.png' give
 * 'c:/files/banner_imagens/a.png'. With an undefined bucket the address starts at '/files'.
 */
const comImagens = (banners: CarrosselBanners, bucket = ''): CarrosselBanners => ({
  ...banners,
  slides: banners.slides.map((slide) => ({
    ...slide,
    src: `${bucket}/files/banner_imagens/${slide.src}`,
  })),
});
