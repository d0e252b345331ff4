import { inject, Service } from '@angular/core';
import type { Antifraude } from '@core/enums';
import { ENVIRONMENT } from '@core/settings/environment';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

@Service()
export class LojaApiService {
  private readonly api = inject(ApiService);
  private readonly environment = inject(ENVIRONMENT);

  /** Logs in as the store; the answer is the token of every visitor. */
  getInitialJWT = (domain: string) =>
    this.api.post<string>('getInitialJWT', '/auth/loja/login', {
      domain,
      username: this.environment.lojaUser,
      key: this.environment.lojaAuthJWT,
    });

  getAntifraudeFlag = (provider: Antifraude) =>
    this.api.get<boolean>('getAntifraudeFlag', path`/loja/antifraudes/${provider}/ativo`);

  getAppId = (provider: Antifraude) =>
    this.api.get<string>('getAppId', path`/loja/antifraudes/${provider}/appid`);
}
