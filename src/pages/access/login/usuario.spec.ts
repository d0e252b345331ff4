/*
 * Checks how a user name is masked when typed sign by sign or pasted whole, and what is sent
 * afterwards. The typing helper feeds each mode into the next call, as the form does.
 */
import { formatUsuario, getUsuario, Usuario } from './usuario';

/** Types the text sign by sign, as the field sees it. */
const type = (text: string) =>
  [...text].reduce<Usuario>(
    ({ value, mode }, sign) => formatUsuario({ value: value + sign, mode }),
    { value: '', mode: 'email' },
  );

it.each([
  ['12', '12', '12'],
  ['123', '123', '123'],
  ['1234', '123.4', '1234'],
  ['12345678909', '123.456.789-09', '12345678909'],
  ['123456789012', '12.345.678/9012', '123456789012'],
  ['1234567890123499', '12.345.678/9012-34', '12345678901234'],
  ['1234a.b@loja.com', '1234a.b@loja.com', '1234a.b@loja.com'],
  ['Ana.Lima-2@Loja.com', 'Ana.Lima-2@Loja.com', 'Ana.Lima-2@Loja.com'],
])('"%s" reads "%s" and travels as "%s"', (typed, shown, sent) => {
  const usuario = type(typed);
  expect(usuario.value).toBe(shown);
  expect(getUsuario(usuario)).toBe(sent);
});

it('knows a pasted document by its mask', () => {
  const usuario = formatUsuario({ value: '123.456.789-09', mode: 'email' });
  expect(getUsuario(usuario)).toBe('12345678909');
});

it('knows an address pasted over a document, also with a blank behind it', () => {
  const usuario = formatUsuario({ value: 'ana@loja.com ', mode: 'cpf' });
  expect(usuario).toEqual({ value: 'ana@loja.com', mode: 'email' });
});
