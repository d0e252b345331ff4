/*
 * Finds the context of a branch and reads the elements of its home. The first request stands
 * outside the address of branch and cd; the second needs both, and a device, for which there is no
 * default.
 */
import { inject, Service } from '@angular/core';
import type { TipoDispositivo } from '@core/enums';
import { ContextoFilial } from '@core/records/filial';
import { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

@Service()
export class OmnichannelApiService {
  private readonly api = inject(ApiService);

  /**
   * Takes a number of another name than the filialId used elsewhere; the compiler accepts either,
   * so mind which one is at hand.
   */
  getFilialPorOrvalisFilialId = (orvalisFilialId: number) =>
    this.api.get<ContextoFilial>(
      'getFilialPorOrvalisFilialId',
      path`/loja/omnichannel/${orvalisFilialId}`,
      ContextoFilial,
    );

  /** The elements of the configurable home. */
  getConfiguracoesPorFilialIdECdId = (
    filialId: number,
    cdId: number,
    dispositivo: TipoDispositivo,
  ) =>
    this.api.get<ConfiguracaoHomeOmnichannel[]>(
      'getConfiguracoesPorFilialIdECdId',
      this.api.filialAndCdUrl(filialId, cdId) + path`/omnichannel/home/dispositivo/${dispositivo}`,
      [ConfiguracaoHomeOmnichannel],
    );
}
