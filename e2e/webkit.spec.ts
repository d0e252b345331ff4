/*
 * Runs the shop in WebKit for two things: its icons, compared with a picture from Chromium, and a
 * purchase from the offers to the final page. A fixture starts a WebKit for each test that asks
 * for it and closes it afterwards. Functions given to evaluate are sent to the browser as source
 * text, so they can use only their arguments and what the page itself offers.
 */
import { readFileSync } from 'node:fs';
import { ANA, BANANA, StoredCart, tokenOf } from './cart.ts';
import { DESKTOP, expect, test as base } from './test.ts';
import { WebKit } from './webkit.ts';

/**
 * What stands before use() prepares the browser, what follows it cleans up once the test is over.
 */
const test = base.extend<{ webkit: WebKit }>({
  webkit: async ({}, use) => {
    const webkit = await WebKit.start();
    await use(webkit);
    await webkit.close();
  },
});
test.use(DESKTOP);

const ICONS = Object.keys(
  JSON.parse(readFileSync(new URL('../src/styles/icons.json', import.meta.url), 'utf8')),
);

/** Lays all icons over the shop, ten in a row. Tells whether their pictures have arrived. */
function showIcons(names: string[]) {
  const box = document.createElement('div');
  box.style = `position: fixed; inset: 0; z-index: 9999; background: #fff; color: #000;
    display: grid; grid: auto-flow 32px / repeat(10, 32px); font-size: 32px`;
  box.innerHTML = names.map((name) => `<i class="icon-${name}"></i>`).join('');
  document.body.append(box);
  return [...box.children].every((icon) => getComputedStyle(icon).maskImage.includes('svg'));
}

/** Which icons differ in two pictures. An eighth of the size makes all edges soft. */
async function compare({ pictures, names }: { pictures: string[]; names: string[] }) {
  const [first, second] = await Promise.all(
    pictures.map(async (picture) => {
      const image = new Image();
      image.src = `data:image/png;base64,${picture}`;
      await image.decode();
      const canvas = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
      canvas.imageSmoothingQuality = 'high';
      // An icon of 32 pixels shrinks to 4, which is why the reader below cuts squares of 4 by 4.
      // Icon 23 stands in column 3 of row 2, so its square begins at x 12, y 8. This holds only
      // for pictures with one pixel per CSS pixel.
      canvas.drawImage(image, 0, 0, image.width / 8, image.height / 8);
      return (i: number) => canvas.getImageData((i % 10) * 4, Math.floor(i / 10) * 4, 4, 4).data;
    }),
  );
  return names.filter((_, i) => {
    const other = second(i);
    // Compares red, green, blue and alpha of all 16 pixels, 64 values from 0 to 255; a single one
    // that is more than 110 apart marks the icon as different.
    return first(i).some((value, at) => Math.abs(value - other[at]) > 110);
  });
}

test('all icons look as in Chromium', { tag: '@webkit' }, async ({ webkit, page, store }) => {
  await webkit.open(store.phone);
  await page.goto('/');
  await expect.poll(() => webkit.evaluate(showIcons, ICONS)).toBe(true);
  await expect.poll(() => page.evaluate(showIcons, ICONS)).toBe(true);
  // Both as base64, because compare runs in the page, where a canvas can decode them, and its
  // arguments have to be passed as plain data.
  const pictures = [await webkit.screenshot(), (await page.screenshot()).toString('base64')];
  expect(await page.evaluate(compare, { pictures, names: ICONS })).toEqual([]);
});

test(
  'a customer buys, and finds a list as far down as it was left',
  { tag: '@webkit' },
  async ({ webkit, store }) => {
    await (await StoredCart.ofCustomer(store, ANA)).add(BANANA);
    await webkit.resize(390, 900);
    // localStorage belongs to an origin, so a plain file of the shop is opened first: the token is
    // then in place before the program starts.
    await webkit.open(`${store.phone}/config.json`);
    const token = await tokenOf(store, ANA);
    await webkit.evaluate((token) => void (localStorage['cliente-token'] = token), token);
    await webkit.open(store.phone);
    const path = () => webkit.evaluate(() => location.pathname);

    await webkit.press('Menu');
    await webkit.press('Ofertas');
    await expect.poll(path).toBe('/ofertas');
    await webkit.press('Picanha Bovina');
    await expect.poll(path).toMatch(/^\/produto/);
    await webkit.goBack();
    await expect.poll(path).toBe('/ofertas');
    // Pages left behind stay in the document but are inert; the selector takes the list from the
    // one in use.
    const place = () =>
      webkit.evaluate(
        () => document.querySelector('.ion-page:not([inert]) .orv-page-content')?.scrollTop,
      );
    await expect.poll(place).toBeGreaterThan(1000);

    for (const name of [
      'Picanha Bovina',
      'Adicionar ao carrinho',
      'Carrinho',
      'Finalizar Compra',
      'Escolher e Agendar Entrega',
      'Entrega Agendada',
      '10:00 às 12:00',
      'Confirmar',
      'Responder Perguntas',
      'Trocar por um similar',
      'Salvar Respostas',
      'Realizar Pagamento',
      'Escolher uma forma de pagamento',
      'Pagar na Entrega',
      'Cartão de Débito',
      'Confirmar',
      'Finalizar Compra',
    ]) {
      // Each press waits until its name can be pressed, so the list also keeps pace with the
      // pages. Its order matters: "Confirmar" and "Finalizar Compra" come twice, each time on a
      // different step.
      await webkit.press(name);
    }
    await expect.poll(path).toMatch(/^\/compra-finalizada\/\d+$/);
  },
);
