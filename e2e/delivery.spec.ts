/*
 * Follows a purchase through the phone's pages: address and store, delivery or pickup, type and
 * slot, questions, payment. The choices are kept partly in the browser, under keys such as
 * "preferencias" and "centros-confirmados", and partly in the store, as cart and purchase. The
 * tests therefore prepare or read either side and check that both agree after refusals, broken
 * calls, reloads and steps back. Two of them run inside a simulated phone, whose events stand for
 * a scanned code or an opened link. It is set up before the first page opens.
 */
import type { Page } from '@playwright/test';
import {
  ANA,
  expect,
  expectNoAxeViolations,
  informarCep,
  loggedIn,
  login,
  PICANHA,
  retirarEm,
  StoredCart,
  test,
} from './cart.ts';
import { insidePhone } from './phone-shell.ts';
import { breakNext } from './test.ts';

/**
 * A text matches any part of a button's name, so patterns with ^ are used where a name goes on
 * with details such as a price or a time.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();

/** The centre's mandatory question comes first. */
async function pagar(page: Page) {
  await press(page, 'Responder Perguntas');
  // Looked up inside the questions' own container, so that the same words elsewhere on the page
  // can't be clicked.
  await page.locator('orv-perguntas-container').getByText('Ligar para mim').click();
  await press(page, 'Salvar Respostas');
  await press(page, 'Realizar Pagamento');
}

test('a customer says where to, from which store, how and when, and goes on to pay', async ({
  page,
  store,
}) => {
  const daAna = await StoredCart.ofCustomer(store, ANA);
  // Four pieces matter further down, where delivery by bicycle is refused for exceeding its limit
  // of items.
  await daAna.add(PICANHA, 4);
  await page.goto('/resumo-compra');
  await login(page);
  await expect(page.getByText('Entregar em Casa')).toBeVisible();
  await expectNoAxeViolations(page, 'orv-resumo-compra-container');

  await press(page, 'Alterar o endereço');
  await page.getByText('Avenida Paulista, 1578').click();
  await press(page, 'Confirmar');
  await press(page, 'Selecionar loja');
  await page.getByText('Centro Express').click();
  await expectNoAxeViolations(page, 'orv-entrega-retirada-container');
  // The centre that was asked for says no first.
  const error = { message: 'Loja fechada para balanço.' };
  // Set before the confirmation. The reason that the store gives must be shown to the customer in
  // its own words, and the page stays open for another try.
  await store.answer({ path: 'alterar_centro_distribuicao', status: 400, body: { error } });
  await press(page, 'Confirmar');
  await press(page, 'Sim');
  await expect(page.getByText('Loja fechada para balanço.')).toBeVisible();
  // This time the call is broken instead of refused. It must not count as a no: the summary opens
  // with the new address.
  await breakNext(page, '**/alterar_centro_distribuicao/**', true);
  await press(page, 'Confirmar');
  await press(page, 'Sim');
  await expect(page).toHaveURL(/\/resumo-compra$/);
  await expect(page.getByText('Entregar em Trabalho')).toBeVisible();

  await press(page, 'Escolher e Agendar Entrega');
  await expect(page.getByRole('button', { name: 'Entrega com Drone' })).toBeDisabled();
  await expectNoAxeViolations(page, 'orv-alterar-entrega-retirada-container');
  await press(page, /^Entrega de Bicicleta/);
  await expect(page.getByText('Você excedeu o limite de itens')).toBeVisible();
  // A type can be offered and still have no free slot. The customer then goes back to the types
  // and takes another.
  await press(page, /^Entrega Noturna/);
  await expect(page.getByText('Nenhum horário disponível no momento.')).toBeVisible();
  // Restricted to the slots' component, because other parts of the page may have a button of the
  // same name.
  await page.locator('orv-alterar-horarios').getByRole('button', { name: 'Voltar' }).click();
  await press(page, /^Entrega Econômica/);
  await page.getByRole('button', { name: 'Até às 20:00' }).first().click();
  await expectNoAxeViolations(page, 'orv-alterar-horario-container');
  await press(page, 'Confirmar');
  await expect(page).toHaveURL(/\/resumo-compra$/);
  // Opening the choice again and taking the same type needs no new slot: the one picked before is
  // still set, so it can be confirmed at once.
  await press(page, 'Alterar o tipo e o horário');
  await press(page, /^Entrega Econômica/);
  await press(page, 'Confirmar');
  await expect(page).toHaveURL(/\/resumo-compra$/);
  await expect(page.getByText('Entrega Econômica')).toBeVisible();

  // Arranged well before the purchase is placed, which happens with the last press. Although that
  // call is broken, the customer must arrive at the payment.
  await breakNext(page, '**/compras/add', true);
  // This store asks less than the other.
  await page.getByText('Trocar por um similar').click();
  await press(page, 'Realizar Pagamento');
  await expect(page).toHaveURL(/\/pagamento$/);
});

