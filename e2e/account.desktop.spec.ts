/*
 * Moves between the pages of the account by menu, trail and the browser's back button, and checks
 * that the marked menu entry follows. The customer is logged in before the first page opens, so
 * /cashback can be asked for directly and ends up inside the frame at /minha-conta/cashback. The
 * logout comes last because everything before it needs the account.
 */
import { DESKTOP, loggedIn } from './cart.ts';
import { expect, expectNoAxeViolations, test } from './test.ts';

test.use(DESKTOP);

test('one frame shows the pages of the account, and keeps what is typed when the window changes', async ({
  page,
  store,
}) => {
  await loggedIn(page, store);
  await page.goto(`${store.web}/cashback`);

  const menu = page.getByRole('navigation', { name: 'Minha Conta' });
  const trail = page.getByRole('navigation', { name: 'Você está em' });
  const current = menu.locator('[aria-current]');
  await expect(page).toHaveURL(/\/minha-conta\/cashback$/);
  await expect(current).toHaveText(/Cashback/);
  await expectNoAxeViolations(page);

  await menu.getByRole('button', { name: 'Meus Endereços' }).click();
  await expect(current).toHaveText('Meus Endereços');
  await expect(trail).toHaveText(/Home.*Minha Conta.*Meus Endereços$/);
  await page.goBack();
  await expect(current).toHaveText(/Cashback/);

  // A page over the frame, and back to the same place.
  await trail.getByRole('button', { name: 'Home' }).click();
  await expect(menu).toBeHidden();
  await page.goBack();
  await expect(current).toHaveText(/Cashback/);

  await menu.getByRole('button', { name: 'Meu Perfil' }).click();
  // Either name will do. More than one button may match, and a click on several matches would
  // fail, so the first is taken.
  await page
    .getByRole('button', { name: /Editar dados|Dados Pessoais/ })
    .first()
    .click();
  await page.getByLabel('NOME*', { exact: true }).fill('Anita');
  // At 800 pixels the menu is gone, at 1280 it is back. The name has not been saved, so it
  // survives only if the change of layout leaves the form's contents alone.
  await page.setViewportSize({ width: 800, height: 800 });
  await expect(menu).toBeHidden();
  await expect(page.getByLabel('NOME*', { exact: true })).toHaveValue('Anita');

  await page.setViewportSize({ width: 1280, height: 800 });
  await menu.getByRole('button', { name: 'Sair' }).click();
  await page.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
  await expect(menu).toBeHidden();
});
