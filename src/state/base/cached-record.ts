import type { CacheStorageKey } from '@core/enums';
import { StoredRecord } from '@core/storage/stored-record';
import { addDays, isFuture, parseISO } from 'date-fns';
import { catchError, MonoTypeOperatorFunction, Observable, of, tap, throwError } from 'rxjs';

interface Copy<T> {
  value: T;
  /** Until when the copy counts as fresh. */
  timestamp: string;
}

/**
 * A record of the services with a copy on the device: the shop opens with it when the service
 * fails. To be created where injection is possible.
 */
export class CachedRecord<T extends object> {
  private readonly stored: StoredRecord<Copy<T>>;

  constructor(key: CacheStorageKey) {
    this.stored = new StoredRecord(key);
  }

  /**
   * Keeps each answer that arrives and puts the copy, marked as such, in the place of a failure.
   * `fits` tells whether the copy is the record that was asked for.
   */
  orCopy(fits: (copy: T) => boolean = () => true): MonoTypeOperatorFunction<T> {
    return (answer$: Observable<T>) =>
      answer$.pipe(
        tap((value) => this.write(value)),
        catchError((failure: unknown) => {
          const copy = this.stored.get()?.value;
          return copy && fits(copy) ? of(copy) : throwError(() => failure);
        }),
      );
  }

  isValid(): boolean {
    const timestamp = this.stored.get()?.timestamp;
    return !!timestamp && isFuture(parseISO(timestamp));
  }

  private write(value: T) {
    this.stored.set({
      value: { ...value, fromCache: true },
      timestamp: addDays(new Date(), 1).toISOString(),
    });
  }
}
