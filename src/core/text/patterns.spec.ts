/*
 * Checks the text rules against the libraries that apply them: the patterns through Angular's
 * validator, the masks through the pipe of `ngx-mask`. The routes without sponsorship are tested
 * on the bare expression.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, Validators } from '@angular/forms';
import { NgxMaskPipe, provideNgxMask } from 'ngx-mask';
import { InputMasks } from './input-masks';
import { ROTAS_SEM_PATROCINADO, ValidationPatterns } from './patterns';

/**
 * The validator wraps a pattern in ^ and $ of its own when it doesn't begin with ^. The joined
 * patterns still hold because each alternative carries its own anchors.
 */
const matches = (pattern: string, text: string) =>
  new FormControl(text, Validators.pattern(pattern)).valid;

describe('ValidationPatterns', () => {
  it.each([
    ['(31) 9 8765-4321', ['CELULAR', 'EMAIL_TELEFONE_CELULAR']],
    ['(31) 98765-4321', ['CELULAR', 'EMAIL_TELEFONE_CELULAR']],
    ['(01) 98765-4321', []],
    ['(31) 8765-4321', ['TELEFONE', 'EMAIL_TELEFONE_CELULAR']],
    ['(31)8765-4321', ['TELEFONE', 'EMAIL_TELEFONE_CELULAR']],
    ['ana.silva+loja@exemplo.com.br', ['EMAIL', 'EMAIL_CPF_CNPJ', 'EMAIL_TELEFONE_CELULAR']],
    ['ana@exemplo', []],
    ['123.456.789-09', ['CPF', 'EMAIL_CPF_CNPJ', 'CPF_CNPJ']],
    ['11.222.333/0001-81', ['EMAIL_CPF_CNPJ', 'CPF_CNPJ']],
    ['123.456.789-09 ou outro', []],
  ])('%s', (text, expected) => {
    // Every pattern is tried on every text, so an unwanted match fails as well. The expected names
    // have to follow the order in which `ValidationPatterns` declares them.
    const matching = Object.entries(ValidationPatterns).filter(([, p]) => matches(p, text));
    expect(matching.map(([name]) => name)).toEqual(expected);
  });
});

it.each([
  [InputMasks.CPF, '12345678909', '123.456.789-09'],
  [InputMasks.CNPJ, '11222333000181', '11.222.333/0001-81'],
  [InputMasks.TELEFONE, '3187654321', '(31) 8765-4321'],
  [InputMasks.CELULAR, '31987654321', '(31) 98765-4321'],
  [InputMasks.CEP, '30140071', '30140-071'],
  [InputMasks.DATA, '31122000', '31/12/2000'],
])('the mask %s writes %s as %s', (mask, digits, text) => {
  TestBed.configureTestingModule({ providers: [provideNgxMask()] });
  // The pipe injects its dependencies, so it can only be created inside an injection context.
  const pipe = TestBed.runInInjectionContext(() => new NgxMaskPipe());
  expect(pipe.transform(digits, mask)).toBe(text);
});

// "receita" also covers "/receitas", while "produto" counts only as the first segment of the path,
// not in a query.
it.each([
  ['/produto/12/pao-de-queijo', true],
  ['/minha-conta/minhas-listas/detalhes/3', true],
  ['/receitas', true],
  ['/home', false],
  ['/search?termo=produto', false],
])('sponsorship is left out on %s: %s', (url, leftOut) => {
  expect(ROTAS_SEM_PATROCINADO.test(url)).toBe(leftOut);
});
