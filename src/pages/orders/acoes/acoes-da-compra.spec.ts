/*
 * Checks two rules of the order actions: when a delivery can be followed, and which options the
 * rights of an order let through.
 */
import { CompraStatus } from '@core/enums';
import type { Compra } from '@core/records/compra';
import { enderecoDeRastreio, opcoesDaCompra, podeFazer } from './acoes-da-compra';

const { EM_ENTREGA, AGUARDANDO_CHECK_OUT, EM_SEPARACAO } = CompraStatus;

// Both the status and the start of the address count. An https address further along in a
// `javascript:` one doesn't help, and an accepted address comes back unchanged, capitals included.
it.each([
  [EM_ENTREGA, 'https://mapa.example/1', 'https://mapa.example/1'],
  [AGUARDANDO_CHECK_OUT, 'HTTP://mapa.example', 'HTTP://mapa.example'],
  [EM_SEPARACAO, 'https://mapa.example/1', null],
  [EM_ENTREGA, '', null],
  [EM_ENTREGA, null, null],
  [EM_ENTREGA, 'javascript:alert(1)//https://mapa.example', null],
  [EM_ENTREGA, 'mapa.example', null],
])('an order in status %i with the address %s is followed at %s', (status, track, expected) => {
  const compra = { compra_status_id: status, track } as Compra;
  expect(enderecoDeRastreio(compra)).toBe(expected);
});

it('offers what one of its rights allows, in the order of the screen', () => {
  const opcoes = opcoesDaCompra(
    ['pagar', 'Pagar'],
    ['trocar', 'Trocar'],
    ['cancelar', 'Cancelar'],
    ['repetir', 'Repetir'],
  );
  // One of the two rights behind 'trocar' is enough. Rights left out are undefined and count as
  // refused.
  const compra = { efetuar_devolucao: true, concluir_compra: true } as Compra;
  const labels = opcoes.filter((opcao) => podeFazer(compra, opcao)).map(({ label }) => label);
  expect(labels).toEqual(['Pagar', 'Trocar']);
});
