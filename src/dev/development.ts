import { provideStoreDevtools } from '@ngrx/store-devtools';
import { Routes } from '@angular/router';

/** For those who build the shop; the production build has `production.ts` in this file's place. */
export const DEVELOPMENT_ROUTES: Routes = [
  {
    path: 'controles',
    loadComponent: () => import('./controls/controls.page').then((m) => m.ControlsPage),
  },
];

export const DEVELOPMENT_PROVIDERS = [provideStoreDevtools({ maxAge: 50 })];
