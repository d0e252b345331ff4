/*
 * Enlarges the browser's letters and visits six pages in search of texts that are cut off or lie
 * beside the window. `textsOutOfSight` runs inside the page and gives the texts themselves, so a
 * failure names them along with the address. The check is polled until the list is empty, as the
 * layout may still be settling.
 */
import type { Page } from '@playwright/test';
import { expect, loggedIn, test } from './cart.ts';

/** Texts that lack a piece, and those beside the window that no strip brings into view. */
const textsOutOfSight = (page: Page) =>
  page.locator('.ion-page:not(.ion-page-hidden), orv-bottom-navigation').evaluateAll((parts) =>
    parts.flatMap((part) => {
      const found: (string | null)[] = [];
      const texts = document.createTreeWalker(part, NodeFilter.SHOW_TEXT);
      const range = document.createRange();
      while (texts.nextNode()) {
        const box = texts.currentNode.parentElement as HTMLElement;
        const { overflowX, webkitLineClamp } = getComputedStyle(box);
        // One pixel is allowed for rounding: in a box of 100, a content of 101 passes and one of
        // 102 counts as cut.
        const isCut = overflowX === 'hidden' && box.scrollWidth > box.clientWidth + 1;
        // Measures the letters themselves, as the box around them may be wider or narrower.
        range.selectNodeContents(texts.currentNode);
        const isBeside =
          range.getBoundingClientRect().right > innerWidth + 1 &&
          !box.closest('orv-strip, orv-tab-group, .compras, [inert]');
        // Boxes of a pixel or less hold text meant for screen readers or not shown at all, and
        // clamped lines are shortened on purpose.
        if (box.clientWidth > 1 && webkitLineClamp === 'none' && (isCut || isBeside)) {
          found.push(texts.currentNode.textContent);
        }
      }
      return found;
    }),
  );

test('with letters twice as large a phone shows every text', async ({ page, store }) => {
  // Font sizes are set through the DevTools protocol, which ties this test to Chromium.
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  await loggedIn(page, store);
  for (const [address, text] of [
    ['departamentos', 'Frios e Laticínios'],
    ['colecoes', 'Café da Manhã Caprichado'],
    ['menu', 'Histórico de Compras'],
    ['produto/1101', 'das pessoas recomendam'],
    ['minha-conta/endereco', 'APELIDO PARA O ENDEREÇO'],
    ['cashback/alterar-senha', 'Confirmar nova senha'],
  ]) {
    await page.goto(`/${address}`);
    await page.getByText(text).first().scrollIntoViewIfNeeded();
    await expect.poll(() => textsOutOfSight(page), { message: address }).toEqual([]);
  }
});
