/*
 * Holds the ways to pay, online or on delivery, and the discounts that a purchase can get. Small
 * builders set what methods of a kind have in common, `grupo` arranges the methods under their
 * titles, and FORMAS_PAGAMENTO flattens both groups again for lookups by id. In BANDEIRAS the
 * order counts for a reader that stops at the first match: 4011 fits the row of elo and that of
 * visa, and elo stands first.
 */
import type { TituloPagamento } from '../../src/core/enums';
import type { FormaPagamento, GrupoPagamentos } from '../../src/core/records/pagamento';

/**
 * The defaults describe a method paid in advance, in one payment and without interest; `mais`
 * overrides them.
 */
const forma = (
  id: number,
  descricao: string,
  bandeira: string,
  tipo_pagamento: TituloPagamento,
  mais: Partial<FormaPagamento> = {},
): FormaPagamento => ({
  id,
  descricao,
  bandeira,
  logomarca: `${bandeira}.png`,
  mensagem: '',
  pagamento: 'Pre',
  tipo_pagamento,
  carteira_digital: false,
  adquirente_id: null,
  adquirente: null,
  mascara_cartao: '9999 9999 9999 9999',
  parcelas: 1,
  parcelas_sem_juros: 1,
  juros: 0,
  valor_minimo_parcela: 0,
  intervalo_pagamento: null,
  ...mais,
});

/**
 * A voucher is paid at once, without interest. Other cards get up to six instalments, three of
 * them free of interest, and at least 20 in each. Only credit cards may be stored, so the shop's
 * own card has instalments but no place in the vault.
 */
const cartao = (id: number, descricao: string, bandeira: string, titulo: TituloPagamento) =>
  forma(id, descricao, bandeira, titulo, {
    adquirente_id: 3,
    adquirente: { permitir_cofre_cartoes: titulo === 'credito' },
    parcelas: titulo === 'voucher' ? 1 : 6,
    parcelas_sem_juros: titulo === 'voucher' ? 1 : 3,
    juros: titulo === 'voucher' ? 0 : 1.99,
    valor_minimo_parcela: titulo === 'voucher' ? 0 : 20,
  });

/**
 * Sets the title and the flag together, so that the two can't disagree.
 */
const carteira = (id: number, descricao: string, bandeira: string) =>
  forma(id, descricao, bandeira, 'carteira_digital', { carteira_digital: true });

/**
 * 'Pos' is what sets these apart from the online methods, which keep the default 'Pre'.
 */
const naEntrega = (id: number, descricao: string, bandeira: string, titulo: TituloPagamento) =>
  forma(id, descricao, bandeira, titulo, { pagamento: 'Pos' });

/**
 * The same object stands in ONLINE and in past orders, so it must not be changed in place.
 */
export const VISA = cartao(10, 'Visa', 'visa', 'credito');
/** Charges interest even for a single payment. */
const ELO = { ...cartao(12, 'Elo', 'elo', 'credito'), parcelas_sem_juros: 0 };
/** Takes something off each purchase that it pays. */
export const CARTAO_DA_LOJA = cartao(14, 'Cartão Quitandix', 'quitandix', 'cartao_da_loja');
export const DESCONTO_DO_CARTAO = 5;
export const PIX = carteira(20, 'PIX', 'pix');
/** Its payments arrive with hardly any time left, and are never made. */
export const CARTEIRA_SEM_TEMPO = carteira(22, 'Bolsinho sem tempo', 'bolsinho');
export const DINHEIRO = naEntrega(1, 'Dinheiro', 'dinheiro', 'debito');

const grupo = (
  tipos: [titulo: TituloPagamento, label: string, disponiveis: FormaPagamento[]][],
): GrupoPagamentos => ({
  ativo: true,
  tipos: tipos.map(([titulo, label, disponiveis]) => ({ titulo, label, disponiveis })),
});

export const ONLINE = grupo([
  ['credito', 'Cartão de Crédito', [VISA, cartao(11, 'Mastercard', 'mastercard', 'credito'), ELO]],
  [
    'carteira_digital',
    'Carteira Digital',
    [PIX, carteira(21, 'Bolsinho', 'bolsinho'), CARTEIRA_SEM_TEMPO],
  ],
  ['cartao_da_loja', 'Cartão Quitandix', [CARTAO_DA_LOJA]],
  [
    'voucher',
    'Alimentação/Refeição',
    [
      cartao(15, 'Vale-Alimentação', 'ticket_alimentacao', 'voucher'),
      cartao(16, 'Vale-Refeição', 'ticket_restaurante', 'voucher'),
    ],
  ],
]);

export const NA_ENTREGA = grupo([
  ['debito', 'Dinheiro e débito', [DINHEIRO, naEntrega(2, 'Cartão de Débito', 'debito', 'debito')]],
  ['credito', 'Crédito', [naEntrega(3, 'Cartão de Crédito', 'credito', 'credito')]],
]);

/**
 * Online methods come first. Ids must differ across both groups, since formaPorId returns the
 * first match: credit is 10 to 12 online, but 3 at the door.
 */
export const FORMAS_PAGAMENTO = [ONLINE, NA_ENTREGA].flatMap(({ tipos }) =>
  tipos.flatMap(({ disponiveis }) => disponiveis),
);

/** First digits of the cards that the branch knows; a brand of null is not taken. */
export const BANDEIRAS: [inicio: RegExp, bandeira: string | null][] = [
  [/^(4011|5067|6362|6504)/, 'elo'],
  [/^4/, 'visa'],
  [/^(5[1-5]|2[2-7])/, 'mastercard'],
  [/^3[47]/, null],
  [/^6033/, 'ticket_alimentacao'],
  [/^6034/, 'ticket_restaurante'],
];

export interface Promocao {
  id: number;
  codigo: string;
  descricao: string;
  desconto: 'P' | 'V';
  valor: number;
  /**
   * FEIRA15 has 100 here; 0 sets no lower limit.
   */
  minimo: number;
  /** Takes the delivery fee off instead. */
  frete?: boolean;
}

/**
 * FRETEGRATIS has a `valor` of 0 because its whole effect lies in `frete`.
 */
export const PROMOCOES: Promocao[] = [
  { id: 1, codigo: 'BEMVINDO10', descricao: 'Boas-vindas', desconto: 'P', valor: 10, minimo: 0 },
  { id: 2, codigo: 'FEIRA15', descricao: 'R$ 15 na feira', desconto: 'V', valor: 15, minimo: 100 },
  {
    id: 3,
    codigo: 'FRETEGRATIS',
    descricao: 'Frete grátis',
    desconto: 'V',
    valor: 0,
    minimo: 0,
    frete: true,
  },
];

/** Taken off each large purchase, without a code. */
export const DESCONTO_DA_FILIAL = { id: 50, descricao: 'Compra grande', valor: 20, minimo: 400 };

/** What members of the loyalty programme pay less for each product of a brand. */
export const OFERTA_FIDELIDADE = { marca: 'Torradim', valor: 2 };

/**
 * Gives undefined for an unknown id and for none at all, so callers have to check.
 */
export const formaPorId = (id: number | undefined) =>
  FORMAS_PAGAMENTO.find((forma) => forma.id === id);
