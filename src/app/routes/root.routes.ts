/*
 * Puts together the top of the route table: development rows, the branch's frame with its pages,
 * then the screens outside it. Only the home page is imported with this code; the other framed
 * pages come from LaterService, asked when an address first needs them.
 */
import { inject } from '@angular/core';
import { Routes } from '@angular/router';
import HomeOmnichannelContainerModule from '@pages/home/home-omnichannel/home-omnichannel-container.module';
import { ManutencaoGuard } from '@state/context/aplicativo/manutencao.guard';
import { SelecaoCdObrigatoriaGuard } from '@state/context/centro-distribuicao/selecao-cd-obrigatoria.guard';
import { ExigeAutenticacaoGuard } from '@state/context/cliente/exige-autenticacao.guard';
import { FilialManutencaoGuard } from '@state/context/filial/filial-manutencao.guard';
import { DEVELOPMENT_ROUTES } from '../../dev/development';
import { LayoutContainerComponent } from '../layout/layout-container.component';
import { LaterService } from '../startup/later.service';
import { HomeOmniGuard } from './home-omni.guard';
import { page } from './route-kit';

/** Screens that stand outside the branch's frame. */
const FALLBACK_ROUTES: Routes = [
  page('manutencao', () => import('@pages/support/manutencao/manutencao-container.module'), {
    guards: [ManutencaoGuard],
  }),
  page('sem-conexao', () => import('@pages/support/sem-conexao/sem-conexao-container.module')),
  { path: '**', redirectTo: '' },
];

/**
 * The order counts, as the router takes the first row that fits. The frame's empty path fits any
 * address, but when none of its children does the router goes on to the rows below. The catch-all
 * has to stay last, or it would swallow them.
 */
export const ROOT_ROUTES: Routes = [
  ...DEVELOPMENT_ROUTES,
  {
    path: '',
    component: LayoutContainerComponent,
    canActivate: [FilialManutencaoGuard],
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'home' },
      page('home', async () => HomeOmnichannelContainerModule, {
        guards: [ExigeAutenticacaoGuard, SelecaoCdObrigatoriaGuard, HomeOmniGuard],
        tab: true,
        breadcrumb: 'Home',
      }),
      { path: '', loadChildren: () => inject(LaterService).getRoutes() },
    ],
  },
  ...FALLBACK_ROUTES,
];
