/*
 * Says for each group of showcases which lists of a home it reads, when they are loading, and what
 * titles and links its rows get. Callers find the entry with `grupoDe` and pass it the home and
 * the element. The entries keep nothing themselves: they read the home's signals at each call, so
 * a template or computed that calls them follows later changes.
 */
import { GrupoVitrine } from '@core/enums';
import type { ConfiguracaoHomeOmnichannel, Produto } from '@core/records/produto';
import { ids, path } from '@services/clients/path';
import type { VitrineProdutos } from '@state/catalogue/produto/listas-produtos.store';
import type { HomeVitrinesBaseDirective } from '@widgets/listing/home-vitrines-base.directive';

/** A row of products on a home page. */
export interface Vitrine {
  /**
   * Must be unique within a group, because the carousel tracks its rows by it.
   */
  id: number | string;
  title: string;
  produtos: readonly Produto[];
  /** Address of the page that shows all of it. */
  link: string;
}

/** What a home page says of a group that it shows. */
type Elemento = Partial<Pick<ConfiguracaoHomeOmnichannel, 'id' | 'descricao' | 'vitrines'>>;
type Home = HomeVitrinesBaseDirective;

interface Grupo {
  /** Only a customer who is logged in has such showcases. */
  doCliente?: true;
  isLoading(home: Home): boolean;
  vitrines(home: Home, elemento: Elemento): Vitrine[];
}

/** How the home pages show each group of showcases. */
const GRUPOS: Record<GrupoVitrine, Grupo> = {
  [GrupoVitrine.OFERTASEXCLUSIVAS]: {
    doCliente: true,
    isLoading: (home) => home.isLoadingVitrineOfertasExclusivas(),
    vitrines: (home, { descricao }) => {
      const produtos = home.ofertasExclusivas();
      // The first product speaks for the whole list: its tag 'só p/ você' gives
      // `oferta/s%C3%B3%20p%2F%20voc%C3%AA`. An empty list or a product without a tag leads to the
      // general `ofertas`.
      const tag = produtos[0]?.oferta?.tag;
      return uma(
        descricao || 'Ofertas exclusivas',
        produtos,
        tag ? path`oferta/${tag}` : 'ofertas',
      );
    },
  },
  [GrupoVitrine.DEDICADASPORPERFIL]: {
    doCliente: true,
    isLoading: (home) => home.isLoadingVitrinesDedicadas(),
    vitrines: (home) => home.vitrinesDedicadasPerfil().map(dedicada),
  },
  [GrupoVitrine.DESTAQUES]: {
    isLoading: (home) => home.isLoadingVitrineDestaques(),
    // With an id, only the list of that element counts, and if there is none the row stays empty
    // instead of showing `ofertas`. An id of 0 is treated like a missing one.
    vitrines: (home, { id, descricao }) =>
      uma(
        descricao || 'Destaques',
        id ? daLista(home.destaques(), id) : home.ofertas(),
        'destaques',
      ),
  },
  [GrupoVitrine.PRODUTOSPATROCINADOS]: {
    isLoading: (home) => home.isLoadingVitrineProdutosPatrocinados(),
    vitrines: (home, { descricao }) =>
      uma(
        descricao || 'Produtos Patrocinados',
        home.produtosPatrocinados(),
        'produtos-patrocinados',
      ),
  },
  [GrupoVitrine.DEDICADASSEMPERFIL]: {
    // The same flag as for `DEDICADASPORPERFIL`: the two groups have separate lists but count as
    // loading together.
    isLoading: (home) => home.isLoadingVitrinesDedicadas(),
    vitrines: (home) => home.vitrinesDedicadas().map(dedicada),
  },
  [GrupoVitrine.FAVORITOS]: {
    doCliente: true,
    isLoading: (home) => home.isLoadingVitrineFavoritos(),
    vitrines: (home, { descricao }) =>
      uma(
        descricao || 'Favoritos',
        home.favoritos(),
        home.isMobile() ? 'favoritos' : 'minha-conta/favoritos',
      ),
  },
  [GrupoVitrine.MAISVENDIDOS]: {
    isLoading: (home) => home.isLoadingVitrineMaisVendidos(),
    vitrines: (home, { descricao }) =>
      uma(descricao || 'Mais vendidos', home.maisVendidos(), 'mais-vendidos'),
  },
  [GrupoVitrine.VITRINEESPECIFICA]: {
    isLoading: (home) => home.isLoadingVitrinesEspecificas(),
    // `path` escapes the values put into it. 'Frutas & Verduras' becomes
    // `Frutas%20%26%20Verduras`; a bare `&` would start another parameter. `ids` writes 3 and 7 as
    // `3,7`, with the comma kept.
    vitrines: (home, { id, descricao, vitrines }) =>
      uma(
        descricao || 'Vitrines Específicas',
        daLista(home.vitrinesEspecificas(), id),
        path`vitrines/${id}?type=vitrine-especifica&vitrine_ids=${ids(vitrines ?? [])}&title=${descricao}`,
      ),
  },
  [GrupoVitrine.NENHUM]: { isLoading: () => false, vitrines: () => [] },
};

/** A back end may know groups that this program doesn't. */
export const grupoDe = (nome: GrupoVitrine = GrupoVitrine.NENHUM): Grupo =>
  GRUPOS[nome] ?? GRUPOS[GrupoVitrine.NENHUM];

/**
 * The title can serve as the id because the group has just this one row. A list without products
 * still yields a showcase, so that the carousel has a title for its placeholder and its failure
 * notice. These helpers may stand below the table, since its functions run only after the module
 * has been evaluated.
 */
const uma = (title: string, produtos: readonly Produto[], link: string): Vitrine[] => [
  { id: title, title, produtos, link },
];

const dedicada = ({ id, title, produtos }: VitrineProdutos): Vitrine => ({
  id,
  title,
  produtos,
  link: path`vitrines/${id}`,
});

/** An element's own products among those of its group. */
const daLista = (listas: readonly VitrineProdutos[], elementoId?: number) =>
  listas.find(({ id }) => String(id) === String(elementoId))?.produtos ?? [];
