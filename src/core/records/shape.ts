/** Nothing can stand in for such a field: a record without it is left out. */
export const NEEDED = null;

/**
 * What stands in for the fields that a record lacks: a value, the shape of another record, a list of
 * them, or a function for what depends on the fields before it. A type's lists and nested records
 * have to be named; what may be absent, and what null says something of, is left as it comes.
 */
export type Shape<T> =
  | ((value: T | null | undefined, record: never) => T | null | undefined)
  | ([T] extends [readonly (infer U)[]]
      ? [Shape<U>]
      : [T] extends [object]
        ? Partial<Shapes<T, keyof T>> &
            ([Promised<T>] extends [never] ? unknown : Shapes<T, Promised<T>>)
        : Extract<T, string | number | boolean> | typeof NEEDED);

type Shapes<T, K extends keyof T> = { [P in K]: Shape<T[P]> };

type Promised<T> = { [K in keyof T]-?: T[K] extends object ? K : never }[keyof T];

/** For what may be absent; what is there is completed like anything else. */
export const orNull =
  <T>(shape: Shape<NoInfer<T>>) =>
  (value: T | null | undefined): T | null =>
    value == null ? null : (complete(value, shape) ?? null);

/** Digits may come as a number, which has lost the zeros that it began with. */
export const digits =
  (length: number, absent: string | null = null) =>
  (value: string | number | null | undefined): string | null =>
    typeof value === 'number' ? String(value).padStart(length, '0') : (value ?? absent);

/** Fills in what the value lacks; undefined when that is something needed. */
export const complete = <T>(value: T | null | undefined, shape: Shape<T>) =>
  fill(value, shape) as T | undefined;

type Fields = Record<string, unknown>;

function fill(value: unknown, shape: unknown, record?: Fields): unknown {
  if (typeof shape === 'function') return shape(value, record);
  if (Array.isArray(shape)) {
    const list: unknown[] = Array.isArray(value) ? value : [];
    return list.map((item) => fill(item, shape[0])).filter((item) => item !== undefined);
  }
  if (!shape || typeof shape !== 'object') return value ?? shape ?? undefined;
  const filled: Fields = { ...(value as Fields) };
  for (const [key, part] of Object.entries(shape)) {
    filled[key] = fill(filled[key], part, filled);
    if (filled[key] === undefined) return undefined;
  }
  return filled;
}
