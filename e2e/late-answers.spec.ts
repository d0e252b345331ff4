/*
 * Delays one answer on each of three pages by two seconds and adds up the layout shifts that the
 * browser reports meanwhile. The observer is installed as an init script, before the page's own
 * code, and the sum is read once the late text is visible.
 */
import { expect, loggedIn, test } from './cart.ts';

for (const [address, late, text] of [
  ['busca', 'produtos/mais_vendidos', 'Mais Vendidos'],
  ['favoritos', 'favoritos/filtro', 'Hortifrúti'],
  ['minha-conta/detalhes-compra/5000', 'compra-respostas', 'Sem resposta'],
]) {
  test(`${text}: what comes late moves nothing on the page ${address}`, async ({ page, store }) => {
    await page.addInitScript(() => {
      // Kept on `window`, where the later `evaluate` can read it. Init scripts run for each new
      // document, so the sum starts again from zero there.
      Object.assign(window, { moved: 0 });
      new PerformanceObserver((list) => {
        for (const shift of list.getEntries()) {
          (window as unknown as { moved: number }).moved += (
            shift as unknown as { value: number }
          ).value;
        }
      }).observe({ type: 'layout-shift', buffered: true });
    });
    await loggedIn(page, store);
    await store.answer({ path: late, delay: 2000 });
    await page.goto(`/${address}`);
    await expect(page.getByText(text).first()).toBeVisible();
    // Told once the frame has been drawn.
    const moved = await page.evaluate(async () => {
      await new Promise((drawn) => requestAnimationFrame(() => requestIdleCallback(drawn)));
      return (window as unknown as { moved: number }).moved;
    });
    expect(moved).toBeLessThan(0.03);
  });
}
