import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Refusal } from '@core/failures/failure';
import { type ApiResponse, Paginator } from '@core/records/comum';
import { complete, type Shape } from '@core/records/shape';
import { EnvironmentService } from '@core/settings/environment.service';
import { catchError, map, tap, throwError } from 'rxjs';
import { HttpErrorInterceptor } from './http-error.interceptor';
import { path } from './path';
import { Headers, Method, Rest, RestClient } from './rest-client';

export interface ErrorCodeProvider {
  getErrorCode(failure: HttpErrorResponse, label: string): string | undefined;
}

/** Turns the `data` of an answer into something else and keeps what stands beside it. */
export const mapData = <T, U>(change: (data: T) => U) =>
  map((answer: ApiResponse<T>): ApiResponse<U> => ({ ...answer, data: change(answer.data) }));

/**
 * Client of the store API. An answer that refuses is a failure like any other. `T` is the type of
 * the answer's `data`, `Extra` what a few answers carry beside it.
 */
@Service()
export class ApiService extends RestClient {
  private readonly environment = inject(EnvironmentService);
  private readonly httpError = inject(HttpErrorInterceptor);
  private messages?: ErrorCodeProvider;

  get defaultHeaders(): Headers {
    return {
      'Content-Type': 'application/json',
      Accept: 'application/json',
      DomainKey: this.environment.getDomainKey() ?? '',
      OrganizationId: String(this.environment.getOrgId() ?? ''),
    };
  }

  getApiUrl() {
    return this.environment.getApiUrl();
  }

  getOrgUrl() {
    return path`/org/${this.environment.getOrgId()}`;
  }

  getBaseUrl() {
    return this.getApiUrl() + this.getOrgUrl();
  }

  /** Scope of what depends on the branch alone. */
  filialUrl(filialId: number) {
    return path`/filial/${filialId}/loja`;
  }

  /** Scope of what depends on the centre whose prices and stock are shown. */
  filialAndCdUrl(filialId: number, cdId: number) {
    return path`/filial/${filialId}/centro_distribuicao/${cdId}/loja`;
  }

  setMessages(provider: ErrorCodeProvider) {
    this.messages = provider;
  }

  getMessages() {
    return this.messages;
  }

  get<T, Extra = unknown>(label: string, path: string, ...rest: Rest<T>) {
    return this.call<T, Extra>(label, 'GET', path, undefined, rest);
  }

  /** The answer's `data` alone. */
  getData<T>(label: string, path: string, ...rest: Rest<T>) {
    return this.get<T>(label, path, ...rest).pipe(map(({ data }) => data));
  }

  delete<T, Extra = unknown>(label: string, path: string, ...rest: Rest<T>) {
    return this.call<T, Extra>(label, 'DELETE', path, undefined, rest);
  }

  post<T, Extra = unknown>(label: string, path: string, body?: unknown, ...rest: Rest<T>) {
    return this.call<T, Extra>(label, 'POST', path, body, rest);
  }

  /** The answer's `data` alone. */
  postData<T>(label: string, path: string, body?: unknown, ...rest: Rest<T>) {
    return this.post<T>(label, path, body, ...rest).pipe(map(({ data }) => data));
  }

  /** An empty `id` leaves the slash at the end. */
  put<T, Extra = unknown>(
    label: string,
    url: string,
    id: number | string,
    body?: unknown,
    ...rest: Rest<T>
  ) {
    return this.call<T, Extra>(label, 'PUT', url + path`/${id}`, body, rest);
  }

  protected override baseUrl() {
    return this.getBaseUrl();
  }

  protected override headers() {
    return this.defaultHeaders;
  }

  private call<T, Extra>(
    label: string,
    method: Method,
    path: string,
    body: unknown,
    [data, particulars]: Rest<T>,
  ) {
    const shape = { success: true, ...(data !== undefined && { data }) } as Shape<
      ApiResponse<T> & Extra
    >;
    return this.request<ApiResponse<T> & Extra>(label, method, path, {
      ...particulars,
      body,
      shape,
    }).pipe(
      catchError((failure: HttpErrorResponse) => {
        if (failure.error && typeof failure.error === 'object') {
          failure.error.errorCode = this.messages?.getErrorCode(failure, label);
        }
        return throwError(() => failure);
      }),
      map((answer) => {
        if (answer?.success === false) throw new Refusal(answer);
        // Half a paginator says as little as none.
        return answer?.paginator === undefined
          ? answer
          : { ...answer, paginator: complete(answer.paginator, Paginator) };
      }),
      tap({
        error: (failure: unknown) => {
          if (failure instanceof Refusal) this.httpError.errorHandler(failure, method);
        },
      }),
    );
  }
}