test('a purchase in progress takes another slot, and gives the cart back', async ({
  page,
  store,
}) => {
  const daAna = await StoredCart.ofCustomer(store, ANA);
  await daAna.add(PICANHA);
  await page.goto('/resumo-compra');
  await login(page);
  await press(page, 'Escolher e Agendar Entrega');
  await press(page, /^Entrega Agendada/);
  await page.getByRole('button', { name: '08:00 às 10:00' }).first().click();
  await press(page, 'Confirmar');
  await pagar(page);
  await expect(page).toHaveURL(/\/pagamento$/);
  // The purchase has to outlive a reload, so the payment page can't depend on what the previous
  // page held in memory.
  await page.reload();
  await expect(page.getByText('Formas de Pagamento')).toBeVisible();

  await page.goto('/entrega-retirada/alterar-entrega-retirada');
  await press(page, /^Entrega Solidária/);
  await page.getByRole('button', { name: '10:00 às 12:00' }).first().click();
  await press(page, 'Confirmar');
  // With a purchase in progress the new slot leads back to the payment, not to the summary as it
  // did before the purchase existed.
  await expect(page).toHaveURL(/\/pagamento$/);
  await page.getByTitle('Pagamento').getByRole('button', { name: 'Voltar' }).click();
  await press(page, 'Sim, desejo voltar!');
  await expect(page).toHaveURL(/\/resumo-compra$/);
  // Two steps back undo the purchase: the first returns to the summary after a confirmation, the
  // second to the cart, which must hold its product again.
  await page.getByTitle('Revisão para Entrega').getByRole('button', { name: 'Voltar' }).click();
  await expect(page.getByText('Picanha Bovina')).toBeVisible();
});

test('a purchase in progress ends when it is to be picked up instead', async ({ page, store }) => {
  const carrinho = await StoredCart.ofCustomer(store, ANA);
  await carrinho.add(PICANHA, 2);
  // Needs the filled cart from the line before. buy() takes the first delivery type that the store
  // offers and its first slot, and places the purchase under the id of the current cart.
  await carrinho.buy();
  await loggedIn(page, store);
  await page.goto('/entrega-retirada');
  await retirarEm(page, 'Jardim das Acácias');
  await expect(page).toHaveURL(/\/home$/);
  // The summary opens and names the pickup, which shows that the cart is free again and no longer
  // tied to the purchase for delivery.
  await page.goto('/resumo-compra');
  await expect(page.getByText('Retirar em')).toBeVisible();
});

