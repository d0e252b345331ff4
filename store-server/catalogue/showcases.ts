/*
 * Picks the products for the showcases and for the featured, best-selling and sponsored lists, and
 * ranks goods by sales for search and substitutes. The lists are resolved by escolher once, when
 * the module loads, so a name that finds nothing stops the loading. The best sellers also feed
 * vendas, so their order changes how results are sorted elsewhere.
 */
import { acaso, escolher, type Item } from './shelf.ts';

interface Vitrine {
  id: number;
  descricao: string;
  /** Customer profiles that it is made for; none means everyone. */
  perfil_ids: number[];
  /** Shown by itself on the home page; the others only where the home page names them. */
  dedicada: boolean;
  /**
   * In the order of the names asked for, without repeats. A name that fits several products brings
   * them in shelf order: "Vinho Tinto" gives Cabernet, then Merlot.
   */
  itens: Item[];
}

/**
 * The split drops the space after a semicolon, line breaks included, so a list over several lines
 * must break right after a semicolon.
 */
export const VITRINES: Vitrine[] = [
  {
    id: 3,
    descricao: 'Fim de Semana com Churrasco',
    perfil_ids: [],
    dedicada: false,
    itens: escolher(`Picanha; Linguiça Toscana; Pão de Alho; Carvão; Queijo Coalho; Fraldinha;
      Farofa; Coração de Frango; Sal Grosso; Tulipa`),
  },
  {
    id: 7,
    descricao: 'Para Brindar',
    perfil_ids: [],
    dedicada: false,
    itens: escolher('Cerveja Puro Malte Lata; Vinho Tinto; Espumante; Gin; Água Tônica; Amendoim'),
  },
  {
    id: 11,
    descricao: 'Noite de Massas',
    perfil_ids: [],
    dedicada: true,
    itens: escolher(`Espaguete Nonna; Molho de Tomate Manjericão; Queijo Parmesão Ralado; Penne;
      Vinho Tinto Merlot; Azeite Extravirgem; Manjericão; Lasanha; Tomate; Suco de Uva`),
  },
  {
    id: 12,
    descricao: 'Casa Limpa e Cheirosa',
    perfil_ids: [],
    dedicada: true,
    itens: escolher(`Lava-Roupas Líquido; Amaciante; Desinfetante Eucalipto; Limpador; Vela;
      Detergente; Papel Higiênico; Esponja; Desengordurante; Papel-Toalha`),
  },
  {
    id: 21,
    descricao: 'Para Quem Tem Bebê em Casa',
    perfil_ids: [2],
    dedicada: true,
    itens: escolher('Fralda; Lenços; Papinha; Pomada; Shampoo de Bebê; Fórmula; Banana Prata'),
  },
  {
    id: 22,
    descricao: 'Mimos para o Seu Pet',
    perfil_ids: [3],
    dedicada: true,
    itens: escolher('Petisco; Sachê; Ração; Areia'),
  },
];

/**
 * Takes the id as text too: "11" finds 11, while text that is no number becomes NaN, which equals
 * nothing, and gives undefined.
 */
export const vitrine = (id: number | string) =>
  VITRINES.find((vitrine) => vitrine.id === Number(id));

/** What the shop wants seen first. */
export const DESTAQUES = escolher(`Picanha; Morango; Café Extraforte; Cerveja Puro Malte Lata;
  Queijo Muçarela; Azeite Extravirgem Olivarim 500ml; Iogurte Grego Morango; Patinho;
  Sorvete Chocolate; Fralda M; Abacaxi; Arroz Branco Tipo 1 Terralva 5kg; Lava-Roupas Líquido;
  Pizza Calabresa; Suco de Uva; Mamão; Ovos Brancos; Vinho Tinto Cabernet; Detergente Limão;
  Filé de Tilápia`);

/** The best seller first. */
export const MAIS_VENDIDOS = escolher(`Banana Prata; Leite Integral Mimosela; Pão Francês;
  Ovos Vermelhos; Arroz Branco Tipo 1 Terralva 5kg; Café Tradicional; Feijão Carioca;
  Filé de Peito; Tomate Italiano; Cerveja Pilsen; Refrigerante Cola Borbulhê 2L; Cebola Branca;
  Óleo de Soja; Queijo Muçarela; Papel Higiênico Folha Dupla; Espaguete Nonna; Detergente Neutro;
  Água Mineral sem Gás Fontaluz 1,5L; Biscoito Recheado Chocolate; Lava-Roupas em Pó`);

/** How many were sold, of one as compared with another. */
export const vendas = (produtoId: number): number => {
  const lugar = MAIS_VENDIDOS.findIndex(({ id }) => id === produtoId);
  // The first best seller scores the length of the list and the last scores 1. The rest get a
  // fraction below 1, the same at each call, so they sort after the best sellers and in a steady
  // order.
  return lugar < 0 ? acaso(produtoId) : MAIS_VENDIDOS.length - lugar;
};

/** Products whose makers pay for the place. */
export const PATROCINADOS = escolher(`Chocolate ao Leite; Café Gourmet; Energético Original;
  Hambúrguer Vegetal; Shampoo Cachos; Ração para Gatos; Batata Ondulada Churrasco;
  Iogurte Grego Mel`);
