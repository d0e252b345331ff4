/*
 * Runs the hasty purchase on a desktop window with two seeds, each once alone and once with
 * another device buying too.
 */
import { DESKTOP, test } from './cart.ts';
import { buyInHaste } from './hasty-customer.ts';

test.use(DESKTOP);

for (const seed of [1, 2]) {
  test(`haste, delays and failures end in one order, paid once (${seed})`, async ({
    page,
    store,
  }) => {
    await buyInHaste(page, store, store.web, seed);
  });

  test(`so they do while another device buys, too (${seed})`, async ({ page, store }) => {
    await buyInHaste(page, store, store.web, seed, true);
  });
}