test('an address that nobody delivers to, or that can’t be checked, changes nothing', async ({
  page,
  store,
}) => {
  await page.goto('/entrega-retirada');
  await informarCep(page, '04101300');
  // The visitor confirms a postcode before logging in. After the login the customer's own address
  // is the one in use.
  await press(page, 'Confirmar');
  await page.goto('/login');
  await login(page, 'elisa@loja.localhost');
  await expect(page).not.toHaveURL(/login/);
  // Until it is known who is there, nobody is asked for a postcode.
  await store.answer({ path: 'cliente/index', delay: 5000 });
  await page.goto('/entrega-retirada');
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeDisabled();
  await expect(page.getByRole('button', { name: 'Informar um CEP' })).toBeHidden();
  // Exact, because another address of this customer also begins with "Casa". The pressed state
  // tells which one is in use.
  const emUso = page.getByRole('button', { name: 'Casa', exact: true, pressed: true });
  await expect(emUso).toBeVisible();
  await press(page, 'Sem loja que entregue');
  await expect(page.getByText('CEP não atendido')).toBeVisible();
  await press(page, 'Ok, entendi');
  // The address that no store serves was clicked but not taken: the former one is still pressed.
  await expect(emUso).toBeVisible();

  // The check of the postcode takes three seconds and then fails. Until then nothing may be
  // confirmed, and the former address stays in use.
  await store.answer({ path: 'consultar/cep', status: 500, delay: 3000 });
  await press(page, 'Casa da minha avó, que mora no fundo da vila');
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeDisabled();
  await expect(emUso).toBeVisible();
  // The click waits by itself until the button is enabled, which is when the failed check has
  // ended.
  await press(page, 'Confirmar');
  await expect(page).toHaveURL(/\/home$/);
});

test('a visitor out of reach picks up, and buys in a store without a till', async ({
  page,
  store,
}) => {
  const phone = await insidePhone(page);
  await page.goto('/entrega-retirada');
  // Typed here instead of through informarCep(), which expects the field to vanish after the
  // button; here a message has to be closed first.
  await page.getByLabel('Digite seu CEP*').fill('07010000');
  await press(page, 'Verificar Disponibilidade');
  await press(page, 'Ok, entendi');
  await page.getByText('Quiosque da Liberdade').click();
  await press(page, 'Confirmar');
  await expect(page).toHaveURL(/\/home$/);

  await page.goto('/login');
  await login(page);
  await expect(page).not.toHaveURL(/login/);
  await page.goto('/entrega-retirada');
  await press(page, 'Loja Autônoma');
  await press(page, 'Confirmar');
  await press(page, 'Fazer leitura do QrCode');
  // The code is sent only once the scanner has been started, as an event that comes too early
  // could find nobody listening.
  await expect.poll(() => phone.calls()).toContain('BarcodeScanner.startScan');
  // The scanned text is a whole address of the shop. Its path names the store, /autonoma/8, and
  // the page must end up at the start with that store chosen.
  const barcodes = [{ rawValue: `${store.web}/autonoma/8` }];
  await phone.send('BarcodeScanner.barcodesScanned', { barcodes });
  await expect(page).toHaveURL(/\/home$/);
  await page.getByRole('button', { name: 'Adicionar Picanha Bovina' }).first().click();
  await expect(page.getByText('Item adicionado ao carrinho!')).toBeVisible();
  await page.getByRole('button', { name: 'Carrinho' }).click();
  await press(page, /Finalizar Compra/);
  await expect(page.getByText('Retirar em Alameda dos Ipês, 40')).toBeVisible();
  await pagar(page);
  await expect(page).toHaveURL(/\/pagamento$/);
});

