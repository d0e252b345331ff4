import { HttpClient, HttpContext, HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { Refusal } from '@core/failures/failure';
import type { ApiResponse } from '@core/records/comum';
import { complete, type Shape } from '@core/records/shape';
import { map, Observable, throwError } from 'rxjs';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
export type Headers = Record<string, string>;

/** What is particular to an operation. */
export interface Particulars {
  headers?: Headers;
  /** Milliseconds. */
  timeout?: number;
  keepalive?: boolean;
}

/**
 * How a call ends: whoever names the type of the answer says what stands in for what it lacks.
 */
export type Rest<T> = unknown extends T
  ? [shape?: undefined, particulars?: Particulars]
  : [shape: Shape<T>, particulars?: Particulars];

/** Speaks for someone else than the customer or the branch. */
export const bearer = (token: string) => ({ headers: { Authorization: `Bearer ${token}` } });

/** Sending an order waits for banks. */
export const WAITS_FOR_BANKS = { timeout: 120_000 };

/** A press on "+" counts, also when the page is left right after it. */
export const OUTLIVES_PAGE = { keepalive: true };

const TIMEOUT = 30_000;

interface Call<T> extends Particulars {
  body?: unknown;
  shape?: Shape<T>;
}

/** "." and ".." as a piece of the path: browsers resolve them, and the request ends elsewhere. */
const DOT_SEGMENT = /\/\.{1,2}(?=[/?]|$)/;

/** What the clients of the chain's four services share. */
export abstract class RestClient {
  private readonly http = inject(HttpClient);

  protected abstract baseUrl(): string;

  /** What interceptors know of the client's requests. */
  protected readonly context?: HttpContext;

  /** Read anew for each request. */
  protected abstract headers(): Headers;

  /**
   * Each subscription sends the request again. `label` names the calling operation and decides
   * nothing here; `shape` is what the program relies on in the answer.
   */
  protected request<T>(
    label: string,
    method: Method,
    path: string,
    { body, shape, headers, ...particulars }: Call<T> = {},
  ): Observable<T> {
    const url = this.baseUrl() + path;
    if (DOT_SEGMENT.test(path)) {
      return throwError(() => new HttpErrorResponse({ status: 400, url }));
    }
    const answer$ = this.http.request<T>(method, url, {
      body,
      context: this.context,
      headers: { ...this.headers(), ...headers },
      timeout: TIMEOUT,
      ...particulars,
    });
    return shape ? answer$.pipe(map((answer) => completed(answer, shape))) : answer$;
  }
}

/** A refusal says all it has to say. An answer that can't be used is one, too. */
function completed<T>(answer: T, shape: Shape<T>): T {
  const { success, error } = (answer ?? {}) as Partial<ApiResponse>;
  if (success === false || error) return answer;
  const whole = complete(answer, shape);
  if (!whole) throw new Refusal({});
  return whole;
}
