/*
 * Checks how the shop starts, and that it stays usable when a service, the network, the login or a
 * part of the program fails. Most tests arrange the state first, through the store's answers,
 * localStorage or routes of the page, then open an address and look at where it leads. Several
 * also read the calls made, from the store's log or from the browser's requests, to show that
 * stored copies are used. Tests generated in loops put their case into the title, so that each can
 * be told apart in a report.
 */
import { loggedIn } from './cart';
import { insidePhone } from './phone-shell';
import { expect, expectNoAxeViolations, test, untilComplete } from './test';

const ANA = { usuario: 'ana@loja.localhost', senha: '123456' };

test('opens with the fewest calls, and the next time without logging in again', async ({
  page,
  store,
}) => {
  await page.goto('/');
  await expect(page).toHaveURL(/\/home$/);
  await expect(page.getByRole('navigation', { name: 'Principal' })).toBeVisible();
  const count = async (path: string) =>
    (await store.log()).filter((call) => call.path.includes(path)).length;
  // Polled, since the bar can be on screen before the calls are in the log. After the reload the
  // counts must still be 1, which shows that the stored login was used.
  await expect.poll(() => count('/auth/loja/login')).toBe(1);
  await expect.poll(() => count('/sessao_cliente')).toBe(1);

  await page.reload();
  await expect(page.getByRole('navigation', { name: 'Principal' })).toBeVisible();
  expect(await count('/auth/loja/login')).toBe(1);
  expect(await count('/sessao_cliente')).toBe(1);
});

for (const [shop, path] of [
  ['phone', '/'],
  ['phone', '/produto/2101/picanha-bovina'],
  ['web', '/'],
] as const) {
  test(`the next starts of the ${shop} shop at ${path} ask no service twice`, async ({
    page,
    store,
  }) => {
    const address = store[shop] + path;
    await loggedIn(page, store);
    // The first start may fill the stores of the browser and is not measured; the listener is
    // added after it.
    await page.goto(address);
    await untilComplete(page);
    const asked: string[] = [];
    page.on('request', (request) => asked.push(`${request.method()} ${request.url()}`));
    for (const start of ['second', 'third']) {
      // Leaving for an empty page ends the old one before the list is cleared, so that its late
      // requests aren't counted with the next start.
      await page.goto('about:blank');
      asked.length = 0;
      await page.goto(address);
      await untilComplete(page);
      const services = asked.filter((call) => call.includes('/v1/'));
      // An empty list has no duplicates either, so without this line a filter that matches nothing
      // would pass.
      expect(services).not.toHaveLength(0);
      // A Set keeps the first of equal calls: A, B, A becomes A, B and differs from the list. The
      // name of the start is shown on failure.
      expect(services, start).toEqual([...new Set(services)]);
    }
  });
}

// In these cases the digit of the code is the first of the status: 500 ends in 5, 404 in 4. The
// letters differ by the call that failed.
for (const [path, status, code] of [
  ['/auth/loja/login', 500, 'FI5'],
  ['/aplicativos/', 500, 'SE5'],
  ['/omnichannel/', 404, 'FI4'],
] as const) {
  test(`says ${code} when ${path} fails`, async ({ page, store }) => {
    await store.answer({ path, status, times: 5 });
    await page.goto('/');
    await expect(
      page.getByText(`No momento nossa loja está em manutenção (${code})`),
    ).toBeVisible();
  });
}

