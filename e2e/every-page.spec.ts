import type { Page } from '@playwright/test';
import type axe from 'axe-core';
import { ANA, loggedIn, PICANHA, StoredCart } from './cart.ts';
import { everyPage } from './route-walk.ts';
import { addChecker, DESKTOP, expect, test } from './test.ts';

/*
 * How every page looks: in a dark theme, with long names and full lists, so that what can't be read or
 * has no room comes to light.
 */

test.use({ build: 'dist-dev' });

/** Goes on to the other pages. */
const softly = expect.configure({ soft: true });

/** Most of a page is added piece by piece. */
const settle = (page: Page) =>
  page.evaluate(
    () =>
      new Promise((resolve) => {
        let rest = setTimeout(resolve, 100);
        new MutationObserver(() => {
          clearTimeout(rest);
          rest = setTimeout(resolve, 100);
        }).observe(document.body, { childList: true, subtree: true });
      }),
  );

/** Texts that can't be read on their ground, and what lies beside the window, where nobody gets. */
const findFaults = async () => {
  const page = [...document.querySelectorAll('.ion-page:not(.ion-page-hidden)')].at(-1)!;
  const isInView = (element: Element) => {
    const { top, bottom } = element.getBoundingClientRect();
    return element.checkVisibility() && top < innerHeight && bottom > 0;
  };
  // A tab may load what it shows when it is opened.
  const placeholders = page.querySelectorAll('orv-base-skeleton:not(orv-tab[inert] *)');
  if ([...placeholders].some(isInView)) return ['still loading'];

  /** Something that scrolls by itself brings it into view. */
  const isReachable = (element: Element) => {
    let box = element.parentElement;
    while (box && box !== page && getComputedStyle(box).overflowX === 'visible') {
      box = box.parentElement;
    }
    return box !== page && !box?.matches('.orv-page-content');
  };
  const beside = [...page.querySelectorAll('*')].filter((element) => {
    const { left, right, width } = element.getBoundingClientRect();
    const isBeside = width > 1 && (right > innerWidth + 1 || left < -1);
    return isBeside && element.checkVisibility({ opacityProperty: true }) && !isReachable(element);
  });

  const { run } = (window as unknown as { axe: typeof axe }).axe;
  const { violations } = await run(document.querySelector('orv-root')!, {
    runOnly: ['color-contrast'],
    resultTypes: ['violations'],
  });
  const unreadable = violations.flatMap(({ nodes }) => nodes.map(({ html }) => html));
  return [...beside.map(({ outerHTML }) => `beside: ${outerHTML.slice(0, 200)}`), ...unreadable];
};

const expectNoFaults = async (page: Page, message: string) => {
  await settle(page);
  await softly.poll(() => page.evaluate(findFaults), { message, intervals: [100] }).toEqual([]);
};

/** Where wide pages begin, by the width of the window. */
const EDGES = [
  [1280, 24],
  [1680, 200],
] as const;
const TITLE = { top: 54, size: '28px' };

/** Wide pages that begin in another way. */
const WITH_OTHER_HEADS = [
  // Banners as wide as the window.
  /^\/(home|loja)?$/,
  // A product's name stands beside its pictures.
  /^\/produto/,
  // They have a bar of their own.
  /^\/(carrinho|menu|termos-uso)$/,
  // The steps of the checkout stand above it, and its questions in the middle.
  /^\/(carrinho-antigo|entrega-retirada|resumo-compra\/perguntas|substituir-produto|pagamento|compra-finalizada)/,
  // A card in the middle of the window.
  /^\/(login|cadastrar|clientes|validar-telefone|televendas|compartilhar-lista|manutencao|sem-conexao|pagina-nao-encontrada)/,
  // The search's field, and what a partner shows.
  /^\/(busca|iframe)/,
  // Phones have a page for what is a part of others here.
  /^\/filtro$/,
];

/** Where the first letters of the page stand, and its title. */
const readHead = () => {
  const pages = document.querySelectorAll('.ion-page:not(.ion-page-hidden)');
  // One with pages of its own stands before them.
  const page = [...pages].find((page) => page.checkVisibility())!;
  const texts = document.createTreeWalker(page, NodeFilter.SHOW_TEXT);
  const range = document.createRange();
  let edge = Infinity;
  while (texts.nextNode()) {
    const { currentNode } = texts;
    const isShown = currentNode.parentElement?.checkVisibility();
    if (!isShown || currentNode.parentElement?.closest('.orv-visually-hidden')) continue;
    range.selectNodeContents(currentNode);
    const { left, right, width } = range.getBoundingClientRect();
    if (width > 0 && right > 0) edge = Math.min(edge, left);
  }
  const title = page.querySelector('h1:not(.orv-visually-hidden)');
  const box = title?.getBoundingClientRect();
  return {
    edge: Math.round(edge),
    title: title &&
      box && {
        left: Math.round(box.left),
        top: Math.round(box.top - page.getBoundingClientRect().top),
        size: getComputedStyle(title).fontSize,
      },
  };
};

/** Pages with a bar of their own in place of the storefront's header, by the width of the window. */
const OWN_BAR = {
  390: /^\/(menu|carrinho-antigo|pagamento|compra-finalizada|resumo-compra$|entrega-retirada\/alterar)/,
  1280: /^\/(menu|carrinho-antigo|pagamento(\/carteira-digital)?$|compra-finalizada)/,
};

const expectHeader = (page: Page, address: string, width: keyof typeof OWN_BAR) =>
  softly(
    page.getByRole('region', { name: 'Loja', exact: true }),
    `${address}, ${width}`,
  ).toBeVisible({
    visible: !OWN_BAR[width].test(new URL(page.url()).pathname),
  });

/** They stand outside the shop. */
const ALONE = ['manutencao', 'sem-conexao'];

for (const [device, screen] of [
  ['phone', {}],
  ['web', DESKTOP],
] as const) {
  test.describe(`in the ${device === 'phone' ? 'phone app' : 'storefront'}`, () => {
    test.use(screen);

    for (const inPurchase of [false, true]) {
      const when = inPurchase ? 'during a purchase' : 'before a purchase';
      test(`${when} every page has room for all, and its place`, async ({ page, store }) => {
        test.slow();
        const resize = async (width: number) => {
          await page.setViewportSize({ width, height: 800 });
          // The shop hears of it with the next frame.
          await page.evaluate(() => new Promise(requestAnimationFrame));
        };
        await store.reset({ tema: 'noite' });
        const cart = await StoredCart.ofCustomer(store, ANA);
        await cart.add(PICANHA, 2);
        if (inPurchase) await cart.buy();
        await loggedIn(page, store);
        await store.plenty();
        // The table comes after the first screen.
        await page.goto(`${store[device]}/menu`);
        await addChecker(page);
        for await (const address of everyPage(page, inPurchase)) {
          if (ALONE.includes(address)) continue;
          await expectNoFaults(page, address);
          if (device === 'phone') continue;

          await expectHeader(page, address, 1280);
          const { pathname } = new URL(page.url());
          if (!WITH_OTHER_HEADS.some((pages) => pages.test(pathname))) {
            for (const [width, edge] of EDGES) {
              await resize(width);
              const message = `${address}, ${width}`;
              await softly
                .poll(() => page.evaluate(readHead), { message, intervals: [50] })
                .toEqual({ edge, title: { left: edge, ...TITLE } });
            }
          }
          await resize(390);
          await expectHeader(page, address, 390);
          await resize(1280);
        }
      });
    }
  });
}
