import { createAction, props } from '@ngrx/store';

/** The customer has gone, and with them all that the program knew about them. */
export const logoutSuccess = createAction(
  '[Cliente/WS] Logout Success',
  props<{ redirectTo?: string }>(),
);
