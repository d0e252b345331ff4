/*
 * Checks the title and trail that `paginaDaConta` derives from an address, including a query, an
 * id followed by more path, and nested pages whose beginning also fits a shorter entry.
 */
import { paginaDaConta } from './paginas-da-conta';

it.each([
  ['/minha-conta', 'Meu Perfil', 'Home, Minha Conta, Dados Pessoais'],
  ['/minha-conta/alterar-senha', 'Alterar Senha', 'Home, Meu Perfil, Dados Pessoais'],
  ['/minha-conta/cashback?de=menu', 'Cashback', 'Home, Minha Conta, Cashback'],
  ['/minha-conta/cashback/alterar-senha', '', 'Home, Minha Conta, Cashback, Alterar senha'],
  [
    '/minha-conta/detalhes-compra/4999/itens',
    'Minhas Compras',
    'Home, Minha Conta, Minhas Compras, Compra #4999',
  ],
  [
    '/minha-conta/minhas-listas/detalhes/7',
    'Minhas Listas',
    'Home, Minha Conta, Minhas Listas, Churrasco',
  ],
])('%s stands under "%s", after %s', (url, titulo, trilha) => {
  // The list's name is passed in every case, but shows up only in the trail of a list's details.
  const pagina = paginaDaConta(url, 'Churrasco');
  expect(pagina.titulo).toBe(titulo);
  expect(pagina.trilha.map(({ label }) => label).join(', ')).toBe(trilha);
});
