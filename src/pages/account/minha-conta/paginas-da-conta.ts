/*
 * Turns an address of the account into the title, breadcrumbs and card flags its frame shows.
 * `paginaDaConta` strips the prefix and the query, takes the first table entry whose beginning
 * fits, and calls that entry's builder with the next path segment and the list's name. Small
 * helpers build the crumbs and the usual trails, so a new page mostly means a new entry in the
 * right place.
 */
import type { Breadcrumb } from '@ui/breadcrumb/breadcrumb.component';

/** How the account's frame shows one of its pages. */
export interface PaginaDaConta {
  /** Stands above the page, and marks the menu's row that is named alike. */
  titulo: string;
  trilha: Breadcrumb[];
  /** The page brings its own title. */
  semTitulo?: boolean;
  /** ... and still stands in a card. */
  comBorda?: boolean;
}

export const CONTA = '/minha-conta';
/**
 * `link &&` keeps a missing link empty instead of pointing it at the account's root:
 * crumb('Lista') has the link '', crumb('Cashback', '/cashback') has '/minha-conta/cashback'.
 */
const crumb = (label: string, link = ''): Breadcrumb => ({ label, link: link && CONTA + link });
const HOME: Breadcrumb = { label: 'Home', link: '/' };

const daConta = (...crumbs: Breadcrumb[]) => [
  HOME,
  { label: 'Minha Conta', link: CONTA },
  ...crumbs,
];
/**
 * The labels of this crumb and of LISTAS also serve as page titles, so trail and title cannot
 * drift apart.
 */
const COMPRAS = crumb('Minhas Compras', '/historico-de-compras');
const LISTAS = crumb('Minhas Listas', '/minhas-listas');
const CASHBACK = crumb('Cashback', '/cashback');

/** Pages that the profile leads to. */
const doPerfil = (titulo: string): PaginaDaConta => ({
  titulo,
  trilha: [HOME, crumb('Meu Perfil', '/'), crumb('Dados Pessoais', '/perfil')],
});

/** Beginnings of the addresses below "minha-conta": the first that fits counts. */
const PAGINAS: [string, (id: string, lista: string) => PaginaDaConta][] = [
  [
    '/perfil',
    () => ({ titulo: 'Meu Perfil', trilha: daConta(crumb('Dados Pessoais', '/perfil')) }),
  ],
  ['/cupons-de-credito', () => doPerfil('Cupons')],
  ['/dados-cadastrais', () => doPerfil('Dados Pessoais')],
  ['/dados-comerciais', () => doPerfil('Dados Comerciais')],
  ['/alterar-senha', () => doPerfil('Alterar Senha')],
  ['/excluir-conta', () => doPerfil('Excluir Conta')],
  ['/completar-cadastro', () => simples('Completar Cadastro', '/completar-cadastro')],
  ['/endereco', () => simples('Meus Endereços', '/endereco')],
  ['/notifications', () => simples('Notificações', '/notifications')],
  ['/favoritos', () => simples('Favoritos', '/favoritos')],
  ['/convide-amigos', () => simples('Convide Amigos', '/convide-amigos')],
  [
    '/cashback/alterar-senha',
    () => ({
      titulo: '',
      trilha: daConta(CASHBACK, crumb('Alterar senha', '/cashback/alterar-senha')),
    }),
  ],
  ['/cashback', () => ({ titulo: 'Cashback', trilha: daConta(CASHBACK) })],
  ['/historico-de-compras', () => ({ titulo: COMPRAS.label, trilha: daConta(COMPRAS) })],
  [
    '/detalhes-compra',
    (id) => ({
      titulo: COMPRAS.label,
      trilha: daConta(COMPRAS, crumb(`Compra #${id}`)),
      semTitulo: true,
    }),
  ],
  [
    '/pedidos/solicitar-troca-ou-devolucao',
    () => ({ titulo: COMPRAS.label, trilha: daConta(COMPRAS, crumb('Troca e Devolução')) }),
  ],
  [
    '/minhas-listas/detalhes',
    (_, lista) => ({
      titulo: LISTAS.label,
      trilha: daConta(LISTAS, crumb(lista || 'Lista')),
      semTitulo: true,
    }),
  ],
  [
    '/minhas-listas',
    () => ({ titulo: LISTAS.label, trilha: daConta(LISTAS), semTitulo: true, comBorda: true }),
  ],
];

function simples(titulo: string, link: string): PaginaDaConta {
  return { titulo, trilha: daConta(crumb(titulo, link)) };
}

/** `lista` is the name of the list on show. */
export function paginaDaConta(url: string, lista = ''): PaginaDaConta {
  // Expects an address that begins with CONTA, as the prefix is cut by length, unchecked:
  // "/minha-conta/cashback?de=menu" leaves "/cashback".
  const [path] = url.slice(CONTA.length).split(/[?#]/);
  // Order matters, since `startsWith` also accepts longer paths: "/cashback/alterar-senha" has to
  // stand before "/cashback", and "/minhas-listas/detalhes" before "/minhas-listas". An empty or
  // unknown path falls back to the first entry, the profile, which therefore has to stay first.
  const [inicio, pagina] = PAGINAS.find(([inicio]) => path.startsWith(inicio)) ?? PAGINAS[0];
  // The rest starts with a slash, so the first part is empty and skipped: "/4999/itens" splits
  // into "", "4999" and "itens", and the id is "4999". With nothing after the match it is ''.
  const [, id = ''] = path.slice(inicio.length).split('/');
  return pagina(id, lista);
}