for (const path of ['/auth/loja/login', '/aplicativos/', '/omnichannel/']) {
  test(`opens the page asked for once ${path} is back, without a reload`, async ({
    page,
    store,
  }) => {
    // Enough failures to last through the start, the reload and the retry, until reset() ends
    // them.
    await store.answer({ path, status: 503, times: 100 });
    await page.goto('/ofertas?x=1');
    await expect(page).toHaveURL(/\/manutencao$/);
    // The address asked for has to outlive this reload, since the shop must return to it, query
    // included.
    await page.reload();
    await expectNoAxeViolations(page);
    // Another reload would take it away.
    const shop = await page.evaluateHandle(() => document);
    await page.getByRole('button', { name: 'Tentar novamente' }).click();
    // The label changes while the attempt runs and changes back when it has failed, so both states
    // are awaited before the service returns.
    await expect(page.getByRole('button', { name: 'Tentando…' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();

    await store.reset();
    // No button is pressed: the event alone has to bring the next attempt.
    await page.evaluate(() => window.dispatchEvent(new Event('online')));
    await expect(page).toHaveURL(/\/ofertas\?x=1$/);
    await expect(page.locator('orv-card-produto').first()).toBeVisible();
    // The handle belongs to the document from before the return. Had the page been loaded anew,
    // evaluating it would throw; as it is, its URL has moved along with the address.
    expect(await shop.evaluate(({ URL }) => URL)).toBe(page.url());
  });
}

test('leads to the not-found page in the place of what is gone, and to no other', async ({
  page,
  store,
}) => {
  // A missing banner must not lead away from the collections, while a missing collection must, at
  // its own address.
  await store.answer({ path: '/banner/', status: 404, times: 100 });
  await store.answer({ path: '/loja/colecoes/99', status: 404, times: 100 });
  await page.goto(`${store.web}/colecoes`);
  await expect(page.getByRole('heading', { name: 'Coleções' })).toBeVisible();
  await page.goto(`${store.web}/colecoes/99/natal`);
  await expect(page.getByRole('heading', { name: 'Página não encontrada' })).toBeVisible();
  await expectNoAxeViolations(page);
  // One step back reaches the collections, so the not-found page has taken no further place in the
  // history.
  await page.goBack();
  await expect(page).toHaveURL(/\/colecoes$/);
  await page.goForward();
  await page.getByRole('button', { name: 'Voltar para o início' }).click();
  await expect(page).toHaveURL(/\/home$/);
});

test('opens from the stored copies while the services are down', async ({ page, store }) => {
  // The first visit stores the copies that the reload has to live on.
  await page.goto('/');
  await expect(page).toHaveURL(/\/home$/);
  await store.answer({ path: '/aplicativos/', status: 503 });
  await store.answer({ path: '/omnichannel/', status: 503 });
  await page.reload();
  await expect(page.getByRole('navigation', { name: 'Principal' })).toBeVisible();
});

test('leads old and unknown addresses to where they belong', async ({ page }) => {
  for (const [old, now] of [
    ['/produtos/detalhe/1101/arroz', '/produto/1101/arroz'],
    ['/produtos/mais-vendidos/3', '/mais-vendidos'],
    ['/clientes/cadastro/04101300', '/cadastrar'],
    ['/nada-disso', '/home'],
    ['/manutencao', '/home'],
  ]) {
    await page.goto(old);
    // Matched at the end of the address, so what follows the new path would fail: the 3 after
    // mais-vendidos and the number after cadastro must be dropped.
    await expect(page).toHaveURL(new RegExp(`${now}$`));
  }
});

test('logs a customer in where they were going, and out again', async ({ page, store }) => {
  await page.goto('/minhas-listas');
  await expect(page).toHaveURL(/\/login\?redirectTo=/);
  await page.getByLabel('Email, CPF ou CNPJ').fill(ANA.usuario);
  await page.getByLabel('Senha*').fill('errada');
  await page.getByRole('button', { name: 'Entrar' }).click();
  await expect(page.getByRole('dialog', { name: 'Login Inválido' })).toBeVisible();
  // The dialog alone tells of the wrong password; a message beside it would say it twice.
  await expect(page.locator('orv-message')).toHaveCount(0);
  await page.getByRole('button', { name: 'Tentar novamente' }).click();

  await page.getByLabel('Senha*').fill(ANA.senha);
  await page.getByRole('button', { name: 'Entrar' }).click();
  await expect(page).toHaveURL(/\/minhas-listas$/);

  await page.goto('/menu');
  await page.getByRole('button', { name: 'Sair' }).click();
  await page.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
  await expect(page).toHaveURL(/\/home/);
  // The page can be home before the call has reached the log, hence the poll.
  await expect
    .poll(async () => (await store.log()).some(({ path }) => path.endsWith('/clientes/logout')))
    .toBe(true);
  await page.goto('/minhas-listas');
  await expect(page).toHaveURL(/\/login/);
});

test('covers the screen while the phone is offline', async ({ page, context }) => {
  await page.goto('/');
  await expect(page).toHaveURL(/\/home$/);
  await context.setOffline(true);
  await expect(page.getByRole('heading', { name: 'Algo deu errado' })).toBeVisible();
  // The cover has to go by itself, without a reload or a click.
  await context.setOffline(false);
  await expect(page.getByRole('heading', { name: 'Algo deu errado' })).toBeHidden();
});

test('opens and leaves the cart by the button in the middle', async ({ page }) => {
  await page.goto('/');
  const bar = page.getByRole('navigation', { name: 'Principal' });
  await bar.getByText('Departamentos').click();
  await expect(page).toHaveURL(/\/departamentos/);
  await bar.getByRole('button', { name: 'Carrinho' }).click();
  await expect(page).toHaveURL(/\/carrinho$/);
  // On the cart itself the same button leads back to the page before.
  await bar.getByRole('button', { name: 'Carrinho' }).click();
  await expect(page).toHaveURL(/\/departamentos/);
  await expect(bar.getByRole('button', { name: 'Departamentos' })).toHaveAttribute(
    'aria-current',
    'page',
  );
});

test('tabs of the storefront log in and out together', async ({ context, store }) => {
  const [first, second] = [await context.newPage(), await context.newPage()];
  await first.goto(`${store.web}/login`);
  await second.goto(`${store.web}/home`);
  await first.getByLabel('Email, CPF ou CNPJ').fill(ANA.usuario);
  await first.getByLabel('Senha*').fill(ANA.senha);
  await first.getByRole('button', { name: 'Entrar' }).click();
  // Either address of the start page will do.
  await expect(first).toHaveURL(/\/(home)?$/);

  await second.goto(`${store.web}/menu`);
  await second.getByRole('button', { name: 'Sair' }).click();
  await second.getByRole('button', { name: 'Sim, deslogar minha conta' }).click();
  await expect(second).toHaveURL(/\/home/);
  // The other tab may start anew meanwhile.
  await expect(async () => {
    // While the tab starts anew its page can't be evaluated and the call throws; toPass tries
    // again. A missing key and an empty value both count as logged out.
    expect(await first.evaluate(() => localStorage['cliente-token'] ?? '')).toBe('');
  }).toPass();
});

test('goes on as a visitor’s shop when the stored login has expired', async ({ page }) => {
  // Set before the scripts of the page run, so the very first start already finds the login.
  await page.addInitScript(() => localStorage.setItem('cliente-token', 'expired'));
  await page.goto('/');
  await expect(page.locator('orv-card-produto').first()).toBeVisible();
  await expect(page.locator('orv-message')).toHaveCount(0);
});

test('shows nothing but its text while the branch is under maintenance', async ({
  page,
  store,
}) => {
  await store.reset({ filial: { em_manutencao: true, mensagem_manutencao: 'Já voltamos.' } });
  // The start page, a product and a page that needs a login: the maintenance text comes before
  // what each would do otherwise.
  for (const path of ['/', '/produto/1101', '/minhas-listas']) {
    await page.goto(path);
    await expect(page).toHaveURL(/\/manutencao$/);
    await expect(page.getByRole('heading', { name: 'Já voltamos.' })).toBeVisible();
  }
});

test('takes the keyboard along to a new page, and back to where it was', async ({ page }) => {
  await page.goto('/');
  const link = page.locator('orv-card-produto').first().getByRole('link').first();
  await link.focus();
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/\/produto\//);
  // Focus on the heading lets the keyboard go on from the top of the new page. Going back has to
  // return it to the very link that was followed.
  await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
  await page.goBack();
  await expect(link).toBeFocused();
});

test('follows links and the back button of a phone', async ({ page }) => {
  const phone = await insidePhone(page);
  await page.goto('/');
  // Hiding the splash screen is the sign that the shop has started and can take a link.
  await expect.poll(() => phone.calls()).toContain('SplashScreen.hide');
  await phone.send('App.appUrlOpen', { url: 'https://loja.localhost/ofertas?x=1' });
  await expect(page).toHaveURL(/\/ofertas\?x=1$/);
  // With the phone's own scheme the page stands where a web address has its host, so carrinho has
  // to be read from there.
  await phone.send('App.appUrlOpen', { url: 'br.com.quitandix.loja://carrinho' });
  await expect(page).toHaveURL(/\/carrinho$/);

  // The steps undo the two links, from cart to offers to home. A further press at home leaves the
  // app, and the check before it makes sure that this didn't happen earlier.
  await phone.send('App.backButton');
  await expect(page).toHaveURL(/\/ofertas/);
  await phone.send('App.backButton');
  await expect(page).toHaveURL(/\/home$/);
  expect(await phone.calls()).not.toContain('App.exitApp');
  await phone.send('App.backButton');
  await expect.poll(() => phone.calls()).toContain('App.exitApp');
});

test('goes on with the new program where a release has taken a page away', async ({ page }) => {
  await page.goto('/');
  await expect(page.locator('orv-card-produto').first()).toBeVisible();
  await untilComplete(page);
  // Parts of the program not loaded so far are now missing, as after a release. The start must be
  // complete before, or its own parts would fail instead of those of the next page.
  await page.route(/\/chunk-[^/]+\.js$/, (route) => route.fulfill({ status: 404 }));
  const link = page.getByRole('button', { name: 'Departamentos' });
  const failure = page.getByText('Não foi possível abrir a página.');
  await link.click();
  await expect(failure).toBeVisible();

  // The host now sends a page that names another main script, and the same click has to end in
  // that page instead of the failure message.
  const body = '<script src="main-NOVO.js"></script>O novo programa';
  await page.route(/\/departamentos/, (route) => route.fulfill({ contentType: 'text/html', body }));
  await link.click();
  await expect(page.getByText('O novo programa')).toBeVisible();

  // A host that still sends the program before is not asked for it again and again.
  await page.unroute(/\/departamentos/);
  // The chunks are still missing here, but the host sends the known program again. The message has
  // to appear and stay reachable, which a loop of reloads would prevent.
  await page.goto('/departamentos');
  await expect(failure).toBeVisible();
});
