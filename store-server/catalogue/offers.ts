/*
 * Declares the shop's promotions and kits and turns the one that applies to a product into an
 * offer with its prices. For a product on its own, the lists are searched in order and the first
 * promotion that contains it wins; for a part of a kit, the kit is already known and the search is
 * skipped. Both ways end in one function that derives every price from the label. Membership is
 * tested by object identity, so callers must pass the shelf's own items and not copies.
 */
import { TipoOferta } from '../../src/core/enums.ts';
import type { Oferta } from '../../src/core/records/produto.ts';
import { centavos } from '../rules/precos.ts';
import { medidaComparada, naPlaca, precoDaPeca } from './prices.ts';
import { acaso, escolher, type Item } from './shelf.ts';

/**
 * What an offer costs follows from `leve`, `pague`, `desconto` and `faixas` alone. The `tipo` is
 * passed on to the offer and does not affect the arithmetic.
 */
interface Promocao {
  /**
   * Also feeds the variation of the discount and the ids of the tiers, so changing it can change
   * prices.
   */
  id: number;
  nome: string;
  /** Address of its page, which promotions of one name share. */
  tag: string;
  /**
   * The flyer picks the club's offers by the value "oferta-exclusiva", so that one must not be
   * renamed here alone.
   */
  classe: string;
  tipo: TipoOferta;
  itens: Item[];
  /** Share off the price; it varies a little from product to product. */
  desconto?: number;
  /** How many to take before it counts, and how many of them are paid. */
  leve?: number;
  pague?: number;
  /** Wholesale: the share off from a quantity on. */
  faixas?: [quantidade: number, desconto: number][];
  /** How many a customer may take at this price. */
  limite?: number;
}

/**
 * Unlike a promotion, a kit records how many pieces of each product it holds, and its discount
 * applies to each product's label price.
 */
export interface Kit {
  id: number;
  nome: string;
  desconto: number;
  itens: { item: Item; quantidade: number }[];
}

/**
 * Each name in `conteudo` takes the first item that the search finds, so it must be specific
 * enough to put the intended product first.
 */
const kit = (id: number, nome: string, conteudo: Record<string, number>): Kit => ({
  id,
  nome,
  desconto: 0.15,
  itens: Object.entries(conteudo).map(([produto, quantidade]) => ({
    item: escolher(produto)[0],
    quantidade,
  })),
});

/** Several products for one price. */
export const KITS = [
  kit(501, 'Café da Manhã em Família', {
    'Café Tradicional': 1,
    'Leite Integral Mimosela': 2,
    'Pão de Forma Tradicional': 1,
  }),
  kit(502, 'Noite da Pizza', {
    'Pizza Muçarela': 1,
    'Pizza Calabresa': 1,
    'Refrigerante Cola Borbulhê 2L': 1,
  }),
  kit(503, 'Churrasco Sem Esquecer Nada', {
    'Linguiça Toscana': 2,
    'Pão de Alho': 2,
    'Carvão Vegetal': 1,
    'Sal Grosso': 1,
  }),
  kit(504, 'Cachorro-Quente da Turma', {
    'Salsicha para Hot Dog': 1,
    'Pão de Hot Dog': 2,
    Ketchup: 1,
    'Batata Ondulada Original': 1,
  }),
];

/**
 * Spread over a kit, this replaces the kit's own name but keeps its id and discount. All kits
 * share one tag, and a tag must have one name, so a product of "Noite da Pizza" shows "Combo ORV"
 * as its offer.
 */
const COMBO = {
  nome: 'Combo ORV',
  tag: 'combo-orv',
  classe: 'combo-orv',
  tipo: TipoOferta.COMBO_DE_PRODUTOS,
};
const DESCONTO = TipoOferta.PRODUTO_COM_DESCONTO;

