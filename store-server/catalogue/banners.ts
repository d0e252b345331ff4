/*
 * Keeps the shop's banners by subject and serves them in two ways: as slides for carousels and
 * grids, and as the text, colour and products from which a picture is drawn. The file name joins
 * the two: `slides` writes subject and format into `src`, and `textoBanner` takes such a name
 * apart to find the same entry again. The table is filled while the module loads, first with the
 * campaigns written out here and then with an entry for each department, so both functions see the
 * complete set.
 */
import type { Banner, BannerDetalhes } from '../../src/core/records/produto.ts';
import { DEPARTAMENTOS } from './departments.ts';
import { escolher } from './shelf.ts';

/** Width and height of each kind of banner picture. */
export const FORMATOS = {
  /** Across the whole window, on a desktop and on a phone. */
  painel: [1920, 525],
  capa: [780, 660],
  /** The carousels and grids of the home page. */
  grande: [1300, 400],
  largo: [780, 390],
  pequeno: [640, 240],
  quadrado: [400, 400],
  vertical: [600, 840],
  /** Above the listings, on a desktop and on a phone. */
  faixa: [1300, 240],
  cartaz: [780, 300],
} as const;
/**
 * Taken from the keys of `FORMATOS`, so a new size there is at once accepted by `slides` and by
 * the check in `textoBanner`.
 */
export type Formato = keyof typeof FORMATOS;

/** What stands on a banner: the pictures are drawn from it. */
export interface TextoBanner {
  titulo: string;
  /**
   * Several campaigns have none; `slides` then describes the banner by its title alone.
   */
  texto?: string;
  cor: string;
  /** Products shown beside the text; `desenho` tells how they look. */
  produtos: number[];
}

/**
 * Adds to the drawn part where a click leads: `model` names the kind of target and `details` holds
 * the data for that kind. The two must match, which is why the helpers below return them together,
 * ready to be spread into an entry.
 */
interface Anuncio extends TextoBanner {
  /**
   * The campaigns written out here use 1 to 19 and the departments 101 to 108, so the two ranges
   * don't meet.
   */
  id: number;
  model: Banner['model'];
  details: BannerDetalhes;
}

/**
 * Runs while the table is being built and keeps just the ids, in the order `escolher` returns
 * them.
 */
const produtos = (nomes: string) => escolher(nomes).map(({ id }) => id);
/**
 * `as const` keeps `model` a literal type; as a plain string it wouldn't fit `Banner['model']`.
 */
const link = (para: string) => ({ model: 'Link', details: { link: para } }) as const;
/**
 * The id and slug repeat by hand what collections.ts holds: theme 2, 'Café da Manhã', goes with
 * 'cafe-da-manha'. Renumbering or renaming a theme there calls for the same change here.
 */
const colecao = (id: number, slug: string) =>
  ({ model: 'Colecao', details: { id, slug } }) as const;
const oferta = (id: number) => ({ model: 'Oferta', details: { id } }) as const;

