import type { ApiResponse, Paginator } from '../src/core/records/comum';

/** The store API's envelope around what a call answers. */
export const ok = <T, E extends object = object>(data: T, beside = {} as E) => ({
  success: true,
  data,
  ...beside,
});

/** Ends a call with an error status, or with status 200 and a body that says no. */
export class Refused extends Error {
  readonly status: number;
  readonly body: Partial<ApiResponse> & Record<string, unknown>;

  constructor(status: number, body: Refused['body'] | string) {
    super('refused');
    this.status = status;
    this.body = { success: false, ...(typeof body === 'string' ? { error: body } : body) };
  }
}

export const refuse = (status: number, body: Refused['body'] | string): never => {
  throw new Refused(status, body);
};

/** The program shows a refusal by itself only when the body has a `message`. */
export const refuseWithToast = (message: string): never => refuse(400, { message, error: message });

/** One page of a list, with the envelope's `paginator`. */
export function paged<T>(list: T[], page: unknown, size = 24) {
  const total_pages = Math.max(1, Math.ceil(list.length / size));
  const current = Math.max(1, Number(page) || 1);
  const paginator: Paginator = {
    page: current,
    total_pages,
    items_per_page: size,
    total_items: list.length,
  };
  return ok(list.slice((current - 1) * size, current * size), { paginator });
}
