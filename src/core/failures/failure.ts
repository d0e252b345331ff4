import type { ApiResponse } from '../records/comum';

/** What a failed call hands to its caller: an HTTP failure, or an answer that refuses. */
export interface Failure {
  /** 200 for an answer that refuses. */
  status: number;
  /** The body of an HTTP failure; of a refusal its `error`. */
  error: unknown;
  message?: string;
}

/** An answer with status 200 that says no. */
export class Refusal implements Failure {
  readonly status = 200;
  readonly error: ApiResponse['error'];
  readonly message?: string;

  constructor(answer: Pick<ApiResponse, 'error' | 'errors' | 'message'>) {
    this.error = answer.error ?? getErrorMessage(answer);
    this.message = answer.message;
  }
}

type Body = Partial<Pick<ApiResponse, 'error' | 'errors' | 'message'>>;

/** The server's own text in the body of a failed call, or an empty one. */
export function getErrorMessage(body: unknown): string {
  if (!body || typeof body !== 'object') return '';
  const { error, errors } = body as Body;
  if (Array.isArray(errors) && errors.length) {
    return errors.map(({ message }) => message).join(', ');
  }
  if (error && typeof error === 'object') return error.message ?? '';
  return typeof error === 'string' ? error : '';
}

/** The server's own text of any failure, refusals included. */
export function getFailureMessage(failure: Failure): string {
  return getErrorMessage(failure instanceof Refusal ? failure : failure.error);
}
