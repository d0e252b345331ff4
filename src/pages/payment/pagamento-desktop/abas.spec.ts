/*
 * Checks which tabs are built from the online and delivery groups, and which of them is opened
 * first. Each row passes through abasDePagamento, is flattened to text and then goes to abaInicial
 * with the chosen method, if there is one.
 */
import type { FormaPagamento, GrupoPagamentos } from '@core/records/pagamento';
import { abaInicial, abasDePagamento } from './abas';

/**
 * Builds just the fields that the tabs read, hence the cast. A kind with the ids 10 and 11 gets
 * two methods that have nothing but an id.
 */
const grupo = (tipos: Record<string, number[]>, ativo = true) =>
  ({
    ativo,
    tipos: Object.entries(tipos).map(([titulo, ids]) => ({
      titulo,
      label: titulo,
      disponiveis: ids.map((id) => ({ id })),
    })),
  }) as GrupoPagamentos;

/**
 * The empty voucher is there to show that a kind without methods gets no tab.
 */
const online = grupo({ credito: [10, 11], voucher: [], carteira_digital: [20] });
const entrega = grupo({ debito: [1, 2], credito: [3] });
const nenhum = grupo({});

// A row holds the name, the offer, the expected tabs and the index of the open one.
it.each([
  ['each kind', { online, entrega }, 'credito 10 11, carteira_digital 20, entrega 1 2 3', 0],
  ['the chosen method first', { online, entrega, forma: 20 }, undefined, 1],
  ['a method at the door first', { online, entrega, forma: 3 }, undefined, 2],
  ['only what is paid at the door', { online: nenhum, entrega }, 'online, entrega 1 2 3', 1],
  [
    'no group that is switched off',
    { online: grupo({ credito: [10] }, false), entrega },
    'online, entrega 1 2 3',
    1,
  ],
  [
    'nothing online when that is blocked',
    { online, entrega, isBloqueado: true },
    'online, entrega 1 2 3',
    1,
  ],
  [
    'an operator all at the door',
    { online, entrega, isTelevendas: true },
    'online, entrega 10 11 20 1 2 3',
    1,
  ],
  [
    'an operator nothing that is blocked',
    { online, entrega, isTelevendas: true, isBloqueado: true },
    'online, entrega 1 2 3',
    1,
  ],
  ['nothing', { online: undefined, entrega: undefined }, 'online, entrega', 0],
])(
  'offers %s',
  (
    _,
    { forma, ...oferta }: Partial<Parameters<typeof abasDePagamento>[0]> & { forma?: number },
    esperadas,
    aberta,
  ) => {
    // The row is spread last, so its own flags replace the two defaults.
    const abas = abasDePagamento({ isBloqueado: false, isTelevendas: false, ...oferta });
    const texto = abas.map(({ id, formas }) => [id, ...formas.map((forma) => forma.id)].join(' '));
    // Rows without a text check the open tab alone.
    if (esperadas) expect(texto.join(', ')).toBe(esperadas);
    expect(abaInicial(abas, forma ? ({ id: forma } as FormaPagamento) : null)).toBe(aberta);
  },
);
