/*
 * Loads the elements of the home page for the selected centre and makes them ready to show. Each
 * `init` is joined with the centre and the bucket, and the elements pass through `preparar` before
 * they reach the store, so readers get whole addresses instead of file names.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { LinkInternoUtils } from '@core/navigation/link-interno-utils';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { OmnichannelApiService } from '@services/store/omnichannel-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { switchMap } from 'rxjs';
import { ConfiguracaoOmnichannelActions } from './configuracao-omnichannel.actions';

@Service()
export class ConfiguracaoOmnichannelEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(OmnichannelApiService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly centro$ = centroSelecionado();
  private readonly bucket$ = inject(BucketsFacade).bucketS3$;

  /**
   * A newer `init` cancels the request still open, so a late answer can't overwrite it.
   * `mapResponse` sits on the inner request: a failure becomes an action there and the effect goes
   * on listening.
   */
  readonly init$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ConfiguracaoOmnichannelActions.init),
      withLatestWhenReady(this.centro$, this.bucket$),
      switchMap(([{ dispositivo }, centro, bucket]) =>
        this.api.getConfiguracoesPorFilialIdECdId(...centro, dispositivo).pipe(
          mapResponse({
            next: ({ data }) =>
              ConfiguracaoOmnichannelActions.loadConfiguracaoOmnichannelSuccess({
                configuracaoOmnichannel: data.map((elemento) => this.preparar(elemento, bucket)),
              }),
            error: (error: Failure) =>
              ConfiguracaoOmnichannelActions.loadConfiguracaoOmnichannelFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Returns a copy and leaves the answer as it came. With the bucket `s:` the banner `b.png`
   * becomes `s:/files/banners_homes_omni_imagens/b.png`. An element without an icon keeps an empty
   * text, not the address of a folder. The link is settled for the layout at this moment.
   */
  private preparar(
    elemento: ConfiguracaoHomeOmnichannel,
    bucket = '',
  ): ConfiguracaoHomeOmnichannel {
    const { banners, link, icone } = elemento;
    return {
      ...elemento,
      banners: banners.map((banner) => ({
        ...banner,
        src: `${bucket}/files/banners_homes_omni_imagens/${banner.src}`,
      })),
      link: LinkInternoUtils.getLinkInterno(link, this.layoutUtils.isDesktop()),
      icone: icone ? `${bucket}/files/homes_omni_elementos/${icone}` : '',
    };
  }
}
