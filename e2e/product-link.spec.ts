/*
 * Opens the same product by an app link and a web link, and records which requests go out for its
 * details and photo.
 */
import { expect, test } from './test.ts';

const CAFE = 4303;
/** Not the one that the branch begins with. */
const CENTRO = 7;

test('a link asks once for its product and photo, where the customer buys', async ({
  page,
  store,
}) => {
  const asked: string[] = [];
  page.on('request', (request) => {
    // Keeps what follows "distribuicao/" or "produtos/", as in "7/loja/produtos/4303/detalhes";
    // other requests leave path undefined.
    const [, path] =
      /(?:distribuicao|produtos)\/(.*4303(?:\/detalhes|\.svg))$/.exec(request.url()) ?? [];
    if (path) asked.push(path);
  });
  await page.addInitScript((cd) => (localStorage['centros-confirmados'] = `{"5":${cd}}`), CENTRO);
  for (const link of [
    `${store.phone}/produto/${CAFE}-cafe`,
    `${store.web}/produtos/detalhe/${CAFE}/cafe`,
  ]) {
    // Emptied in place, as the listener keeps writing to this array.
    asked.length = 0;
    await page.goto(link);
    await expect(page.getByRole('heading', { name: 'Café Gourmet em Grãos' })).toBeVisible();
    await page.waitForLoadState('networkidle');
    expect(asked).toEqual([`${CENTRO}/loja/produtos/${CAFE}/detalhes`, `250x250/${CAFE}.svg`]);
  }
});
