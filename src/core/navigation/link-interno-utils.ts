/** Where the keys lead that the branch gives to its banners and to the blocks of its home. */
const ADDRESSES: Record<string, string> = {
  pag_home: '/loja',
  pag_fidelidade: '/fidelidade',
  pag_perfil: '/minha-conta',
  pag_cashback: '/cashback',
  pag_compras: '/minha-conta/historico-de-compras',
  pag_listas: '/minhas-listas',
  pag_favoritos: '/favoritos',
  pag_departamentos: '/departamentos',
  pag_promocoes: '/promocoes',
  pag_colecoes: '/colecoes',
  pag_receitas: '/receitas',
  pag_convide_amigos: '/convide-amigos',
  pag_fale_conosco: '/fale-conosco',
  pag_institucional: '/institucional',
  pag_termos: '/termos-uso',
  pag_politicas: '/institucional/pagina/politica-de-privacidade',
  pag_home_omni: '/home',
  pag_menu: '/menu',
  pag_busca: '/busca',
  pag_ofertas: '/ofertas',
};

/** The wide storefront shows these within the account or the institutional pages. */
const DESKTOP_ADDRESSES: Record<string, string> = {
  pag_cashback: '/minha-conta/cashback',
  pag_listas: '/minha-conta/minhas-listas',
  pag_favoritos: '/minha-conta/favoritos',
  pag_convide_amigos: '/minha-conta/convide-amigos',
  pag_fale_conosco: 'institucional/fale-conosco',
};

export class LinkInternoUtils {
  /** What is no key is an address already. */
  static getLinkInterno(key: string, desktop = false) {
    return (desktop && DESKTOP_ADDRESSES[key]) || ADDRESSES[key] || key;
  }
}
