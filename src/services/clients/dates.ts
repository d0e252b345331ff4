import { parseISO } from 'date-fns';

/** The record with the named fields turned from ISO text into dates; what is empty becomes null. */
export function withDates<K extends string, T extends Record<K, string | null>>(
  record: T,
  ...fields: K[]
) {
  const dates = fields.map((field) => {
    const text = record[field];
    return [field, text ? parseISO(text) : null];
  });
  return { ...record, ...Object.fromEntries(dates) } as Omit<T, K> & {
    [F in K]: Date | Extract<T[F], null>;
  };
}
