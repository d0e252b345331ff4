/*
 * Checks contacts typed sign by sign: phone numbers get a mask and travel as digits, while
 * addresses stay as typed, even one that begins with digits.
 */
import { formatContato, getContato } from './contato';

it.each([
  ['1132654321', '(11) 3265-4321', '1132654321'],
  ['11987654321', '(11) 98765-4321', '11987654321'],
  ['Ana.Lima-2@Loja.com', 'Ana.Lima-2@Loja.com', 'Ana.Lima-2@Loja.com'],
  ['1990ana-lima@loja.com', '1990ana-lima@loja.com', '1990ana-lima@loja.com'],
])('the contact "%s" reads "%s" and travels as "%s"', (typed, shown, sent) => {
  const text = [...typed].reduce((value, sign) => formatContato(value + sign), '');
  expect(text).toBe(shown);
  expect(getContato(text)).toBe(sent);
});
