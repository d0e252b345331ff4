/*
 * Lists the pages for a kind of device, or fetches a single one by its id. The single one is asked
 * for without a device.
 */
import { inject, Service } from '@angular/core';
import { TipoDispositivo } from '@core/enums';
import { InjecaoIframe } from '@core/records/produto';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

/** The partners' pages shown inside the shop. */
@Service()
export class IframesApiService {
  private readonly api = inject(ApiService);

  /**
   * Without a dispositivo the list is that of APLICATIVO, so a caller that serves another device
   * has to name it.
   */
  getAll = (
    filialId: number,
    cdId: number,
    dispositivo: TipoDispositivo = TipoDispositivo.APLICATIVO,
  ) =>
    this.api.get<InjecaoIframe[]>(
      'getAll',
      this.api.filialAndCdUrl(filialId, cdId) + path`/injecao_iframe/${dispositivo}/listar`,
      [InjecaoIframe],
    );

  getIframeById = (filialId: number, cdId: number, iframeId: number) =>
    this.api.get<InjecaoIframe>(
      'getIframeById',
      this.api.filialAndCdUrl(filialId, cdId) + path`/injecao_iframe/${iframeId}`,
      InjecaoIframe,
    );
}
