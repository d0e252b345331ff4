import type { Page } from '@playwright/test';
import { CompraStatus } from '../src/core/enums.ts';
import type { Compra } from '../src/core/records/compra.ts';
import { seeded } from '../src/testing/seeded.ts';
import { ANA, BANANA, expect, FILIAL, loggedIn, PICANHA, StoredCart, tokenOf } from './cart.ts';
import { OtherDevice } from './other-device.ts';
import type { LocalStore } from './test.ts';

/** As the shop writes it. */
const formatReais = (valor: number) =>
  new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' }).format(valor);

/** Whoever has gone elsewhere comes back by the cart. */
const CHECKOUT = /\/(carrinho|resumo-compra|entrega-retirada|pagamento)/;
/** The customer's own record is left alone: without it everybody is a visitor. */
const DISTURBED = /api-admin.*(carrinho|compra|pagamento|perguntas|descontos|taxa_servico)|\/ws\//;
const PRESSES = 500;
/** So many times in a row nothing can be pressed before the customer goes elsewhere. */
const PATIENCE = 10;
/** So many times an empty cart is looked at until it is loaded anew: the other device may have filled it. */
const EMPTY = 100;
/** And so many times before the shop has no way on: a busy machine takes its time. */
const STUCK = 600;
/** So often the other device takes part. */
const ACTS = 8;
const SEM_PEDIDO: CompraStatus[] = [CompraStatus.EM_PROCESSO_DE_COMPRA, CompraStatus.CANCELADA];

/** What a customer presses between the cart and the order; what leads on stands before the rest. */
const WAYS = [
  // Of a menu that is open.
  ...['10:00', '2 x'],
  ...['Confirmar', 'Concluir Compra', 'Finalizar Compra', 'Realizar Pagamento'],
  ...['Ir para pagamento', 'Salvar Respostas', 'Permanecer', 'Sim', 'Tentar novamente'],
  ...['Responder', 'Escolher Forma de Pagamento', 'Escolher e Agendar Entrega'],
  ...['Selecionar tipo de entrega', 'Entrega Agendada', 'Dias e horários'],
  ...['Trocar por um similar'],
  ...['**** 4242', 'parcelas', 'Cartão de Débito', 'Pagar na entrega', 'Voltar'],
];

/**
 * Buys at random: presses twice and before the page is ready, steps back now and then, while
 * answers are late, refused or lost, and perhaps while another device of the same customer buys,
 * too. Ends with an order on screen.
 */
