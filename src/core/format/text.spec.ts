import { CurrencyPipe } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { LOCALE_PROVIDERS } from '../settings/locale';
import { formatReais, isOnlyOneEnable, replaceVariables } from './text';

/** The blank behind "R$" doesn't break the line. */
const plain = (text: string | null) => text?.replace('\u00a0', ' ');

it('writes money as the framework does', () => {
  TestBed.configureTestingModule({ providers: [LOCALE_PROVIDERS, CurrencyPipe] });
  const pipe = TestBed.inject(CurrencyPipe);
  for (const [valor, texto] of [
    [1234.56, 'R$ 1.234,56'],
    [1.005, 'R$ 1,01'],
    [-2, '-R$ 2,00'],
    [0.1 + 0.2 - 0.3, 'R$ 0,00'],
    [0.3 - 0.1 - 0.2, 'R$ 0,00'],
  ] as const) {
    expect(plain(formatReais(valor))).toBe(texto);
    expect(plain(pipe.transform(valor))).toBe(texto);
  }
});

it('puts variables into a text, each once', () => {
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
