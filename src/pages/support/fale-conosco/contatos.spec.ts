/*
 * Runs relacionamentoCliente and contatos as one chain, checking whose contacts win and how they
 * become texts and links.
 */
import type { CentroDistribuicao, Filial } from '@core/records/filial';
import { contatos, relacionamentoCliente } from './contatos';

const filial = {
  telefone_whatsapp: '11988880000',
  telefone_sav: '0800 123 4567',
  email_sav: 'sac@loja',
} as Filial;
/**
 * In the order contatos builds: e-mail, telephone, WhatsApp.
 */
const daFilial = [
  ['sac@loja', 'mailto:sac@loja'],
  ['0800 123 4567', 'tel:08001234567'],
  ['(11) 98888-0000', 'https://chat/5511988880000?text='],
];

// The last row mixes both sources: its empty e-mail falls back to the branch's, while its numbers
// win. "&" and "#" must come out encoded, or they would cut the message short.
it.each([
  ['no centre', undefined, daFilial],
  ['a centre without contacts', {}, daFilial],
  [
    'a centre with some',
    {
      whatsapp: '(11) 3333-0000',
      telefone: '11999990000',
      email: '',
      mensagem_whatsapp: 'Oi & olá #1',
    },
    [
      daFilial[0],
      ['(11) 99999-0000', 'tel:11999990000'],
      ['(11) 3333-0000', 'https://chat/551133330000?text=Oi%20%26%20ol%C3%A1%20%231'],
    ],
  ],
])('the store is reached with %s', (_, relacionamento_cliente, expected) => {
  const cd = relacionamento_cliente && ({ relacionamento_cliente } as CentroDistribuicao);
  const lista = contatos(relacionamentoCliente(filial, cd), 'https://chat');
  expect(lista.map(({ texto, link }) => [texto, link])).toEqual(expected);
});

it('what the branch lacks, or this build, is left out', () => {
  const { telefone_whatsapp, email_sav } = filial;
  const relacionamento = relacionamentoCliente({ telefone_whatsapp, email_sav } as Filial);
  // The telephone is missing, and without a chat address the WhatsApp number is dropped.
  expect(contatos(relacionamento).map(({ tipo }) => tipo)).toEqual(['email']);
});
