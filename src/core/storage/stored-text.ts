import { inject } from '@angular/core';
import { DEFAULT_EXPIRATION_TIME, Storage } from './storage';

/** A text in device storage with a copy in memory, so that reading it for every request is free. */
export class StoredText {
  private readonly storage = inject(Storage);
  private copy = '';

  /** To be called where injection is possible. */
  constructor(private readonly key: string) {}

  /** An empty text when there is none. */
  get(): string {
    return (this.copy ||= this.storage.getItem(this.key) ?? '');
  }

  set(text: string) {
    this.copy = text;
    this.storage.setItem(this.key, text, DEFAULT_EXPIRATION_TIME, '/');
  }

  remove() {
    this.copy = '';
    this.storage.removeItem(this.key, '/');
  }
}