/** By subject; a picture's file is named after the subject and the format: "churrasco-capa.svg". */
const ANUNCIOS: Record<string, Anuncio> = {
  churrasco: {
    id: 1,
    titulo: 'Churrasco de domingo',
    texto: 'Carnes, carvão e acompanhamentos com até 30% de desconto',
    cor: '#8e1f16',
    produtos: produtos('Picanha; Linguiça Toscana; Carvão; Cerveja Puro Malte Lata'),
    ...colecao(1, 'churrasco'),
  },
  feira: {
    id: 2,
    titulo: 'Feira fresquinha',
    texto: 'Frutas e legumes da semana com até 25% de desconto',
    cor: '#2f7d32',
    produtos: produtos('Abacaxi; Tomate; Banana; Morango; Alface Crespa'),
    ...oferta(12),
  },
  'cafe-da-manha': {
    id: 3,
    titulo: 'Bom dia começa aqui',
    texto: 'Pão quentinho, café passado e tudo mais para a sua mesa',
    cor: '#b5651d',
    produtos: produtos('Croissant; Café Tradicional; Suco de Laranja; Geleia de Morango'),
    ...colecao(2, 'cafe-da-manha'),
  },
  'casa-limpa': {
    id: 4,
    titulo: 'Casa limpa, cheirinho bom',
    texto: 'Limpeza da casa inteira a partir de R$ 1,99',
    cor: '#1f6fb2',
    produtos: produtos('Lava-Roupas Líquido; Amaciante Lavanda; Detergente Limão; Limpador'),
    ...link('/departamentos/limpeza-e-casa'),
  },
  'leve-e-pague': {
    id: 5,
    titulo: 'Leve 3, pague 2',
    texto: 'Biscoitos, iogurtes, sabonetes e muito mais',
    cor: '#c2410c',
    produtos: produtos('Biscoito Recheado; Iogurte Grego Morango; Creme Dental Menta'),
    ...link('/oferta/leve-3-pague-2'),
  },
  atacado: {
    id: 6,
    titulo: 'Preço de atacado',
    texto: 'Quanto mais você leva, menos paga por unidade',
    cor: '#1e3a5f',
    produtos: produtos('Óleo de Soja; Feijão Carioca; Açúcar; Molho de Tomate Tradicional'),
    ...link('/oferta/preco-de-atacado'),
  },
  combos: {
    id: 7,
    titulo: 'Noite da pizza',
    texto: 'Duas pizzas e um refrigerante num só preço',
    cor: '#9d174d',
    produtos: produtos('Pizza Muçarela; Pizza Calabresa; Refrigerante Cola Borbulhê 2L'),
    ...link('/oferta/combo-orv'),
  },
  vegano: {
    id: 8,
    titulo: 'Vegano e delicioso',
    cor: '#3f8f3f',
    produtos: produtos('Hambúrguer Vegetal; Bebida de Aveia; Tofu'),
    ...colecao(3, 'vegano'),
  },
  'sem-gluten': {
    id: 9,
    titulo: 'Sem glúten, com sabor',
    cor: '#b7791f',
    produtos: produtos('Pão de Forma sem Glúten; Espaguete sem Glúten; Pipoca'),
    ...colecao(4, 'sem-gluten'),
  },
  'para-o-bebe': {
    id: 10,
    titulo: 'Para o bebê',
    cor: '#3b8fc2',
    produtos: produtos('Fralda M; Mamadeira; Papinha de Maçã'),
    ...colecao(5, 'para-o-bebe'),
  },
  'zero-lactose': {
    id: 19,
    titulo: 'Zero lactose',
    cor: '#6b4fb3',
    produtos: produtos('Leite Zero Lactose; Bebida de Amêndoas; Açaí'),
    ...colecao(6, 'zero-lactose'),
  },
  'happy-hour': {
    id: 11,
    titulo: 'Happy hour em casa',
    cor: '#7b1e4b',
    produtos: produtos('Vinho Tinto Merlot; Queijo Brie; Cerveja IPA'),
    ...colecao(7, 'happy-hour'),
  },
  retirada: {
    id: 12,
    titulo: 'Retire na loja',
    texto: 'Pronto em 2 horas, sem taxa',
    cor: '#14532d',
    produtos: produtos('Alface Crespa; Pão de Forma Tradicional; Leite Integral Mimosela'),
    ...link('/entrega-retirada'),
  },
  receitas: {
    id: 13,
    titulo: 'Receitas da semana',
    texto: 'Os ingredientes vão juntos para o carrinho',
    cor: '#b45309',
    produtos: produtos('Bolo de Cenoura; Ovos Caipiras; Farinha de Trigo'),
    ...link('pag_receitas'),
  },
  amigos: {
    id: 14,
    titulo: 'Convide e ganhe',
    texto: 'R$ 15 para você e para quem você convidar',
    cor: '#5b21b6',
    produtos: produtos('Bombons; Flores'),
    ...link('pag_convide_amigos'),
  },
  azeite: {
    id: 15,
    titulo: 'Azeite em oferta',
    cor: '#5c6b1f',
    produtos: produtos('Azeite Extravirgem Olivarim 500ml'),
    model: 'Produto',
    details: { produto_id: produtos('Azeite')[0], descricao: 'Azeite Extravirgem Olivarim 500ml' },
  },
  pet: {
    id: 16,
    titulo: 'Amigo bem cuidado',
    cor: '#92400e',
    produtos: produtos('Ração para Cães Adultos; Sachê para Gatos Salmão'),
    ...link('/departamentos/limpeza-e-casa/pet'),
  },
  sorvetes: {
    id: 17,
    titulo: 'Hora do sorvete',
    cor: '#be3a5b',
    produtos: produtos('Sorvete Napolitano; Picolé'),
    ...link('/departamentos/frios-e-laticinios/congelados-e-sorvetes'),
  },
  cafes: {
    id: 18,
    titulo: 'Cafés especiais',
    cor: '#4a2c1a',
    produtos: produtos('Café Gourmet; Cápsulas'),
    ...link('/departamentos/padaria-e-matinais/cafe-e-achocolatados'),
  },
};

