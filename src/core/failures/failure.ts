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
  readonly errors: ApiResponse['errors'];
  readonly message?: string;

  constructor(answer: Pick<ApiResponse, 'error' | 'errors' | 'message'>) {
    this.error = answer.error ?? getErrorMessage(answer);
    this.errors = answer.errors;
    this.message = answer.message;
  }
}

type Body = Partial<Pick<ApiResponse, 'error' | 'errors' | 'message'>>;

/** The back end's own text in the body of a failed call, or an empty one. */
export function getErrorMessage(body: unknown): string {
  if (!isRecord(body)) return '';
  const { error, errors, message } = body as Body;
  const texts = Array.isArray(errors) ? errors.map(textOf).filter(Boolean) : [];
  return texts.join(', ') || textOf(error) || textOf(message);
}

/** The back end's own text of any failure, refusals included. */
export function getFailureMessage(failure: Failure): string {
  return getErrorMessage(failure instanceof Refusal ? failure : failure.error);
}

/**
 * No answer, or none that says whether the back end has done what it was asked: a lost connection,
 * a time-out, a server error, a page of the network in the answer's place. It is no refusal.
 */
export const semResposta = (failure: Failure) =>
  failure.status >= 500 || (failure.status < 400 && !(failure instanceof Refusal));

/** The back end doesn't know what it was asked about. Any other failure may pass. */
export const isDesconhecido = (failure: Failure) =>
  failure instanceof Refusal || failure.status === 400 || failure.status === 404;

const TEXTS: Partial<Record<number, string>> = {
  0: 'Erro de conexão à Internet. Favor tentar novamente.',
  400: 'A requisição não pode ser concluida.',
  401: 'Você deve estar logado para acessar.',
  403: 'Não permitido.',
  404: 'Não encontrado.',
  409: 'Existem dados conflitantes com esse registro.',
  422: 'Dados inválidos.',
  500: 'Erro interno do servidor.',
};

/** What the customer reads of a failure: the back end's own words, or else the program's. */
export function describeFailure(failure: Failure): string {
  const status = failure instanceof Refusal ? 400 : failure.status;
  const words = status === 500 ? '' : getFailureMessage(failure);
  return words || TEXTS[status] || 'Erro desconhecido.';
}

/** Not the browser's own errors, which speak to programmers. */
const isRecord = (value: unknown): value is { message?: unknown } =>
  !!value && typeof value === 'object' && !(value instanceof Error);

/** A text, or the message of a record. */
function textOf(value: unknown): string {
  if (typeof value === 'string') return value;
  return isRecord(value) && typeof value.message === 'string' ? value.message : '';
}
