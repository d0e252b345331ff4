import type { IconName } from '@core/icons';
import { MENU_ITENS, MenuItem } from '@core/navigation/menu-itens';
import type { InjecaoIframe } from '@core/records/produto';

/** A row of the main menu: a page of the shop, an action, or a partner's page. */
export interface LinhaMenu extends Omit<MenuItem, 'icon'> {
  icon?: IconName;
  image?: string;
  iframe?: InjecaoIframe;
}

/** All that decides which rows are listed. */
export interface SituacaoDoMenu {
  /** Keys of what the theme places on the tab bar. */
  abas: Partial<Record<string, boolean>>;
  /** The web storefront, in a window of any width. */
  isWeb: boolean;
  logged: boolean;
  showCashback: boolean;
  semEcommerce: boolean;
  isTelevendas: boolean;
}

/** The tab bar's own. */
const FORA_DO_MENU = ['home', 'shop', 'shopping_cart', 'menu', 'search'];
/** The storefront lists them whatever its theme and its branch say. */
const SEMPRE_NO_SITE = ['home', 'departments', 'promotions', 'encerrar_sessao'];
const DO_OPERADOR = ['encerrar_sessao', 'selecionar_cliente'];
const DO_ECOMMERCE = [
  'departments',
  'search',
  'favorites',
  'shop',
  'shopping_cart',
  'collections',
  'lists',
  'promotions',
  'purchases',
  'recipes',
];

/** The partners' pages follow the departments. */
const ANTES_DOS_PARCEIROS = MENU_ITENS.findIndex(({ key }) => key === 'departments') + 1;

export const linhasDoMenu = (iframes: readonly InjecaoIframe[]): LinhaMenu[] => [
  ...MENU_ITENS.slice(0, ANTES_DOS_PARCEIROS),
  ...iframes.map(linhaDoParceiro),
  ...MENU_ITENS.slice(ANTES_DOS_PARCEIROS),
];

const linhaDoParceiro = (iframe: InjecaoIframe): LinhaMenu => ({
  key: `iframe_${iframe.id}`,
  icon: iframe.icone_botao ? undefined : 'open_in_new',
  image: iframe.icone_botao,
  title: iframe.descricao_botao ?? '',
  value: iframe.url,
  iframe,
});

export function availableItem(item: LinhaMenu, situacao: SituacaoDoMenu): boolean {
  const { key } = item;
  const { logged, isTelevendas } = situacao;
  const excluidos = isTelevendas ? [logged ? 'selecionar_cliente' : 'home'] : DO_OPERADOR;
  if (excluidos.includes(key)) return false;
  if (situacao.isWeb && SEMPRE_NO_SITE.includes(key)) return true;
  return (
    !FORA_DO_MENU.includes(key) &&
    !situacao.abas[key] &&
    (logged || !!item.availableWhenLoggedOut || !!item.iframe) &&
    (key !== 'cashback' || situacao.showCashback) &&
    !(situacao.semEcommerce && DO_ECOMMERCE.includes(key))
  );
}
