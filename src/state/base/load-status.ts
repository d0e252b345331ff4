/** Course of the last request of a slice or of a page's own store. */
export const LoadStatus = {
  PENDING: 'pending',
  LOADING: 'loading',
  SUCCESS: 'success',
  ERROR: 'error',
  /** A submission was accepted and its flow is over. */
  FINISHED: 'finished',
} as const;
export type LoadStatus = (typeof LoadStatus)[keyof typeof LoadStatus];

/** What every slice holds; some hold more beside it. */
export interface SliceState<T> {
  data: T;
  status: LoadStatus;
  error: unknown;
}

export const pending = <T>(data: T): SliceState<T> => ({
  data,
  status: LoadStatus.PENDING,
  error: null,
});

export const loading = { status: LoadStatus.LOADING, error: null } as const;
export const loaded = { status: LoadStatus.SUCCESS, error: null } as const;
export const failed = (error: unknown) => ({ status: LoadStatus.ERROR, error }) as const;
