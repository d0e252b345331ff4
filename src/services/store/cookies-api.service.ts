/*
 * Offers the two steps of the consent apart: one writes to storage, the other tells the server.
 * Neither calls the other, so a caller who wants both must call both.
 */
import { inject, Service } from '@angular/core';
import {
  CLIENTE_TOKEN_KEY,
  DEFAULT_EXPIRATION_TIME,
  LGPD_ACEITE_COOKIE_KEY,
  Storage,
} from '@core/storage/storage';
import { firstValueFrom } from 'rxjs';
import { ApiService } from '../clients/api.service';
import { quietly } from '../clients/http-error.interceptor';

/** The consent to cookies, on this device and in the customer's account. */
@Service()
export class CookiesApiService {
  private readonly api = inject(ApiService);
  private readonly storage = inject(Storage);

  /**
   * A visitor has no account to write to and gets undefined without a request.
   */
  async aceitarUsoCookie() {
    if (!this.logged()) return undefined;
    return firstValueFrom(
      this.api.put('aceitarUsoCookie', '/loja/clientes/aceite_cookies', '').pipe(quietly),
    );
  }

  /**
   * A refusal is stored, too, as the text false, which is truthy as a string.
   */
  salvarAutorizacaoUsoCookie(aceite = true) {
    this.storage.setItem(LGPD_ACEITE_COOKIE_KEY, String(aceite), DEFAULT_EXPIRATION_TIME, '/');
  }

  /**
   * Asks the storage on every call, not the copy that ClienteTokenService keeps.
   */
  logged() {
    return !!this.storage.getItem(CLIENTE_TOKEN_KEY);
  }
}
