/*
 * Asks for the app settings of a branch by its id alone. The address starts with /build instead of
 * /loja, and needs no cd.
 */
import { inject, Service } from '@angular/core';
import type { StoreConfig } from '@core/records/aplicativo';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

@Service()
export class FilialAplicativoApiService {
  private readonly api = inject(ApiService);

  /** Where the branch's app stands in the app stores. */
  getStoreConfig = (filialId: number) =>
    this.api.getData<StoreConfig>('getStoreConfig', path`/build/app/configuracao/${filialId}`, {});
}
