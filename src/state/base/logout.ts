import { createAction, props } from '@ngrx/store';

/**
 * The customer has gone, and with them all that the program knew about them. `entraOutro`: another
 * one logs in in the same place, and their login leads on.
 */
export const logoutSuccess = createAction(
  '[Cliente/WS] Logout Success',
  props<{ redirectTo?: string; entraOutro?: true }>(),
);
