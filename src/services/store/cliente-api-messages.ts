/*
 * Gives a failed login one of two codes, and other calls none.
 */
import { HttpErrorResponse } from '@angular/common/http';
import type { ErrorCodeProvider } from '../clients/api.service';

/** Tells why a customer's login was refused. */
export class ClienteApiMessages implements ErrorCodeProvider {
  getErrorCode(failure: HttpErrorResponse, label: string) {
    if (label !== 'login') return undefined;
    // Tested before the status: a 401 with this exact text is `AUTH_FAIL`, not `NO_INITIAL_JWT`.
    if (failure.error?.error === 'Autorização negada. Credenciais inválidas.') return 'AUTH_FAIL';
    return failure.status === 401 ? 'NO_INITIAL_JWT' : undefined;
  }
}
