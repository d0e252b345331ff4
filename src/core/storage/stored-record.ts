import { inject } from '@angular/core';
import { Storage } from './storage';

/** A record in device storage, which all tabs of the storefront share. */
export class StoredRecord<T extends object> {
  private readonly storage = inject(Storage);

  /** To be called where injection is possible. */
  constructor(private readonly key: string) {}

  /** A text that is no record counts as none. */
  get(): T | undefined {
    try {
      const record: unknown = JSON.parse(this.storage.getItem(this.key) ?? 'null');
      return record && typeof record === 'object' ? (record as T) : undefined;
    } catch {
      return undefined;
    }
  }

  set(record: T) {
    this.storage.setItem(this.key, JSON.stringify(record));
  }

  remove() {
    this.storage.removeItem(this.key);
  }
}
