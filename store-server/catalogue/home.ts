/*
 * Assembles the home page as an ordered list of elements: banner blocks, product showcases and the
 * cashback element. One helper gives an element neutral defaults, and the showcase and banner
 * helpers build on it by overriding what they need. The page function then puts the elements in
 * order and numbers them. Showcases name only a group, and in one case showcase ids, so no
 * products travel in this list.
 */
import { GrupoVitrine, TipoVisualizacaoOmnichannel as Tipo } from '../../src/core/enums.ts';
import type { ConfiguracaoHomeOmnichannel } from '../../src/core/records/produto.ts';
import { DEPARTAMENTOS_ANUNCIADOS, type Formato, FORMATOS, slides } from './banners.ts';
import { frames } from './flyer.ts';

/**
 * The id is left out because it follows from the position on the page, which is known only at the
 * end.
 */
type Elemento = Omit<ConfiguracaoHomeOmnichannel, 'id'>;
type Titulo = Partial<Pick<Elemento, 'descricao' | 'subtitulo' | 'icone' | 'link' | 'iframe'>>;

/**
 * The overrides come last and replace whole fields. Whoever passes `tipo_visualizacao` must
 * therefore give all of it, its id included, since nothing is merged inside it.
 */
const elemento = (tipo: Tipo, mais: Partial<Elemento>): Elemento => ({
  descricao: '',
  subtitulo: '',
  icone: '',
  link: '',
  iframe: null,
  banners: [],
  tipo_visualizacao: { id: tipo, itens_por_pagina: 1, altura_max: 0, largura: 0, grid: null },
  grupo_vitrine: GrupoVitrine.NENHUM,
  vitrines: [],
  ...mais,
});

const vitrine = (grupo_vitrine: GrupoVitrine, descricao = '', vitrines: number[] = []) =>
  elemento(Tipo.VITRINE, { grupo_vitrine, descricao, vitrines });

/** Banners in a row of so many at once, or in a grid of so many columns. */
function anuncios(
  tipo: Tipo,
  formato: Formato,
  largura: number,
  assuntos: readonly string[],
  titulo: Titulo = {},
): Elemento {
  // These two are the banner's size, whereas the parameter `largura` is a count. A grid with
  // `largura` 4 gets 4 items per page and `qt_colunas` 4; a `QUADRADO` row with 3 gets 3 items per
  // page and a null grid.
  const [largura_max, altura_max] = FORMATOS[formato];
  return elemento(tipo, {
    ...titulo,
    banners: slides(formato, ...assuntos),
    tipo_visualizacao: {
      id: tipo,
      itens_por_pagina: largura,
      altura_max,
      largura: largura_max,
      grid: tipo === Tipo.GRID ? { qt_colunas: largura } : null,
    },
  });
}

/** The home page, for a wide window or for a phone. */
export function home(desktop: boolean, address: string): ConfiguracaoHomeOmnichannel[] {
  // The window changes only two banner formats and the number of grid columns, 4 or 2. Both
  // variants have the same elements in the same order, so an id means the same element in each.
  const elementos = [
    anuncios(Tipo.PREENCHIMENTO_COMPLETO, desktop ? 'painel' : 'capa', 1, [
      'churrasco',
      'feira',
      'cafe-da-manha',
      'casa-limpa',
    ]),
    elemento(Tipo.CASHBACK, {}),
    vitrine(GrupoVitrine.DESTAQUES, 'Ofertas que valem a visita'),
    anuncios(Tipo.QUADRADO, 'quadrado', 3, DEPARTAMENTOS_ANUNCIADOS, {
      descricao: 'Compre por departamento',
      link: 'pag_departamentos',
    }),
    vitrine(GrupoVitrine.OFERTASEXCLUSIVAS, 'Só para você'),
    vitrine(GrupoVitrine.MAISVENDIDOS, 'Os mais vendidos'),
    anuncios(
      Tipo.HORIZONTAL_GRANDE,
      desktop ? 'grande' : 'largo',
      1,
      ['leve-e-pague', 'atacado', 'combos'],
      { descricao: 'Economize de verdade', subtitulo: 'Até domingo', link: 'pag_ofertas' },
    ),
    vitrine(GrupoVitrine.FAVORITOS, 'Seus favoritos'),
    vitrine(GrupoVitrine.VITRINEESPECIFICA, 'Fim de semana em casa', [3, 7]),
    anuncios(Tipo.VERTICAL, 'vertical', 2, ['vegano', 'happy-hour', 'sem-gluten', 'para-o-bebe'], {
      descricao: 'Do seu jeito',
      subtitulo: 'Coleções para cada momento',
      icone: 'coracao.svg',
      link: 'pag_colecoes',
    }),
    vitrine(GrupoVitrine.DEDICADASPORPERFIL),
    vitrine(GrupoVitrine.DEDICADASSEMPERFIL),
    anuncios(Tipo.HORIZONTAL_PEQUENO, 'pequeno', 1, ['retirada', 'receitas', 'amigos']),
    vitrine(GrupoVitrine.PRODUTOSPATROCINADOS, 'Marcas em destaque'),
    anuncios(Tipo.GRID, 'quadrado', desktop ? 4 : 2, ['azeite', 'sorvetes', 'cafes', 'pet'], {
      descricao: 'Encarte da semana',
      subtitulo: 'Veja todas as ofertas numa página só',
      icone: 'estrela.svg',
      iframe: frames(address)[0],
    }),
  ];
  // Ids count from 1, so the first showcase, third in the list, gets 3. Inserting an element
  // shifts the ids of those after it.
  return elementos.map((elemento, i) => ({ id: i + 1, ...elemento }));
}
