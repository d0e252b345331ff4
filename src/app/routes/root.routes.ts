import { Routes } from '@angular/router';
import { ManutencaoGuard } from '@state/context/aplicativo/manutencao.guard';
import { FilialManutencaoGuard } from '@state/context/filial/filial-manutencao.guard';
import { DEVELOPMENT_ROUTES } from '../../dev/development';
import { LayoutContainerComponent } from '../layout/layout-container.component';
import { ACCOUNT_ROUTES } from './account.routes';
import { page } from './route-kit';
import { STORE_ROUTES } from './store.routes';

/** Screens that stand outside the store's frame. */
const FALLBACK_ROUTES: Routes = [
  page('manutencao', () => import('@pages/support/manutencao/manutencao-container.module'), {
    guards: [ManutencaoGuard],
  }),
  page('sem-conexao', () => import('@pages/support/sem-conexao/sem-conexao-container.module')),
  { path: '**', redirectTo: '' },
];

export const ROOT_ROUTES: Routes = [
  ...DEVELOPMENT_ROUTES,
  {
    path: '',
    component: LayoutContainerComponent,
    canActivate: [FilialManutencaoGuard],
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'home' },
      ...STORE_ROUTES,
      ...ACCOUNT_ROUTES,
    ],
  },
  ...FALLBACK_ROUTES,
];
