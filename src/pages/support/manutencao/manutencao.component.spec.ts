/*
 * Pins the support code for each status range and both origins. Without a route or a status the
 * code is empty, yet the blank before it remains.
 */
import { getDefaultMessage } from './manutencao.component';

it.each([
  [{ rota: 'app', error: 500 }, '(SE5)'],
  [{ rota: 'app', error: 404 }, '(SE4)'],
  [{ rota: 'app', error: 200 }, '(SESF)'],
  [{ rota: 'filial', error: 0 }, '(FI0)'],
  [{ rota: 'filial', error: 100 }, '(FINR)'],
  [{ rota: 'filial' }, ''],
  [{}, ''],
])('the maintenance screen tells support of %j by "%s"', (falha, code) => {
  expect(getDefaultMessage(falha)).toBe(`No momento nossa loja está em manutenção ${code}`);
});