export async function buyInHaste(
  page: Page,
  store: LocalStore,
  base: string,
  seed: number,
  hasOtherDevice = false,
) {
  const draw = seeded(seed);
  const cart = await StoredCart.ofCustomer(store, ANA);
  await cart.add(PICANHA, 2);
  await cart.add(BANANA, 3);
  const antigos = await ordersOf(store);
  const other = await OtherDevice.open(store, draw);
  let acts = hasOtherDevice ? ACTS : 0;
  await page.clock.install();
  await loggedIn(page, store);
  await page.goto(`${base}/carrinho`);
  await disturb(page, draw);

  const mostrados: number[] = [];
  page.on('framenavigated', (frame) => {
    const [, id] = /compra-finalizada\/(\d+)/.exec(frame.url()) ?? [];
    if (id) mostrados.push(Number(id));
  });
  const pressed: string[] = [];
  const story: string[] = [];
  let idle = 0;
  while (!mostrados.length && pressed.length < PRESSES && idle < STUCK) {
    const patience = page.url().endsWith('/carrinho') ? EMPTY : PATIENCE;
    const isElsewhere = patience === EMPTY || !CHECKOUT.test(page.url());
    if (idle % patience === patience - 1 && isElsewhere) {
      await page.goto(`${base}/carrinho`, { waitUntil: 'commit' });
    }
    if (acts && !draw(10)) {
      acts--;
      story.push(`(${await other.act()})`);
    }
    const press = { ways: WAYS, before: pressed.slice(-3), luck: draw(300), times: 1 + draw(3) };
    // Between two documents there is nothing to press.
    const name = await page.evaluate(pressOne, press).catch(() => '');
    if (name) pressed.push(name);
    idle = name ? 0 : idle + 1;
    if (name || idle === 1) story.push(`${new URL(page.url()).pathname} ${name}`);
    if (!draw(25)) await page.keyboard.press('Escape');
    if (!draw(30) && !page.url().endsWith('/carrinho')) {
      await page.evaluate(() => history.back()).catch(() => undefined);
    }
    // What had no answer is asked about again later.
    if (!draw(10)) await page.clock.fastForward(11_000);
    await page.waitForTimeout(draw(80));
  }
  expect(mostrados, story.join('\n')).not.toEqual([]);
  const novos = (await ordersOf(store)).filter(
    ({ id, compra_status_id }) =>
      !antigos.some((antigo) => antigo.id === id) && !SEM_PEDIDO.includes(compra_status_id),
  );
  // Each is known to the device that has sent it, and paid once.
  const daqui = novos.map(({ id }) => id).filter((id) => !other.pedidos.includes(id));
  expect(mostrados, story.join('\n')).toEqual(expect.arrayContaining(daqui));
  expect(daqui.length).toBeLessThanOrEqual(1);
  for (const { compra_pagamentos, valor_final } of novos) {
    expect(compra_pagamentos).toEqual([expect.objectContaining({ valor: valor_final })]);
  }
  const [mostrado] = novos.filter(({ id }) => id === mostrados[0]);
  expect(mostrado, story.join('\n')).toBeTruthy();
  await expect(async () => {
    // The last step back may have led away from it.
    if (!page.url().includes(`/${mostrado.id}`)) {
      await page.goto(`${base}/compra-finalizada/${mostrado.id}`);
    }
    const repetir = page.getByRole('button', { name: 'Tentar novamente' });
    if (await repetir.isVisible()) await repetir.click();
    const total = page.locator('orv-card-detalhes-cobranca .total strong').last();
    await expect(total).toHaveText(formatReais(mostrado.valor_final), { timeout: 2000 });
  }).toPass();
}

/** Ana's latest, the purchase in progress among them. */
async function ordersOf(store: LocalStore): Promise<Compra[]> {
  const Authorization = `Bearer ${await tokenOf(store, ANA)}`;
  const answer = await fetch(`${store.phone}${FILIAL}/loja/compras/N`, {
    headers: { Authorization },
  });
  return (await answer.json()).data;
}

/** Some of the next answers are late, some are failures, and some are lost after their effect. */
async function disturb(page: Page, draw: (limit: number) => number) {
  let left = 8;
  await page.route(DISTURBED, async (route) => {
    const fate = left > 0 ? draw(12) : 12;
    if (fate < 4) left--;
    if (fate === 0) return route.fulfill({ status: 500, json: {} });
    if (fate === 1) {
      await route.fetch();
      return route.abort();
    }
    if (fate < 4) await new Promise((resolve) => setTimeout(resolve, draw(800)));
    return route.continue();
  });
}

interface Press {
  ways: string[];
  /** What was pressed last: something else may help. */
  before: string[];
  luck: number;
  times: number;
}

/** Runs in the page: presses one of the controls with these texts that nothing covers. */
function pressOne({ ways, before, luck, times }: Press): string {
  // A question may ask for the code once more, over the field on the page.
  for (const code of document.querySelectorAll<HTMLInputElement>('input[autocomplete=cc-csc]')) {
    if (code.value) continue;
    code.value = '123';
    code.dispatchEvent(new Event('input', { bubbles: true }));
  }
  const name = (control?: HTMLElement) => control?.textContent.trim() || control?.ariaLabel || '';
  const controls = [...document.querySelectorAll<HTMLElement>('button, label, [role=option]')];
  const found = ways.flatMap((way) =>
    controls.filter((control) => {
      if (!name(control).toLowerCase().includes(way.toLowerCase())) return false;
      control.scrollIntoView({ block: 'center' });
      const { x, y, width, height } = control.getBoundingClientRect();
      return control.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    }),
  );
  const ready = found.filter((control) => !control.matches(':disabled, [aria-label=Voltar]'));
  const next = ready.find((control) => !before.includes(name(control))) ?? ready[0];
  const control = luck % 4 ? next : found[luck % found.length];
  for (let i = 0; i < times; i++) control?.click();
  return name(control);
}
