import { inject, Service } from '@angular/core';
import { CLIENTE_TOKEN_KEY, DEFAULT_EXPIRATION_TIME, Storage } from '@core/storage/storage';

/**
 * Token of the customer who is logged in; empty for a visitor. All tabs of the storefront share
 * the stored one, and each goes on with its own until it hears of another login.
 */
@Service()
export class ClienteTokenService {
  private readonly storage = inject(Storage);
  private token = '';

  getToken(): string {
    return (this.token ||= this.getStored());
  }

  setToken(token: string) {
    this.token = token;
    this.storage.setItem(CLIENTE_TOKEN_KEY, token, DEFAULT_EXPIRATION_TIME, '/');
  }

  /** Leaves the token of a customer who has logged in elsewhere since. */
  clearToken() {
    if (this.getToken() === this.getStored()) this.storage.removeItem(CLIENTE_TOKEN_KEY, '/');
    this.token = '';
  }

  /** Takes over the login of another tab, where there is one. */
  reread() {
    this.token = this.getStored() || this.token;
  }

  private getStored() {
    return this.storage.getItem(CLIENTE_TOKEN_KEY) ?? '';
  }
}
