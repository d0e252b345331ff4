import { inject } from '@angular/core';
import { Routes } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { AuthGuard } from '@state/context/cliente/auth.guard';
import { CadastroIncompletoGuard } from '@state/context/cliente/cadastro-incompleto.guard';
import { TelefoneValidadoGuard } from '@state/context/cliente/telefone-validado.guard';
import { FilialSemEcommerceGuard } from '@state/context/filial/filial-sem-ecommerce.guard';
import { moved, page, soon } from './route-kit';

const customer = [AuthGuard, CadastroIncompletoGuard, TelefoneValidadoGuard];
const ecommerce = [FilialSemEcommerceGuard];

const perfil = () => import('@pages/account/perfil/perfil-container.module');

/* prettier-ignore */
const lists = [
  soon('', 'Minhas Listas', { tab: true }),
  soon('detalhes', 'Lista', { tab: false }),
  soon('detalhes/:id', 'Lista', { tab: false }),
];

/** What stands under "minha-conta" in the phone app and in the storefront. */
/* prettier-ignore */
const account = [
  page('endereco', () => import('@pages/account/endereco/endereco-container.module')),
  soon('cupons-de-credito', 'Cupons de crédito', { guards: ecommerce, tab: true }),
  soon('dados-cadastrais', 'Meus dados'),
  soon('dados-comerciais', 'Meus dados'),
  soon('alterar-senha', 'Alterar senha'),
  soon('historico-de-compras', 'Minhas Compras', { guards: ecommerce, tab: true }),
  soon('pedidos/solicitar-troca-ou-devolucao/:id', 'Troca ou devolução', { guards: ecommerce }),
  moved('pedidos/detalhe/:compra', 'detalhes-compra/:compra'),
  soon('detalhes-compra/:compra/itens', 'Itens da compra', { guards: ecommerce, tab: true }),
  soon('detalhes-compra/:compra', 'Compra', { guards: ecommerce, tab: true }),
  soon('excluir-conta', 'Excluir conta'),
  soon('completar-cadastro', 'Completar cadastro'),
];

/* prettier-ignore */
export const ACCOUNT_ROUTES: Routes = [
  soon('cashback', 'Cashback', { guards: [AuthGuard], tab: true }),
  soon('favoritos', 'Favoritos', { guards: [AuthGuard, ...ecommerce], tab: true, breadcrumb: 'Favoritos' }),
  soon('notifications', 'Notificações', { guards: [AuthGuard], tab: true }),
  moved('descontos-de-indicacao', 'convide-amigos'),
  soon('convide-amigos', 'Convide Amigos', { guards: [AuthGuard], tab: true }),
  page('minhas-listas', null, { guards: [...customer, ...ecommerce], children: lists }),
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
        page('perfil', perfil, { tab: true }),
        soon('cashback', 'Cashback', { tab: true }),
        soon('favoritos', 'Favoritos', { tab: true, breadcrumb: 'Favoritos' }),
        soon('notifications', 'Notificações', { tab: true }),
        soon('convide-amigos', 'Convide Amigos', { tab: true }),
        ...account,
        page('minhas-listas', null, { children: lists }),
      ],
    }),
    canMatch: [() => !inject(IsApp)],
  },
];
