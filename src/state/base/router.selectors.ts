import { getRouterSelectors } from '@ngrx/router-store';

/** Path and query of the route on screen. */
export const selectRouterUrl = getRouterSelectors().selectUrl;
