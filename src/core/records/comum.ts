import { NEEDED, type Shape } from './shape';

/** The envelope of every store API answer. `T` is the type of `data`. */
export interface ApiResponse<T = unknown> {
  success: boolean;
  data: T;
  paginator?: Paginator;
  message?: string;
  error?: string | ErroDetalhado;
  errors?: { message: string }[];
}

export interface ErroDetalhado {
  message: string;
  [campo: string]: unknown;
}

export interface Paginator {
  /** Counted from 1. */
  page: number;
  total_pages: number;
  items_per_page: number;
  total_items: number;
}

/** What a list has until a service says more. */
export const PAGINA_UNICA: Paginator = {
  page: 1,
  total_pages: 1,
  items_per_page: 0,
  total_items: 0,
};

/** A record as it travels: what the program holds as dates arrives as ISO 8601 text. */
export type Json<T> = T extends Date
  ? string
  : T extends readonly (infer U)[]
    ? Json<U>[]
    : T extends object
      ? { [K in keyof T]: Json<T[K]> }
      : T;

export const Paginator: Shape<Paginator> = { page: NEEDED, total_pages: NEEDED };