/** A product in several promotions keeps the first. */
const PROMOCOES: Promocao[] = [
  ...KITS.map((kit) => ({ ...kit, ...COMBO, itens: kit.itens.map(({ item }) => item) })),
  {
    id: 7,
    nome: 'Leve 3 Pague 2',
    tag: 'leve-3-pague-2',
    classe: 'leve-e-pague',
    tipo: TipoOferta.LEVE_E_PAGUE,
    leve: 3,
    pague: 2,
    itens: escolher(`Sabonete Flor; Sabonete Lavanda; Sabonete Erva; Creme Dental;
      Biscoito Recheado; Iogurte Grego; Néctar`),
  },
  {
    id: 8,
    nome: 'Leve 12 Pague 10',
    tag: 'leve-12-pague-10',
    classe: 'leve-e-pague',
    tipo: TipoOferta.LEVE_E_PAGUE,
    leve: 12,
    pague: 10,
    itens: escolher('Cerveja Pilsen; Cerveja Puro Malte; Leite Semidesnatado'),
  },
  {
    id: 9,
    nome: 'Preço de Atacado',
    tag: 'preco-de-atacado',
    classe: 'oferta-atacarejo',
    tipo: TipoOferta.OFERTA_ATACAREJO,
    faixas: [
      [1, 0],
      [6, 0.1],
      [12, 0.18],
    ],
    itens: escolher('Feijão; Óleo de Soja; Água Mineral sem Gás Fontaluz 1,5L; Detergente'),
  },
  {
    id: 10,
    nome: 'Preço de Atacado',
    tag: 'preco-de-atacado',
    classe: 'oferta-atacarejo',
    tipo: TipoOferta.OFERTA_ATACAREJO,
    faixas: [[4, 0.12]],
    itens: escolher('Açúcar; Farinha de Trigo; Molho de Tomate; Energético; Papel-Toalha'),
  },
  {
    id: 11,
    nome: 'Mais por Menos',
    tag: 'mais-por-menos',
    classe: 'mais-por-menos',
    tipo: DESCONTO,
    desconto: 0.25,
    leve: 2,
    itens: escolher('Amaciante; *Hidratação; Sachê para Gatos; Granola; Pilha'),
  },
  {
    id: 12,
    nome: 'Feira da Semana',
    tag: 'feira-da-semana',
    classe: 'oferta-laranja',
    tipo: TipoOferta.CATEGORIA_DE_PRODUTOS,
    desconto: 0.2,
    itens: escolher('Frutas; Tomate; Batata Lavada; Cenoura; Brócolis; Alface Crespa'),
  },
  {
    id: 13,
    nome: 'Dia de Churrasco',
    tag: 'dia-de-churrasco',
    classe: 'oferta-vermelho',
    tipo: DESCONTO,
    desconto: 0.22,
    limite: 5,
    itens: escolher('Picanha; Fraldinha; Costela; Coração; Queijo Coalho; Farofa'),
  },
  {
    id: 14,
    nome: 'Ganhe uma Taça',
    tag: 'ganhe-uma-taca',
    classe: 'oferta-preto',
    tipo: TipoOferta.COMPRE_A_GANHE_B,
    leve: 2,
    itens: escolher('Vinho Tinto'),
  },
  {
    id: 15,
    nome: 'Massa com Parmesão',
    tag: 'massa-com-parmesao',
    classe: 'oferta-laranja',
    tipo: TipoOferta.COMPRE_A_GANHE_DESCONTO_B,
    leve: 3,
    itens: escolher('Espaguete Nonna; Penne; Parafuso'),
  },
  {
    id: 16,
    nome: 'Preço Bom',
    tag: 'preco-bom',
    classe: 'preco-orv',
    tipo: DESCONTO,
    desconto: 0.16,
    limite: 6,
    itens: escolher(`Arroz Branco; Azeite Extravirgem Olivarim 500ml; Café Extraforte;
      Filé de Peito; Filé de Tilápia; Fralda; Lava-Roupas; Manteiga; Ovos Brancos;
      Papel Higiênico Folha Dupla; Patinho; Queijo Muçarela; Ração para Cães Adultos;
      Refrigerante Guaraná; Sorvete; Suco de`),
  },
];

/** Only customers who have logged in get these; for them they come before all others. */
const EXCLUSIVAS: Promocao[] = [
  {
    id: 17,
    nome: 'Só para Você',
    tag: 'oferta-exclusiva',
    classe: 'oferta-exclusiva',
    tipo: DESCONTO,
    desconto: 0.3,
    limite: 3,
    itens: escolher(`Filé de Salmão; Espumante; Chocolate 70%; Queijo Brie; Cápsulas de Café;
      Hidratante; Mix de Castanhas; Panela; Cerveja IPA; Torta de Limão`),
  },
];

