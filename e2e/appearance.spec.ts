import type axe from 'axe-core';
import { ANA, loggedIn, PICANHA, StoredCart } from './cart';
import { everyPage } from './route-walk';
import { addChecker, expect, test } from './test';

test.use({ build: 'dist-dev' });

/** Goes on to the other pages. */
const softly = expect.configure({ soft: true });

/** Texts that can't be read on their ground, and what lies beside the window, where nobody gets. */
const findFaults = async () => {
  // Most of a page is added piece by piece.
  await new Promise((resolve) => {
    let rest = setTimeout(resolve, 200);
    new MutationObserver(() => {
      clearTimeout(rest);
      rest = setTimeout(resolve, 200);
    }).observe(document.body, { childList: true, subtree: true });
  });
  const pages = document.querySelectorAll('.ion-page:not(.ion-page-hidden)');
  const page = [...pages].at(-1) ?? document.body;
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
  const { violations } = await run(page, {
    runOnly: ['color-contrast'],
    resultTypes: ['violations'],
  });
  const unreadable = violations.flatMap(({ nodes }) => nodes.map(({ html }) => html));
  return [...beside.map(({ outerHTML }) => `beside: ${outerHTML.slice(0, 200)}`), ...unreadable];
};

for (const [device, width] of [
  ['phone', 390],
  ['web', 1280],
] as const) {
  test(`dark and full, every page can be read and fits (${device}, ${width})`, async ({
    page,
    store,
  }) => {
    test.slow();
    await store.reset({ tema: 'noite' });
    await page.setViewportSize({ width, height: 800 });
    const cart = await StoredCart.ofCustomer(store, ANA);
    await cart.add(PICANHA, 2);
    await loggedIn(page, store);
    await store.plenty();
    for (const inPurchase of [false, true]) {
      if (inPurchase) await cart.buy();
      // The table comes after the first screen.
      await page.goto(`${store[device]}/menu`);
      await addChecker(page);
      for await (const address of everyPage(page, inPurchase)) {
        // Its samples have colours of their own.
        if (address === 'controles') continue;
        await softly
          .poll(() => page.evaluate(findFaults), { message: address, intervals: [100] })
          .toEqual([]);
      }
    }
  });
}
