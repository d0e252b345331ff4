import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { Observable, throwError } from 'rxjs';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
export type Headers = Record<string, string>;

/** Speaks for someone else than the customer or the store. */
export const bearer = (token: string): Headers => ({ Authorization: `Bearer ${token}` });

const TIMEOUT = 30_000;
/** Sending an order waits for banks. */
const TIMEOUTS: Partial<Record<string, number>> = {
  criarCompra: 120_000,
  finalizarCompra: 120_000,
};

/** A press on "+" counts, also when the page is left right after it. */
const KEPT_ALIVE = ['setItemCarrinho', 'removeItemCarrinho'];

/** "." and ".." as a piece of the path: browsers resolve them, and the request ends elsewhere. */
const DOT_SEGMENT = /\/\.{1,2}(?=[/?]|$)/;

/** What the clients of the chain's four services share. */
export abstract class RestClient {
  private readonly http = inject(HttpClient);

  protected abstract baseUrl(): string;

  /** Read anew for each request. */
  protected abstract headers(): Headers;

  /** Each subscription sends the request again. `label` names the calling operation. */
  protected request<T>(
    label: string,
    method: Method,
    path: string,
    options: { body?: unknown; headers?: Headers } = {},
  ): Observable<T> {
    const url = this.baseUrl() + path;
    if (DOT_SEGMENT.test(path)) {
      return throwError(() => new HttpErrorResponse({ status: 400, url }));
    }
    return this.http.request<T>(method, url, {
      body: options.body,
      headers: { ...this.headers(), ...options.headers },
      timeout: TIMEOUTS[label] ?? TIMEOUT,
      keepalive: KEPT_ALIVE.includes(label),
    });
  }
}
