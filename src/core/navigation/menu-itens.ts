/*
 * Holds the entries of the shop's menus and tab bar, and those of the menu within the account
 * area, as plain data in display texts, icons and targets. Whoever shows an entry has to fill in
 * its variables and decide whether its `value` is a route to open or an action to perform. The two
 * lists share some keys, but their values start from different places: purchases are
 * "minha-conta/historico-de-compras" in the first and "historico-de-compras" in the second.
 */
import type { IconName } from '../icons';

/** Those with a filled drawing, for the tab of the page on screen. */
type TabIcon = { [K in IconName]: `${K}_filled` extends IconName ? K : never }[IconName];

/** A row of the menus and a button of the tab bar. */
export interface MenuItem {
  /** The branch's theme names the buttons of its tab bar by these. */
  key: string;
  /**
   * Compiles only for a name that also exists with "_filled" among the icons: "home" is accepted
   * because "home_filled" is there. A new entry may therefore need a second drawing first.
   */
  icon: TabIcon;
  /** The texts may hold the variables `cashback_value` and `cashback_update_value`. */
  title: string;
  /**
   * Left out where the title says enough, as for the cart or the search, so it may be undefined. A
   * variable is written as "{{name}}", the form that `replaceVariables` looks for; it fills the
   * first occurrence only.
   */
  subtitle?: string;
  /**
   * Set for the cashback alone, in both lists, where it is nothing but a variable: without a value
   * for it, the braces themselves would remain as the text.
   */
  info?: string;
  /** A route, or the word of an action that the menu itself performs. */
  value: string;
  /** The round button in the middle of the tab bar. */
  center?: boolean;
  /**
   * Undefined in the entries that don't set it, which has to be read as no.
   */
  availableWhenLoggedOut?: boolean;
  /**
   * Set only on the entry that logs out, here and in the account's list.
   */
  color?: string;
}

/**
 * Takes over four fields and declares `value` anew, since it counts from the account area here.
 * Subtitle, middle button and the mark for logged-out customers don't exist for these entries.
 */
export interface MinhaContaMenuItem extends Pick<MenuItem, 'key' | 'title' | 'info' | 'color'> {
  /**
   * Any icon will do, with or without a filled drawing, unlike in the tab bar.
   */
  icon: IconName;
  /** A route within the account area, or "sair". */
  value: string;
  /** A line follows the item. */
  showDivider?: boolean;
  /** The item's page has no card for its title. */
  hiddenTitleContainer?: boolean;
  /** The item's page stands in a border. */
  showBorder?: boolean;
}

/**
 * Each key occurs once, while icons repeat: "account_circle" stands for two entries, so only the
 * key identifies one. Key and value often differ, as "shop" and "loja", and a value has no leading
 * slash.
 */
