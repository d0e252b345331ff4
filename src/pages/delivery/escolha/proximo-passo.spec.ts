/*
 * Checks proximoPasso against tables in which a row gives the picks, what differs from a base
 * situation and, in the first table, a name and the expected step. The base is a home delivery to
 * address 1 from centre 12, with a purchase under way and no visitor. The first table runs with
 * confirmou true, the second with false, where the same gaps must not hold anybody back.
 */
import { FormaEntrega } from '@core/enums';
import type { Endereco } from '@core/records/cliente';
import type { CentroDistribuicao } from '@core/records/filial';
import { Escolha, Passo, proximoPasso, SituacaoDaEntrega } from './proximo-passo';

const { TIPO_ENTREGA, TIPO_RETIRADA, TIPO_AUTONOMA } = FormaEntrega;
/**
 * Fills in just the fields that proximoPasso compares, hence the cast. The default postcode lets
 * two addresses differ by id alone.
 */
const endereco = (id: number, cep = '04101300') => ({ id, cep }) as Endereco;
const cd = (id: number, loja_autonoma = false) => ({ id, loja_autonoma }) as CentroDistribuicao;
const EM_CASA: SituacaoDaEntrega = {
  forma: TIPO_ENTREGA,
  endereco: endereco(1),
  cd: cd(12),
  cdsEntrega: [cd(12)],
  isVisitante: false,
  temCompra: true,
};
/**
 * Replaces both cd and forma of the base, so that the autonomous store is the one in use.
 */
const autonoma = { cd: cd(8, true), forma: TIPO_AUTONOMA };

// For 'one of several centres is missing', centre 12 does deliver, but a newly picked address
// never keeps the centre in use, so a centre is asked for before the change of address is.
it.each<[string, Escolha, Partial<SituacaoDaEntrega>, Passo]>([
  ['nothing has changed', {}, {}, 'sair'],
  ['nobody knows who delivers', {}, { cdsEntrega: undefined }, 'sair'],
  ['there is no address', {}, { endereco: null }, 'escolherEndereco'],
  ['nobody delivers there any more', {}, { cdsEntrega: [] }, 'escolherEndereco'],
  ['only others deliver there', {}, { cdsEntrega: [cd(7), cd(9)] }, 'escolherCdEntrega'],
  ['another address, same centre', { endereco: endereco(2), cd: cd(12) }, {}, 'confirmarEndereco'],
  [
    'another postcode of a visitor’s',
    { endereco: endereco(1, '01002000'), cd: cd(12) },
    { isVisitante: true },
    'aplicar',
  ],
  [
    'one of several centres is missing',
    { endereco: endereco(2) },
    { cdsEntrega: [cd(12), cd(7)] },
    'escolherCdEntrega',
  ],
  ['another centre', { endereco: endereco(2), cd: cd(7) }, {}, 'confirmarCd'],
  ['another centre for an empty cart', { cd: cd(7) }, { temCompra: false }, 'aplicar'],
  [
    'away from an autonomous store',
    { cd: cd(7), forma: TIPO_RETIRADA },
    autonoma,
    'sairDaLojaAutonoma',
  ],
  ['pickup without a centre', { forma: TIPO_RETIRADA }, {}, 'escolherCdRetirada'],
  ['pickup at the centre in use', { forma: TIPO_RETIRADA, cd: cd(12) }, {}, 'aplicar'],
  ['the pickup that holds', { cd: cd(12) }, { forma: TIPO_RETIRADA }, 'sair'],
  ['home again', { forma: TIPO_ENTREGA }, { forma: TIPO_RETIRADA }, 'escolherEndereco'],
  ['an autonomous store', { forma: TIPO_AUTONOMA }, {}, 'lerQrCode'],
  ['the autonomous store that holds', {}, autonoma, 'sair'],
])('%s', (_, escolha, mais, passo) => {
  // The row is spread last and wins, even where it sets cdsEntrega to undefined.
  expect(proximoPasso(escolha, { ...EM_CASA, ...mais }, true)).toBe(passo);
});

it.each<[Escolha, Partial<SituacaoDaEntrega>]>([
  [{}, { endereco: null }],
  [{}, { cdsEntrega: [] }],
  [{ forma: TIPO_AUTONOMA }, {}],
])('who leaves need not finish: %o', (escolha, mais) => {
  // The first two rows pick nothing and stop at the early return; the third changes the form and
  // gets 'sair' from the TIPO_AUTONOMA case.
  expect(proximoPasso(escolha, { ...EM_CASA, ...mais }, false)).toBe('sair');
});
