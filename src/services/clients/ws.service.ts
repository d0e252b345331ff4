import { HttpContext } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import { getErrorMessage, Refusal } from '@core/failures/failure';
import { EnvironmentService } from '@core/settings/environment.service';
import { IsApp } from '@core/settings/tokens';
import { MonoTypeOperatorFunction, map } from 'rxjs';
import { PhonePlugins } from '../phone/phone-plugins';
import { CHECKS_VERSION, HttpErrorInterceptor } from './http-error.interceptor';
import { Rest, RestClient } from './rest-client';

const VERSION_WHEN_UNKNOWN = '9.9.9';

export interface WsAnswer {
  success?: boolean;
  error?: boolean | string;
  message?: string;
}

/**
 * Client of the WS API. Whether an answer refuses is for each operation to say: here `success`
 * false can also mean "not paid yet".
 */
@Service()
export class WsService extends RestClient {
  private readonly environment = inject(EnvironmentService);
  private readonly httpError = inject(HttpErrorInterceptor);
  private readonly url = this.environment.getWsUrl();
  private version?: string;

  /** The branch in use; whoever holds its record says so here. */
  readonly filialId = signal<number | undefined>(undefined);

  constructor() {
    super();
    if (inject(IsApp)) {
      void inject(PhonePlugins)
        .app.getInfo()
        .catch(() => undefined)
        .then((info) => (this.version = info?.version || VERSION_WHEN_UNKNOWN));
    }
  }

  get = <T>(label: string, path: string, ...[shape, particulars]: Rest<T>) =>
    this.request<T>(label, 'GET', path, { ...particulars, shape });

  post = <T>(label: string, path: string, body: unknown, ...[shape, particulars]: Rest<T>) =>
    this.request<T>(label, 'POST', path, { ...particulars, body, shape });

  delete = <T>(label: string, path: string, ...[shape, particulars]: Rest<T>) =>
    this.request<T>(label, 'DELETE', path, { ...particulars, shape });

  /** Turns an answer that refuses into a failed request. */
  refuseWhen = <T extends WsAnswer | null>(
    refused: (answer: WsAnswer) => unknown,
  ): MonoTypeOperatorFunction<T> =>
    map((answer) => {
      if (!answer || !refused(answer)) return answer;
      const refusal = new Refusal({ error: answer.message || getErrorMessage(answer) });
      this.httpError.errorHandler(refusal);
      throw refusal;
    });

  protected override readonly context = new HttpContext().set(CHECKS_VERSION, true);

  protected override baseUrl = () => this.url;

  protected override headers = () => ({
    'Content-Type': 'application/json',
    Accept: 'application/json',
    DomainKey: this.environment.getDomainKey() ?? '',
    OrganizationId: String(this.environment.getOrgId() ?? ''),
    FilialID: String(this.filialId() ?? ''),
    ...(this.version && { 'App-Version': this.version }),
  });
}

/** Names the branch of one call in place of the one in use. */
export const filial = (filialId: number) => ({ headers: { FilialID: String(filialId) } });

export const errorOrNoSuccess = ({ error, success }: WsAnswer) => error || success === false;
