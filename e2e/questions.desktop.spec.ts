/*
 * Pays at the door in the wide layout while the store fails twice, first at handing out its
 * questions and then at saving the answer. The first failure must hold the order back; the second
 * must neither stop the order nor lose the answer. The proof is therefore read from the store, not
 * from the page.
 */
import { ANA, DESKTOP, expect, FILIAL, loggedIn, PICANHA, StoredCart, test } from './cart.ts';

test.use(DESKTOP);

const SALVAR = '/respostas/adicionar';

test('no order leaves without the answer, and no answer is lost', async ({ page, store }) => {
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await carrinho.add(PICANHA, 2);
  await carrinho.buy();
  const token = await loggedIn(page, store);
  await store.answer({ path: '/clientes/perguntas/cd/', status: 500, times: 2 });
  await page.goto(`${store.web}/pagamento`);
  await page.getByRole('tab', { name: 'Pagar na entrega' }).click();
  await page.getByRole('button', { name: 'Cartão de Débito' }).click();
  const concluir = page.getByRole('button', { name: 'Concluir Compra' });
  await concluir.click();
  await expect(page.getByText('as perguntas sobre a compra')).toBeVisible();
  // Now the questions come, but a second late; the click on the answer below waits for them.
  await store.answer({ path: '/clientes/perguntas/cd/', delay: 1000 });
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await page.getByText('Ligar para mim').click();

  // Hits the saving of the answers and not the order, so the finished page is reached all the
  // same.
  await store.answer({ path: SALVAR, status: 500, times: 2 });
  await page.getByRole('button', { name: 'Responder' }).click();
  await expect(page).toHaveURL(/\/compra-finalizada\/\d+$/);
  const pedido = page.url().split('/').pop();
  // Repeated until it holds, as the answer may reach the store only after the finished page is
  // shown.
  await expect(async () => {
    const url = `${store.phone}${FILIAL}/loja/clientes/perguntas/compra-respostas/${pedido}`;
    const respostas = await fetch(url, { headers: { Authorization: `Bearer ${token}` } });
    expect(await respostas.text()).toContain('"resposta":"Ligar para mim"');
  }).toPass();
});
