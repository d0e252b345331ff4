/*
 * Fetches the banners for one place in the shop and reports the clicks on them. Which banners are
 * asked for depends on the branch, the centre and the kind of device, which is determined anew for
 * each request.
 */
import { inject, Service } from '@angular/core';
import { BannerLocalizacao, TipoDispositivo } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { CarrosselBanners } from '@core/records/produto';
import { IsApp } from '@core/settings/tokens';
import { ApiService } from '../clients/api.service';
import { quietly } from '../clients/http-error.interceptor';
import { filter, path } from '../clients/path';

@Service()
export class BannerApiService {
  private readonly api = inject(ApiService);
  private readonly isApp = inject(IsApp);
  private readonly layout = inject(LayoutUtilsService);

  getPorLocalizacao = (
    filialId: number,
    cdId: number,
    localizacao: BannerLocalizacao,
    filtro = '',
  ) =>
    this.api.getData<CarrosselBanners>(
      'getPorLocalizacao',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/banner/localizacao/${localizacao}/dispositivo/${this.device()}?${filter(filtro)}`,
      CarrosselBanners,
    );

  /**
   * The key in the body is `id` here and `bannerId` for the configurable home, so the two calls
   * can't share a body.
   */
  addClique = (bannerId: number) =>
    this.api.post('addClique', '/loja/banner/add', { id: bannerId }).pipe(quietly);

  /** Counts a click on a banner of the configurable home. */
  addCliqueHomeOmni = (bannerId: number) =>
    this.api.post('addCliqueHomeOmni', '/loja/banner/home/add', { bannerId }).pipe(quietly);

  /**
   * The app is tested first: on a wide screen it still counts as `APLICATIVO`, never as `SITE`. In
   * a browser the layout decides.
   */
  private device() {
    if (this.isApp) return TipoDispositivo.APLICATIVO;
    return this.layout.isDesktop() ? TipoDispositivo.SITE : TipoDispositivo.RESPONSIVO;
  }
}
