/*
 * Turns a request for partners' pages into an API call for the selected centre, completes the
 * picture addresses with the S3 bucket and reports the outcome as an action. The pages are mapped
 * before they reach the store, so readers get either a full address or an empty string.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { InjecaoIframe } from '@core/records/produto';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { IframesApiService } from '@services/store/iframes-api.service';
import { loadFor } from '@state/base/load-for';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '../buckets/buckets.facade';
import { centroSelecionado } from '../centro-distribuicao/centro-selecionado';
import { IframeActions } from './iframe.actions';

/** The back office writes "0" where a page has no picture. */
const comEndereco = (iframe: InjecaoIframe, bucket = ''): InjecaoIframe => {
  // With the bucket "s:", "logo.png" becomes "s:/files/injecao_iframes/logo.png"; "0", an empty
  // string or no value at all becomes an empty string.
  const { icone_botao: icone } = iframe;
  const temIcone = !!icone && icone !== '0';
  return { ...iframe, icone_botao: temIcone ? `${bucket}/files/injecao_iframes/${icone}` : '' };
};

@Service()
export class IframeEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(IframesApiService);
  private readonly bucketS3$ = inject(BucketsFacade).bucketS3$;
  private readonly centro$ = centroSelecionado();

  readonly getIframes$ = createEffect(() =>
    this.actions$.pipe(
      ofType(IframeActions.getIframes),
      loadFor(this.centro$, (centro, { dispositivo }) =>
        this.api.getAll(...centro, dispositivo).pipe(
          withLatestWhenReady(this.bucketS3$),
          mapResponse({
            next: ([{ data }, bucket]) =>
              IframeActions.getIframesSuccess({
                iframes: data.map((iframe) => comEndereco(iframe, bucket)),
              }),
            // Caught on the inner call: an error that got further would break off the outer
            // stream, while an action leaves it listening for the next request or centre.
            error: (error: Failure) => IframeActions.getIframesFailure({ error }),
          }),
        ),
      ),
    ),
  );
}
