/*
 * Checks which rows each kind of user gets, and in what order, by running the full list through
 * availableItem with the default theme's tabs. Every case states only what differs from a visitor.
 */
import { DEFAULT_THEME } from '@ui/theme/default-theme';
import { availableItem, linhasDoMenu, SituacaoDoMenu } from './linhas-do-menu';

const CONTA = ['Meu Perfil', 'Minhas Compras', 'Minhas Listas', 'Favoritos'];
const CATALOGO = ['Departamentos', 'Encarte', 'Ofertas', 'Coleções', 'Receitas'];
const APOIO = ['Fale Conosco', 'Institucional', 'Termos de Uso'];
/**
 * The order counts, since the titles are compared as a list. The partner's page 'Encarte' stands
 * right after 'Departamentos'.
 */
const DO_CLIENTE = [...CONTA, ...CATALOGO, 'Convide Amigos', ...APOIO, 'Sair'];

const { buttons } = DEFAULT_THEME.component.bottomNavigation;
/**
 * Base for all cases, spread beneath each one's own values.
 */
const visitante: SituacaoDoMenu = {
  abas: buttons,
  isWeb: false,
  logged: false,
  showCashback: false,
  semEcommerce: false,
  isTelevendas: false,
};
const cliente = { ...visitante, logged: true, showCashback: true };

/**
 * Drops titles from a list and keeps the order of the rest.
 */
const sem = (linhas: string[], ...fora: string[]) => linhas.filter((l) => !fora.includes(l));

// In the storefront 'Departamentos' and 'Ofertas' stay even for a branch that sells nothing
// online, while 'Coleções' and 'Receitas' go. An operator is offered 'Selecionar Cliente' only
// until a customer is signed in.
it.each<[string, Partial<SituacaoDoMenu>, string[]]>([
  ['a visitor', {}, [...CATALOGO, ...APOIO]],
  ['a visitor of the storefront', { isWeb: true }, ['Início', ...CATALOGO, ...APOIO]],
  ['a customer', cliente, ['Cashback', ...DO_CLIENTE]],
  ['a customer without cashback', { ...cliente, showCashback: false }, DO_CLIENTE],
  [
    'a customer whose branch sells nothing online',
    { ...cliente, semEcommerce: true },
    ['Cashback', 'Meu Perfil', 'Encarte', 'Convide Amigos', ...APOIO, 'Sair'],
  ],
  [
    'a visitor of such a branch’s storefront',
    { isWeb: true, semEcommerce: true },
    ['Início', 'Departamentos', 'Encarte', 'Ofertas', ...APOIO],
  ],
  [
    'an operator',
    { isTelevendas: true },
    ['Selecionar Cliente', 'Encerrar Sessão', ...CATALOGO, ...APOIO],
  ],
  [
    'an operator who buys for a customer in the storefront',
    { logged: true, isTelevendas: true, isWeb: true },
    ['Início', 'Encerrar Sessão', ...DO_CLIENTE],
  ],
  [
    'a customer with other tabs',
    { ...cliente, abas: { favorites: true, departments: true } },
    ['Cashback', ...sem(DO_CLIENTE, 'Favoritos', 'Departamentos')],
  ],
])('%s', (_, situacao, expected) => {
  // It asks for a login and is still expected for visitors: partners' rows are listed for
  // everyone.
  const encarte = { id: 3, url: 'https://x', descricao_botao: 'Encarte', necessita_login: true };
  const linhas = linhasDoMenu([encarte]).filter((l) =>
    availableItem(l, { ...visitante, ...situacao }),
  );
  expect(linhas.map(({ title }) => title)).toEqual(expected);
});
