import { inject, Service } from '@angular/core';
import type { Aplicativo } from '@core/records/aplicativo';
import type { ApiResponse } from '@core/records/comum';
import { EnvironmentService } from '@core/settings/environment.service';
import { path } from './path';
import { RestClient } from './rest-client';

/** Client of the service that configures the chain's apps. */
@Service()
export class AplicativoApiService extends RestClient {
  private readonly environment = inject(EnvironmentService);

  getAplicativo = (id: number) =>
    this.request<ApiResponse<{ aplicativo: Aplicativo }>>(
      'getAplicativo',
      'GET',
      path`/aplicativos/${id}`,
    );

  /** `id` is the maker's id of a branch. */
  getAplicativoFromOrvalisFilialId = (id: number) =>
    this.request<ApiResponse<{ aplicativo: Aplicativo }>>(
      'getAplicativoFromOrvalisFilialId',
      'GET',
      path`/aplicativos/filiais/${id}/aplicativos`,
    );

  protected override baseUrl = () => this.environment.getApiAplicativosUrl();

  protected override headers = () => ({ 'Content-Type': 'application/json' });
}
