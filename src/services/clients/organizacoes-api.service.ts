import { inject, Service } from '@angular/core';
import type { ApiResponse } from '@core/records/comum';
import { EnvironmentService } from '@core/settings/environment.service';
import { firstValueFrom } from 'rxjs';
import { path } from './path';
import { RestClient } from './rest-client';

interface FilialDominio {
  id: number;
  organizacao: { id: number; enderecoServidor: string };
}

/** Client of the service that knows which organisation a domain belongs to. */
@Service()
export class OrganizacoesApiService extends RestClient {
  private readonly environment = inject(EnvironmentService);

  /** Keeps what the domain stands for as settings of this run. */
  async getFilialByFilialDomain(domain: string): Promise<void> {
    const { data } = await firstValueFrom(
      this.request<ApiResponse<FilialDominio>>(
        'getFilialByFilialDomain',
        'GET',
        path`/filiais/dominio/${domain}`,
      ),
    );
    this.environment.setOrvalisFilialId(data.id);
    this.environment.setOrgId(data.organizacao.id);
    this.environment.setDomainKey(data.organizacao.enderecoServidor);
  }

  protected override baseUrl = () => this.environment.getApiOrganizacoesUrl();

  protected override headers = () => ({ 'Content-Type': 'application/json' });
}
