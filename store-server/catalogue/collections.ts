/*
 * Gathers products into themes by name and turns the themes that have a picture into collections.
 * The names are resolved to shelf items while the module loads, and the chip of each collection is
 * built once, right after. `colecoes` and `colecoesDe` both read that prepared list, one going
 * from collection to products and the other from product to collections. Themes without a picture
 * remain in `TEMAS`, where the tags of the product page still find them.
 */
import type { Colecao, ColecaoResumo } from '../../src/core/records/produto.ts';
import { SlugifyUtils } from '../../src/core/text/slugify-utils.ts';
import { escolher, type Item } from './shelf.ts';

/** What products have in common beyond their section. Those with a picture are collections. */
export interface Tema {
  /**
   * Banners refer to a collection by this number and its slug, so neither can change here alone.
   */
  id: number;
  /** On a product's chip and in the filters. */
  nome: string;
  /**
   * The longer name, which becomes a collection's `descricao`; `nome` serves as the short one and
   * as the source of the slug.
   */
  titulo: string;
  /** Under which the filters list it. */
  tipo: 'Alimentação' | 'Ocasião';
  /**
   * The shelf's own objects rather than ids, because membership is tested by identity.
   */
  itens: Item[];
  /** The chip's picture: a path on a field of 24 by 24. */
  icone?: string;
  /**
   * Goes with `icone`: the drawing puts both into the path without a fallback.
   */
  cor?: string;
}

/**
 * The order here is also the order of the collections and of the chips on a product. Themes 8, 9
 * and 10 have no `icone`, so they are tags but not collections.
 */
export const TEMAS: Tema[] = [
  {
    id: 1,
    nome: 'Churrasco',
    titulo: 'Tudo para o Churrasco',
    tipo: 'Ocasião',
    icone: 'M12 2c1 4 6 6 6 12a6 6 0 0 1-12 0c0-3 2-4 2-7 2 1 2 2 3 3 1-2 1-5 1-8z',
    cor: '#d8431f',
    itens: escolher(`Picanha; Linguiça Toscana; Carvão; Pão de Alho; Fraldinha; Queijo Coalho;
      Cerveja Puro Malte Lata; Coração de Frango; Maminha; Costela Bovina; Tulipa; Sal Grosso;
      Farofa; Chimichurri; Linguiça de Frango; Hambúrguer Bovino`),
  },
  {
    id: 2,
    nome: 'Café da Manhã',
    titulo: 'Café da Manhã Caprichado',
    tipo: 'Ocasião',
    icone: 'M4 7h13v2h2a3 3 0 0 1 0 6h-2a5 5 0 0 1-5 4H9a5 5 0 0 1-5-5zm13 4v2h2v-2z',
    cor: '#7a4322',
    itens: escolher(`Café Tradicional; Pão Francês; Requeijão Cremoso; Granola; Croissant;
      Suco de Laranja; Queijo Minas; Mel Silvestre; Geleia; Bolo; Achocolatado; Cereal de;
      Iogurte Natural; Mamão; Torrada`),
  },
  {
    id: 3,
    nome: 'Vegano',
    titulo: 'Vegano e Delicioso',
    tipo: 'Alimentação',
    icone: 'M20 3C9 3 4 8 4 14l-1 7h2l1-3c9 2 14-5 14-15z',
    cor: '#3f9a3f',
    itens:
      escolher(`Hambúrguer Vegetal; Granola Zero; Tofu; Bebida de; Pasta de Amendoim; Mix de Castanhas;
      Chocolate 70%; Grão-de-Bico; Lentilha; Goma de Tapioca; Cogumelo; Azeite`),
  },
  {
    id: 4,
    nome: 'Sem Glúten',
    titulo: 'Sem Glúten, com Sabor',
    tipo: 'Alimentação',
    icone: 'M12 2l4 5-4 4-4-4zM6 10l5 3v5l-5-3zm12 0l-5 3v5l5-3zM11 18h2v4h-2z',
    cor: '#c98a1c',
    itens:
      escolher(`*sem Glúten; Granola Zero; Pão de Queijo; Goma de Tapioca; Pipoca; Arroz Integral; Açaí;
      Farofa; Batata Ondulada; Geleia`),
  },
  {
    id: 5,
    nome: 'Para o Bebê',
    titulo: 'Para o Bebê',
    tipo: 'Ocasião',
    icone: 'M12 4a8 8 0 1 1 0 16 8 8 0 0 1 0-16zM8 11v2h2v-2zm6 0v2h2v-2zm-5 4c1 3 5 3 6 0z',
    cor: '#4a9fd0',
    itens: escolher('Bebê'),
  },
  {
    id: 6,
    nome: 'Zero Lactose',
    titulo: 'Zero Lactose',
    tipo: 'Alimentação',
    icone: 'M9 2h6v4l2 4v12H7V10l2-4zm0 11v6h6v-6z',
    cor: '#7d57c2',
    itens: escolher(
      'Leite Zero Lactose; Granola Zero; Bebida de; Tofu; Chocolate 70%; Picolé; Açaí',
    ),
  },
  {
    id: 7,
    nome: 'Happy Hour',
    titulo: 'Happy Hour em Casa',
    tipo: 'Ocasião',
    icone: 'M5 3h14l-6 9v7h4v2H7v-2h4v-7z',
    cor: '#c2305c',
    itens: escolher(`Cerveja; Vinho; Espumante; Gin; Água Tônica; Amendoim Japonês; Salame;
      Queijo Brie; Queijo Gorgonzola; Azeitona; Batata Ondulada; Mix de Castanhas`),
  },
  {
    id: 8,
    nome: 'Integral',
    titulo: 'Integrais',
    tipo: 'Alimentação',
    itens: escolher('Arroz Integral; Pão de Forma Integral; Torrada; Granola; Aveia; Suco de'),
  },
  {
    id: 9,
    nome: 'Zero e Light',
    titulo: 'Zero e Light',
    tipo: 'Alimentação',
    itens: escolher('*Zero; *Light'),
  },
  {
    id: 10,
    nome: 'Lanche da Escola',
    titulo: 'Lanche da Escola',
    tipo: 'Ocasião',
    itens: escolher(`Bebida Achocolatada; Granola Zero; Barra de Cereal; Cookies; Banana; Maçã Gala;
      Leite Fermentado; Biscoito Maisena`),
  },
];