/**
 * Picked by position, `id - 1`: department 1 gets the first colour and department 8 the last. A
 * ninth department would need a ninth colour.
 */
const CORES = [
  '#4d9a3a',
  '#b3392f',
  '#d6a021',
  '#b8722c',
  '#2f7a4f',
  '#1f7fae',
  '#5b6fc4',
  '#c9568a',
];

/** A square for each department. */
export const DEPARTAMENTOS_ANUNCIADOS = DEPARTAMENTOS.map(
  ({ id, descricao, link: para, secoes }) => {
    // Drops the leading slash, so '/bebidas' gives the subject 'bebidas' and its square picture is
    // 'bebidas-quadrado.svg'.
    const assunto = para.slice(1);
    // The map fills the table as it goes, so each subject it returns has an entry. A department
    // whose slug equals a campaign's key would replace that campaign. The products shown are the
    // first of up to three sections: section 11 gives 11 * 100 + 1 = 1101.
    ANUNCIOS[assunto] = {
      id: 100 + id,
      titulo: descricao,
      cor: CORES[id - 1],
      produtos: secoes.slice(0, 3).map((secao) => secao.id * 100 + 1),
      ...link(`/departamentos${para}`),
    };
    return assunto;
  },
);

/** Of a picture's file; no text for files that aren't banners. */
export function textoBanner(file: string): (TextoBanner & { formato: Formato }) | undefined {
  // The format can't contain a hyphen, so the split falls on the last one:
  // 'cafe-da-manha-capa.svg' gives 'cafe-da-manha' and 'capa'. For a name of another shape, the
  // empty array leaves both undefined and no entry is found.
  const [, assunto, formato] = /^(.+)-(\w+)\.svg$/.exec(file) ?? [];
  const anuncio = ANUNCIOS[assunto];
  // A known subject isn't enough: 'churrasco-outro.svg' also gives undefined, because 'outro' is
  // no key of `FORMATOS`. That test is what justifies the cast.
  return anuncio && formato in FORMATOS ? { ...anuncio, formato: formato as Formato } : undefined;
}

/** Slides for a carousel or a grid. */
export const slides = (formato: Formato, ...assuntos: string[]): Banner[] =>
  assuntos.map((assunto) => {
    // Each subject must be a key of the table, since taking fields from a missing entry throws.
    const { id, titulo, texto, model, details } = ANUNCIOS[assunto];
    // `cor` and `produtos` stay out of the record; whoever draws the picture gets them back
    // through the name in `src`. Title and text are joined for the description, as in 'Retire na
    // loja: Pronto em 2 horas, sem taxa'.
    return {
      id,
      src: `${assunto}-${formato}.svg`,
      description: texto ? `${titulo}: ${texto}` : titulo,
      seconds: 6,
      model,
      details,
      nova_janela: false,
    };
  });