/** The offer of a product whose label says `placa`, and what one piece costs with it. */
export function ofertaDe(item: Item, placa: number, exclusivas: boolean): Oferta | null {
  // The order decides which offer wins. With the exclusive ones in front, a product that is in
  // both lists gets the exclusive price; without them it falls back to its ordinary promotion.
  const promocoes = exclusivas ? [...EXCLUSIVAS, ...PROMOCOES] : PROMOCOES;
  const promocao = promocoes.find(({ itens }) => itens.includes(item));
  return promocao ? oferta(promocao, item, placa) : null;
}

/** The same product as a part of a kit. */
export const ofertaDoKit = (kit: Kit, item: Item, quantidade: number, placa: number): Oferta => ({
  ...oferta({ ...kit, ...COMBO }, item, placa),
  quantidade_minima: quantidade,
});

/**
 * Here `placa` is the label price, by the kilo for weighed goods. The reductions are worked out on
 * it first, and the price of a piece is derived afterwards.
 */
function oferta(promocao: Omit<Promocao, 'itens'>, item: Item, placa: number): Oferta {
  // With neither quantity given, both are 1. With only `leve`, as many are paid as are taken, so
  // `leve: 2` merely sets from how many pieces the offer counts.
  const { leve = 1, pague = leve, desconto = 0, faixas } = promocao;
  // A share of zero returns the label untouched. Going through `naPlaca` would turn 5,40 into 5,39
  // and make a price cut out of an offer that has none.
  const comDesconto = (share: number) => (share ? naPlaca(placa * (1 - share)) : placa);
  // The factor runs from 0.75, when `acaso` gives 0, to 1.25, when it gives 1. A discount of 0.2
  // thus lies between 0.15 and 0.25, and a label of 10,00 becomes something from 8,49 to 7,49. The
  // centre plays no part in the share.
  const variado = desconto * (0.75 + 0.5 * acaso(item.id, promocao.id));
  // When fewer are paid than taken, the price is the average over all the pieces and `desconto` is
  // ignored. Taking 3 and paying 2 at 4,99 gives about 3,327, which is not brought to a shelf
  // price ending.
  const reduzida = leve === pague ? comDesconto(variado) : (placa * pague) / leve;

  const medida = medidaComparada(item);
  // Price by the compared measure, or null where packages are not compared. A 500 g package holds
  // 100 g five times, so 19,90 becomes 3,98.
  const fracao = (preco: number) => (medida ? centavos(preco / medida.vezes) : null);
  // Each tier takes its share off the label, not off the tier before. A label of 10,00 gives 8,99
  // at a share of 0.1 and 8,19 at 0.18.
  const faixas_precos =
    faixas?.map(([quantidade, share]) => ({
      id: `${promocao.id}-${item.id}-${quantidade}`,
      quantidade,
      valor: precoDaPeca(item, comDesconto(share)),
      preco_oferta_fracao: fracao(comDesconto(share)),
    })) ?? null;
  // For wholesale this is still the full price, since the shares sit in the tiers. The lowest
  // price below is read from the last tier, so tiers must be listed with the cheapest at the end.
  const preco_oferta = precoDaPeca(item, reduzida);

  // Piece and label prices stand side by side here. If a label of 40,00 drops to 29,90 and the
  // piece weighs 0.5 kg, `preco_oferta` is 14,95 and `preco_original` is 29,90.
  return {
    oferta_id: promocao.id,
    nome: promocao.nome,
    tag: promocao.tag,
    classe_oferta: promocao.classe,
    tipo_oferta_id: promocao.tipo,
    preco_oferta,
    preco_antigo: precoDaPeca(item, placa),
    menor_preco: faixas_precos?.at(-1)?.valor ?? preco_oferta,
    preco_original: centavos(reduzida),
    preco_oferta_fracao: fracao(reduzida),
    preco_antigo_fracao: fracao(placa),
    quantidade_minima: leve,
    quantidade_maxima: promocao.limite ?? 60,
    quantidade_pagar: pague,
    faixas_precos,
  };
}
