import { inject } from '@angular/core';
import { DEFAULT_EXPIRATION_TIME, Storage } from './storage';

/** What a header can carry without being rewritten. */
const WHOLE = /^[!-~]*$/;

/**
 * A token or an id in device storage. It is read anew each time: all tabs of the storefront share
 * it, and any of them may remove it.
 */
export class StoredText {
  private readonly storage = inject(Storage);

  /** To be called where injection is possible. */
  constructor(private readonly key: string) {}

  /** An empty text when there is none. A damaged one would keep every request from leaving. */
  get(): string {
    const text = this.storage.getItem(this.key) ?? '';
    return WHOLE.test(text) ? text : '';
  }

  set(text: string) {
    this.storage.setItem(this.key, text, DEFAULT_EXPIRATION_TIME, '/');
  }

  remove() {
    this.storage.removeItem(this.key, '/');
  }
}
