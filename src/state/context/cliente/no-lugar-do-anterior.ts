import { inject } from '@angular/core';
import { Action, Store } from '@ngrx/store';
import { logoutSuccess } from '@state/base/logout';
import { concatMap, MonoTypeOperatorFunction } from 'rxjs';
import { ClienteSelectors } from './cliente.selectors';

/**
 * For the answers that log somebody in: a customer who is still there goes first, and with them all
 * that the program knew of them. To be called where injection is possible.
 */
export function noLugarDoAnterior(): MonoTypeOperatorFunction<Action> {
  const anterior = inject(Store).selectSignal(ClienteSelectors.getToken);
  return concatMap((answer) =>
    'token' in answer && anterior() ? [logoutSuccess({ entraOutro: true }), answer] : [answer],
  );
}