export const MENU_ITENS: readonly MenuItem[] = [
  {
    key: 'home',
    icon: 'home',
    title: 'Início',
    subtitle: 'Acesse nossa loja',
    value: 'home',
  },
  {
    key: 'selecionar_cliente',
    icon: 'account_circle',
    title: 'Selecionar Cliente',
    subtitle: 'Dados cadastrais, Cupons e Endereços',
    value: 'selecionar_cliente',
    availableWhenLoggedOut: true,
  },
  {
    key: 'encerrar_sessao',
    icon: 'backspace',
    title: 'Encerrar Sessão',
    subtitle: 'Encerrar essa sessão de televendas',
    value: 'encerrar_sessao',
    availableWhenLoggedOut: true,
  },
  {
    key: 'shop',
    icon: 'shopping_basket',
    title: 'Loja',
    value: 'loja',
  },
  {
    key: 'shopping_cart',
    icon: 'shopping_cart',
    title: 'Carrinho',
    value: 'carrinho',
    center: true,
  },
  {
    key: 'cashback',
    icon: 'cashback',
    title: 'Cashback',
    subtitle: '{{cashback_update_value}}',
    info: '{{cashback_value}}',
    value: 'cashback',
  },
  {
    key: 'profile',
    icon: 'account_circle',
    title: 'Meu Perfil',
    subtitle: 'Dados cadastrais, Cupons e Endereços',
    value: 'minha-conta',
  },
  {
    key: 'purchases',
    icon: 'inbox',
    title: 'Minhas Compras',
    subtitle: 'Histórico de Compras e Trocas e Devoluções',
    value: 'minha-conta/historico-de-compras',
  },
  {
    key: 'lists',
    icon: 'list_alt',
    title: 'Minhas Listas',
    subtitle: 'Acesso à suas Listas de Compras',
    value: 'minhas-listas',
  },
  {
    key: 'favorites',
    icon: 'favorite_border',
    title: 'Favoritos',
    subtitle: 'Seus produtos comprados recentemente',
    value: 'favoritos',
  },
  {
    key: 'departments',
    icon: 'grocery',
    title: 'Departamentos',
    subtitle: 'Produtos separados por departamentos',
    value: 'departamentos',
    availableWhenLoggedOut: true,
  },
  {
    key: 'promotions',
    icon: 'sell',
    title: 'Ofertas',
    subtitle: 'Descontos imperdíveis para você',
    value: 'ofertas',
    availableWhenLoggedOut: true,
  },
  {
    key: 'collections',
    icon: 'spa',
    title: 'Coleções',
    subtitle: 'Produtos veganos, fitness e muito mais',
    value: 'colecoes',
    availableWhenLoggedOut: true,
  },
  {
    key: 'recipes',
    icon: 'local_dining',
    title: 'Receitas',
    subtitle: 'Aprenda a fazer as melhores receitas',
    value: 'receitas',
    availableWhenLoggedOut: true,
  },
  {
    key: 'invite',
    icon: 'people',
    title: 'Convide Amigos',
    subtitle: 'Convide amigos e ganhe recompensas',
    value: 'convide-amigos',
  },
  {
    key: 'contact',
    icon: 'message',
    title: 'Fale Conosco',
    subtitle: 'Entre em contato com nosso time',
    value: 'fale-conosco',
    availableWhenLoggedOut: true,
  },
  {
    key: 'institutional',
    icon: 'info',
    title: 'Institucional',
    subtitle: 'Saiba um pouco mais sobre nós',
    value: 'institucional',
    availableWhenLoggedOut: true,
  },
  {
    key: 'policy',
    icon: 'insert_drive_file',
    title: 'Termos de Uso',
    subtitle: 'Confira nossos termos de uso',
    value: 'termos-uso',
    availableWhenLoggedOut: true,
  },
  {
    key: 'menu',
    icon: 'widgets',
    title: 'Menu',
    value: 'menu',
  },
  {
    key: 'search',
    icon: 'search',
    title: 'Buscar',
    value: 'busca',
  },
  {
    key: 'logout',
    icon: 'close',
    title: 'Sair',
    subtitle: 'Desconecte da sua conta',
    value: 'logout',
    color: 'red',
  },
];

/**
 * The order matters, because a divider belongs to the entry above it: the four of them split the
 * list into five groups, the second being profile, addresses and notifications. Moving an entry
 * that has one moves the line too.
 */
export const MINHA_CONTA_MENU_ITEMS: readonly MinhaContaMenuItem[] = [
  {
    key: 'cashback',
    icon: 'cashback',
    title: 'Cashback',
    value: 'cashback',
    info: '{{cashback_value}}',
    showDivider: true,
  },
  { key: 'profile', icon: 'account_circle', title: 'Meu Perfil', value: 'perfil' },
  { key: 'endereco', icon: 'home', title: 'Meus Endereços', value: 'endereco' },
  {
    key: 'notifications',
    icon: 'notifications',
    title: 'Notificações',
    value: 'notifications',
    showDivider: true,
  },
  {
    key: 'purchases',
    icon: 'shopping_cart',
    title: 'Minhas Compras',
    value: 'historico-de-compras',
  },
  {
    key: 'lists',
    icon: 'list_alt',
    title: 'Minhas Listas',
    value: 'minhas-listas',
    hiddenTitleContainer: true,
    showBorder: true,
  },
  {
    key: 'favorites',
    icon: 'favorite_border',
    title: 'Favoritos',
    value: 'favoritos',
    showDivider: true,
  },
  {
    key: 'invite',
    icon: 'people',
    title: 'Convide Amigos',
    value: 'convide-amigos',
    showDivider: true,
  },
  { key: 'sair', icon: 'close', title: 'Sair', value: 'sair', color: 'red' },
];
