import { inject, Service } from '@angular/core';
import type { Antifraude } from '@core/enums';
import { Refusal } from '@core/failures/failure';
import { ENVIRONMENT } from '@core/settings/environment';
import { catchError, of } from 'rxjs';
import { ApiService } from '../clients/api.service';
import { quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import type { Rest } from '../clients/rest-client';

@Service()
export class LojaApiService {
  private readonly api = inject(ApiService);
  private readonly environment = inject(ENVIRONMENT);

  /** Logs in as the branch; the answer is the token of every visitor. Without one the shop opens, too. */
  getInitialJWT = (domain: string) =>
    this.api
      .post<string>(
        'getInitialJWT',
        '/auth/loja/login',
        {
          domain,
          username: this.environment.lojaUser,
          key: this.environment.lojaAuthJWT,
        },
        '',
      )
      .pipe(quietly);

  getAntifraudeFlag = (provider: Antifraude) =>
    this.antifraude<boolean>('getAntifraudeFlag', path`${provider}/ativo`, false);

  getAppId = (provider: Antifraude) =>
    this.antifraude<string>('getAppId', path`${provider}/appid`, '');

  /** A refusal says that the branch does without this provider, and leaves the others in use. */
  private antifraude = <T>(label: string, path: string, ...off: Rest<T>) =>
    this.api.get<T>(label, '/loja/antifraudes/' + path, ...off).pipe(
      catchError((failure: unknown) => {
        if (failure instanceof Refusal) return of({ success: false, data: null });
        throw failure;
      }),
    );
}
