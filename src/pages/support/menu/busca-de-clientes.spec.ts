/*
 * Follows each typed text through the search as the field does: first formatted, then turned into
 * a search term, with the message for an empty result chosen from the same shown text.
 */
import { formatarBusca, mensagemNaoEncontrado, termoDaBusca } from './busca-de-clientes';

/**
 * Shared by the rows whose text has a digit but neither an @ nor an area code in brackets.
 */
const CPF = /CPF\/CNPJ/;

it.each([
  ['an', 'an', '', /na busca/],
  ['ana', 'ana', 'ana', /na busca/],
  ['ana 2', 'ana 2', 'ana 2', CPF],
  ['123', '123', '123', CPF],
  ['39053344705', '390.533.447-05', '39053344705', CPF],
  ['390.533.447-0', '390.533.447-0', '3905334470', CPF],
  ['11987654321', '(11) 98765-4321', '(11) 98765-4321', /celular/],
  ['11111111111', '(11) 11111-1111', '(11) 11111-1111', /celular/],
  ['(11) 98765-43210', '11.987.654/3210', '119876543210', CPF],
  ['112223330001819', '11.222.333/0001-81', '11222333000181', CPF],
  // The mask goes when the number turns out to begin an e-mail address.
  ['123.4j', '1234j', '1234j', CPF],
  ['1.joao@loja.com.br', '1.joao@loja.com.br', '1.joao@loja.com.br', /e-mail/],
])('"%s" is shown as "%s" and searched for as "%s"', (typed, shown, termo, mensagem) => {
  expect(formatarBusca(typed)).toBe(shown);
  // Takes the shown text, not the typed one, because the mask decides the outcome: '11987654321'
  // keeps its brackets as a mobile number, while a CPF is stripped to its digits.
  expect(termoDaBusca(shown)).toBe(termo);
  expect(mensagemNaoEncontrado(shown)).toMatch(mensagem);
});
