/*
 * Declares the account's routes for the phone app and for the web storefront. Two entries share
 * the address 'minha-conta', and their opposite canMatch checks on IsApp let just one of them
 * apply. Pages wrapped by framed also have a top-level address: a narrow window opens them there,
 * while a wide one is redirected into the account with all its segments, so
 * '/minhas-listas/detalhes/7' becomes '/minha-conta/minhas-listas/detalhes/7'. The lists and most
 * account pages are declared once and reused in both places.
 */
import { inject } from '@angular/core';
import { Route, Router, Routes, UrlSegment } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { IsApp } from '@core/settings/tokens';
import { AuthGuard } from '@state/context/cliente/auth.guard';
import { CadastroIncompletoGuard } from '@state/context/cliente/cadastro-incompleto.guard';
import { TelefoneValidadoGuard } from '@state/context/cliente/telefone-validado.guard';
import { FilialSemEcommerceGuard } from '@state/context/filial/filial-sem-ecommerce.guard';
import { moved, page } from './route-kit';

/**
 * Both 'minha-conta' parents carry these guards, so the pages in account don't repeat them. A page
 * put outside those parents has to list its own.
 */
const customer = [AuthGuard, CadastroIncompletoGuard, TelefoneValidadoGuard];
/**
 * Added page by page, since others, such as 'endereco' and 'alterar-senha', are open without it.
 */
const ecommerce = [FilialSemEcommerceGuard];

/**
 * The import sits in a function, so the module is loaded when the router asks for it and not with
 * this list. Its name lets the top-level route and the one in the frame share it.
 */
const cashback = () => import('@pages/account/cashback/extrato-cashback-container.module');
/**
 * One module serves three addresses: 'dados-cadastrais', 'dados-comerciais' and
 * 'completar-cadastro'.
 */
const dados = () => import('@pages/account/meus-dados/meus-dados-container.module');
/**
 * The app shows this at the bare 'minha-conta'. The storefront gives it the address 'perfil' and
 * redirects the bare one there.
 */
const perfil = () => import('@pages/account/perfil/perfil-container.module');
/**
 * The top-level route names AuthGuard itself, as it has no 'minha-conta' parent to take guards
 * from.
 */
const notificacoes = () => import('@pages/account/notificacoes/notificacoes-container.module');
const convideAmigos = () => import('@pages/account/convide-amigos/convide-amigos-container.module');

const favoritos = () => import('@pages/lists/favoritos/favoritos-container.module');

/* prettier-ignore */
const lists = [
  page('detalhes/:id', () => import('@pages/lists/detalhes/minhas-listas-detalhes-container.module'), { tab: false }),
  moved('detalhes', ''),
  page('', () => import('@pages/lists/minhas-listas/minhas-listas-container.module'), { tab: true }),
];

/** What stands under "minha-conta" in the phone app and in the storefront. */
/* prettier-ignore */
const account = [
  page('endereco', () => import('@pages/account/endereco/endereco-container.module')),
  page('cupons-de-credito', () => import('@pages/account/cupons/cupons-container.module'), { guards: ecommerce, tab: true }),
  page('dados-cadastrais', dados),
  page('dados-comerciais', dados),
  page('alterar-senha', () => import('@pages/account/alterar-senha/alterar-senha-container.module')),
  page('historico-de-compras', () => import('@pages/orders/historico/compras-container.module'), { guards: ecommerce, tab: true }),
  page('pedidos/solicitar-troca-ou-devolucao/:id', () => import('@pages/orders/troca-devolucao/troca-devolucao-container.module'), { guards: ecommerce }),
  moved('pedidos/detalhe/:compra', 'detalhes-compra/:compra'),
  page('detalhes-compra/:compra', () => import('@pages/orders/compra/compra-container.module'), { guards: ecommerce, tab: true }),
  page('excluir-conta', () => import('@pages/account/excluir-conta/excluir-conta-container.module')),
  page('completar-cadastro', dados),
];

/** A page of the account with an address of its own, too: a wide window shows it in the frame. */
const framed = (route: Route): Route => ({
  ...route,
  canMatch: [
    (_: Route, segments: UrlSegment[]) =>
      !inject(LayoutUtilsService).isDesktop() ||
      inject(Router).createUrlTree(['/minha-conta', ...segments.map(({ path }) => path)]),
  ],
});

/* prettier-ignore */
export const ACCOUNT_ROUTES: Routes = [
  framed(page('cashback', cashback, { guards: [AuthGuard], tab: true })),
  framed(page('favoritos', favoritos, { guards: [AuthGuard, ...ecommerce], tab: true, breadcrumb: 'Favoritos' })),
  framed(page('notifications', notificacoes, { guards: [AuthGuard], tab: true })),
  moved('descontos-de-indicacao', 'convide-amigos'),
  framed(page('convide-amigos', convideAmigos, { guards: [AuthGuard], tab: true })),
  framed(page('minhas-listas', null, { guards: [...customer, ...ecommerce], children: lists })),
  {
    ...page('minha-conta', null, {
      guards: customer,
      children: [
        page('', perfil, { tab: true }),
        { path: 'enderecos', redirectTo: '' },
        ...account,
      ],
    }),
    canMatch: [() => inject(IsApp)],
  },
  // The web storefront shows every account page in one frame.
  {
    ...page('minha-conta', null, {
      guards: customer,
      children: [
        { path: '', pathMatch: 'full', redirectTo: 'perfil' },
        moved('enderecos', 'perfil'),
        page('perfil', perfil, { tab: true }),
        page('cashback', cashback, { tab: true }),
        page('favoritos', favoritos, { tab: true, breadcrumb: 'Favoritos' }),
        page('notifications', notificacoes, { tab: true }),
        page('convide-amigos', convideAmigos, { tab: true }),
        ...account,
        page('minhas-listas', null, { children: lists }),
      ],
    }),
    // The frame around the storefront's account pages, which the app's entry doesn't set. It
    // stands after the spread, so it wins over a property of the same name from page.
    loadComponent: () => import('@pages/account/minha-conta/minha-conta-container.component'),
    canMatch: [() => !inject(IsApp)],
  },
];