test('the centre that a link names is asked for; the one that a visitor confirms stands', async ({
  page,
  store,
}) => {
  // Read anew at each poll, since the page writes the choice some time after it has loaded.
  const centro = () => page.evaluate(() => localStorage.getItem('centros-confirmados'));
  await page.goto('/produto/4303-cafe-gourmet?cd=10');
  // The address is tidied: the product's id and name become separate segments, and the centre is
  // gone from it.
  await expect(page).toHaveURL(/\/produto\/4303\/cafe-gourmet$/);
  // Branch 5 now has centre 10, taken from the link without any question.
  await expect.poll(centro).toBe('{"5":10}');

  // Starts over as a new visitor, or the centre stored from the first link would answer the
  // question that follows.
  await page.evaluate(() => localStorage.clear());
  await store.reset({ parametros: { multiplos_cds: true, selecao_cd_obrigatorio: true } });
  await page.goto('/ofertas?cd=10');
  await informarCep(page, '01310100');
  // The mall hands out to its neighbours alone.
  await press(page, /^Retira/);
  // A store that is listed comes first. Until the list has loaded, the check that the mall is
  // absent would pass without proving anything.
  await expect(page.getByText('Quiosque da Liberdade')).toBeVisible();
  await expect(page.getByText('Shopping Paineiras')).toBeHidden();
  await press(page, /^Entrega/);
  await press(page, 'Informar um CEP');
  await informarCep(page, '01310100');
  await page.getByText('Centro Express').click();
  await press(page, 'Confirmar');
  await expect(page).toHaveURL(/\/ofertas$/);
  // The link named centre 10, but the visitor confirmed Centro Express, so 7 is kept for branch 5.
  await expect.poll(centro).toBe('{"5":7}');
});

test('an address picked at last leaves with the customer; one that is gone is asked for', async ({
  page,
  store,
}) => {
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA);
  await page.goto('/resumo-compra');
  await login(page);
  await expect(page.getByText('Entregar em Casa')).toBeVisible();
  const endereco = { id: 9999, titulo: 'Antigo', cep: '01310100' };
  // Replaces the stored choice with address 9999, which the customer doesn't have. The text is
  // passed as an argument because the function runs in the browser and can't see the test's
  // variables. The reload after it makes the page read the choice.
  await page.evaluate(
    (preferencias) => localStorage.setItem('preferencias', preferencias),
    JSON.stringify({ clienteId: 1001, isEntrega: true, enderecoEntrega: endereco }),
  );
  await page.reload();
  await press(page, 'Ok, entendi!');
  await page.getByText('Avenida Paulista, 1578').click();
  await page.getByText('Jardim das Acácias').click();
  // Leaves by the back button instead of confirming. The question that follows offers to keep the
  // choice, and "Sim" must have the same effect as a confirmation.
  await page.getByTitle('Entrega e Retirada').getByRole('button', { name: 'Voltar' }).click();
  await press(page, 'Sim');
  await expect(page.getByText('Entregar em Trabalho')).toBeVisible();

  // One centre alone delivers home: it isn't shown, and needs no choice.
  await press(page, 'Alterar o endereço');
  await page.getByText('Rua Vergueiro, 2949').click();
  await page.getByTitle('Entrega e Retirada').getByRole('button', { name: 'Voltar' }).click();
  await press(page, 'Sim');
  await expect(page.getByText('Entregar em Casa')).toBeVisible();
});

test('a choice that counts late leads nobody back who has opened a link since', async ({
  page,
  store,
}) => {
  const phone = await insidePhone(page);
  await (await StoredCart.ofCustomer(store, ANA)).add(PICANHA, 2);
  await loggedIn(page, store);
  await page.goto('/resumo-compra');
  await press(page, 'Alterar o endereço');
  await page.getByText('Avenida Paulista, 1578').click();
  await page.getByText('Centro Express').click();
  // Keeps the change of centre open long enough for the link to arrive in between.
  await store.answer({ path: 'alterar_centro_distribuicao', delay: 1500 });
  // Begins to listen before the click and is awaited only later; started afterwards, it could miss
  // the response.
  const mudou = page.waitForResponse(/alterar_centro_distribuicao/);
  await press(page, 'Confirmar');
  await press(page, 'Sim');
  // The phone opens a link while the change is still under way, and the page follows it at once.
  await phone.send('App.appUrlOpen', { url: 'https://loja.localhost/institucional' });
  await expect(page).toHaveURL(/\/institucional$/);
  await mudou;
  // Leaves the page time to act on the late answer. Without this pause the last check could pass
  // just before a wrong jump back to the summary.
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/institucional$/);
});
