/*
 * Checks how prices are written, how variables enter a text and when a single option is left, by
 * direct calls without a test bed.
 */
import { formatReais, isOnlyOneEnable, replaceVariables } from './text';

it.each([
  [1234.56, 'R$\u00a01.234,56'],
  [1.005, 'R$\u00a01,01'],
  [-2, '-R$\u00a02,00'],
  [0.1 + 0.2 - 0.3, 'R$\u00a00,00'],
  [0.3 - 0.1 - 0.2, 'R$\u00a00,00'],
  [null, ''],
])('writes %d as "%s"', (valor, texto) => {
  expect(formatReais(valor)).toBe(texto);
});

it('puts variables into a text, each once', () => {
  // A plain replacement string would turn "$&" into the matched "{{saldo}}"; it has to come out as
  // typed.
  const variaveis = { saldo: 'R$ 1,00 $&', dia: 3 };
  expect(replaceVariables('{{saldo}}, dia {{dia}}, {{saldo}}', variaveis)).toBe(
    'R$ 1,00 $&, dia 3, {{saldo}}',
  );
  expect(replaceVariables(undefined, variaveis)).toBe('');
});

it('knows when a single option is left', () => {
  expect(isOnlyOneEnable([{ disabled: true }, { disabled: false }])).toBe(true);
  expect(isOnlyOneEnable([{}, { disabled: false }])).toBe(false);
  expect(isOnlyOneEnable([{ disabled: true }, { disabled: true }])).toBe(false);
});