/**
 * Takes the id as a number or as text: '3' finds 'Vegano', and an unknown id gives undefined.
 */
export const tema = (id: number | string) => TEMAS.find((tema) => tema.id === Number(id));
export const slug = ({ nome }: Tema) => SlugifyUtils.slugify(nome);

/** The chip's picture travels within its address: products know nothing of the server's. */
const desenho = ({ icone, cor }: Tema) =>
  'data:image/svg+xml,' +
  `<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24'><path fill='${cor}' fill-rule='evenodd' d='${icone}'/></svg>`.replace(
    /[<>#]/g,
    encodeURIComponent,
  );

/**
 * The filter decides what counts as a collection: themes 1 to 7 pass.
 */
const COLECOES = TEMAS.filter(({ icone }) => icone).map((tema) => {
  // Inside the address, '<', '>' and '#' are escaped. A bare '#' would start the fragment and cut
  // the drawing off at its colour, so '#d8431f' travels as '%23d8431f'.
  const icone = desenho(tema);
  const chip: ColecaoResumo = {
    id: tema.id,
    descricao_resumida: tema.nome,
    icone,
    slug: slug(tema),
  };
  // The theme stays beside its chip because the chip lacks `itens` and `titulo`, which the
  // functions below need.
  return { tema, chip };
});

/** The collections as records, their products left to the caller. */
export const colecoes = (produtos: (itens: Item[]) => Colecao['produtos']): Colecao[] =>
  COLECOES.map(({ tema, chip }) => ({
    ...chip,
    descricao: tema.titulo,
    produtos: produtos(tema.itens),
  }));

/**
 * Expects the item object from the shelf, as `includes` wouldn't recognise a copy. A product in no
 * collection gets an empty list.
 */
export const colecoesDe = (item: Item): ColecaoResumo[] =>
  COLECOES.filter(({ tema }) => tema.itens.includes(item)).map(({ chip }) => chip);
