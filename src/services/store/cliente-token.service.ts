import { inject, Service } from '@angular/core';
import {
  CLIENTE_TOKEN_KEY,
  CODIGO_COMPARTILHAMENTO_LISTA_KEY,
  PREFERENCIAS_KEY,
  SESSAO_ID_KEY,
  Storage,
} from '@core/storage/storage';
import { StoredText } from '@core/storage/stored-text';

/** The token comes last: who hears that it has gone finds the rest gone, too. */
const DO_CLIENTE = [
  PREFERENCIAS_KEY,
  CODIGO_COMPARTILHAMENTO_LISTA_KEY,
  SESSAO_ID_KEY,
  CLIENTE_TOKEN_KEY,
];

/**
 * Token of the customer whom this tab serves; empty for a visitor. All tabs of the storefront share
 * the stored one. Where another tab replaces or removes it, this one goes on with its own until it
 * has changed over.
 */
@Service()
export class ClienteTokenService {
  private readonly storage = inject(Storage);
  private readonly stored = new StoredText(CLIENTE_TOKEN_KEY);
  private token = '';

  getToken(): string {
    return (this.token ||= this.stored.get());
  }

  setToken(token: string) {
    this.token = token;
    this.stored.set(token);
  }

  /**
   * Takes from the device all that it keeps of the customer, unless another one has logged in since.
   * Tells whether it did.
   */
  clearToken(): boolean {
    const token = this.getToken();
    this.token = '';
    const isStored = !!token && token === this.stored.get();
    if (isStored) DO_CLIENTE.forEach((key) => this.storage.removeItem(key, '/'));
    return isStored;
  }

  /** What another tab has put in the place of this one's token: an empty text after a logout. */
  getReplacement(): string | null {
    const stored = this.stored.get();
    return this.token && this.token !== stored ? stored : null;
  }

  /** Goes on with another token of the same customer. */
  take(token: string) {
    this.token = token;
  }
}
