import { inject } from '@angular/core';
import type { CacheStorageKey } from '@core/enums';
import { Storage } from '@core/storage/storage';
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
  private readonly storage = inject(Storage);

  constructor(private readonly key: CacheStorageKey) {}

  /**
   * Keeps each answer that arrives and puts the copy, marked as such, in the place of a failure.
   * `fits` tells whether the copy is the record that was asked for.
   */
  orCopy(fits: (copy: T) => boolean = () => true): MonoTypeOperatorFunction<T> {
    return (answer$: Observable<T>) =>
      answer$.pipe(
        tap((value) => this.write(value)),
        catchError((failure: unknown) => {
          const copy = this.read()?.value;
          return copy && fits(copy) ? of(copy) : throwError(() => failure);
        }),
      );
  }

  isValid(): boolean {
    const timestamp = this.read()?.timestamp;
    return !!timestamp && isFuture(parseISO(timestamp));
  }

  private read(): Copy<T> | undefined {
    try {
      return JSON.parse(this.storage.getItem(this.key) ?? 'null') ?? undefined;
    } catch {
      return undefined;
    }
  }

  private write(value: T) {
    const copy: Copy<T> = {
      value: { ...value, fromCache: true },
      timestamp: addDays(new Date(), 1).toISOString(),
    };
    this.storage.setItem(this.key, JSON.stringify(copy));
  }
}
