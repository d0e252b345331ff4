import { inject, Service } from '@angular/core';
import type { Aplicativo } from '@core/records/aplicativo';
import type { ApiResponse } from '@core/records/comum';
import { complete, NEEDED, type Shape } from '@core/records/shape';
import { EnvironmentService } from '@core/settings/environment.service';
import { DEFAULT_THEME } from '@ui/theme/default-theme';
import { path } from './path';
import { RestClient } from './rest-client';

type Answer = ApiResponse<{ aplicativo: Aplicativo }>;

const shape: Shape<Answer> = {
  success: true,
  data: {
    aplicativo: {
      filiais: [{ id: NEEDED }],
      // Colours that the branch has not chosen are the built-in ones.
      tema: (tema) => complete(tema, DEFAULT_THEME),
    },
  },
};

/** Client of the service that configures the chain's apps. */
@Service()
export class AplicativoApiService extends RestClient {
  private readonly environment = inject(EnvironmentService);

  getAplicativo = (id: number) =>
    this.request<Answer>('getAplicativo', 'GET', path`/aplicativos/${id}`, { shape });

  /** `id` is the maker's id of a branch. */
  getAplicativoFromOrvalisFilialId = (id: number) =>
    this.request<Answer>(
      'getAplicativoFromOrvalisFilialId',
      'GET',
      path`/aplicativos/filiais/${id}/aplicativos`,
      { shape },
    );

  protected override baseUrl = () => this.environment.getApiAplicativosUrl();

  protected override headers = () => ({ 'Content-Type': 'application/json' });
}
