/**
 * Measures the built shop (`npm run build`) as a customer feels it. Each number stands beside its limit;
 * the program ends with an error when one is missed. `npm run bench -- payment` measures only what has
 * the word in its title.
 */
import { beSlow, openHome, openPage, SHOP, SITE, STORE, WIDE, withPhone } from './phone.js';

const FILIAL = `${STORE}/api-admin/v1/org/194/filial/5`;
const LOJA = `${FILIAL}/centro_distribuicao/12/loja`;
const SESSION = 'bench';
/** Of what is opened from outside; the other measures repeat themselves on one page. */
const OPENINGS = 3;
const PAGES = 50;
/** Milliseconds without a call, after which none follows. */
const QUIET = 700;
/** Milliseconds until each answer on the way to the payment. */
const ANSWER = 1000;

/** What is measured, each on a page of its own: gives its numbers by name. */
const MEASURES = {
  'Home, opened for the first time': readHome,
  'Home, opened for the second time': readSecondHome,
  'A product page, opened by its link for the first time': readProduct,
  'The storefront in a wide window, opened for the first time': readSite,
  'A press on "+", with 300 products on the page and 100 in the cart': pressPlus,
  'A press on "+" on the list of 60': pressPlusOnList,
  [`A press on "+", with ${PAGES} product pages beneath`]: pressPlusAbovePages,
  'A search, narrowed and read on': search,
  'Scrolling 500 products': scrollProducts,
  'Scrolling a table of 200 orders': scrollOrders,
  'From the home to the payment, with each answer after a second': buy,
};
const OPENED_OFTEN = [readHome, readSecondHome, readProduct, readSite];
const IN_WIDE_WINDOW = [readSite, scrollOrders];
/** Numbers without a limit are only told. */
const LIMITS = {
  'first products (s)': 2.4,
  'first products again (s)': 2,
  "from the program's arrival to the first products (s)": 0.75,
  'largest paint (s)': 2.5,
  'code and styles before the photo (kB)': 240,
  'largest paint of the product (s)': 2.8,
  'first products of the storefront (s)': 2.7,
  'layout shift': 0.05,
  'until the number is on screen (ms)': 50,
  'tiles redrawn': 1,
  'calls of the store': 3,
  'calls for the list': 2,
  'lists for a new term': 1,
  'lists for a pill': 1,
  'lists for a further page': 1,
  'lists for a filter': 1,
  'longest task (ms)': 50,
  // A price that comes into its place is a little wider.
  'layout shift on the way': 0.001,
};
/**
 * The way from a product to the payment: what is pressed, what the customer needs to go on, and how many
 * answers may come one after another until then.
 */
const WAY = [
  ['+', '.plus >> nth=0', 'orv-spin .minus', 0],
  ['the cart', '[data-cy=tab-shopping_cart]', 'text=Finalizar Compra', 0],
  ['Finalizar Compra', 'text=Finalizar Compra', 'text=Fazer login', 0],
  ['Fazer login', 'text=Fazer login', 'input[type=password]', 0],
  ['Entrar', '[data-cy=entrar]', 'text=Escolher e Agendar Entrega', 5],
  ['Escolher e Agendar Entrega', 'text=Escolher e Agendar Entrega', 'text=Entrega Agendada', 1],
  ['Entrega Agendada', 'text=Entrega Agendada', 'text=10:00 às 12:00', 0],
  ['Confirmar', 'text=Confirmar', 'text=Responder Perguntas', 0],
  ['Responder Perguntas', 'text=Responder Perguntas', 'text=Trocar por um similar', 0],
  ['Salvar Respostas', 'text=Salvar Respostas', 'text=Realizar Pagamento', 0],
  ['Realizar Pagamento', 'text=Realizar Pagamento', 'orv-pagamento >> text=Finalizar Compra', 4],
];
const ANSWERS = 'answers one after another until the next page can be used';
const FIRST_SIGN = 'until anything shows (ms)';
for (const [press, , , answers] of WAY) {
  LIMITS[`"${press}": ${FIRST_SIGN}`] = 400;
  LIMITS[`"${press}": ${ANSWERS}`] = answers;
}

const word = process.argv[2] ?? '';
await withPhone(async (onPhone) => {
  for (const [title, measure] of Object.entries(MEASURES)) {
    if (!title.includes(word)) continue;
    const runs = [];
    for (let i = 0; i < (OPENED_OFTEN.includes(measure) ? OPENINGS : 1); i++) {
      runs.push(await onPhone(measure, IN_WIDE_WINDOW.includes(measure) ? WIDE : undefined));
    }
    console.log(`\n${title}`);
    for (const name of Object.keys(runs[0])) tell(name, median(runs.map((run) => run[name])));
  }
});

async function readHome(page, devtools) {
  const home = await openHome(page, devtools);
  return {
    'code and styles before the first products (kB)': home.codeAndStyles,
    'first paint (s)': home.firstPaint,
    'largest paint (s)': home.largestPaint,
    'first products (s)': home.content,
    "from the program's arrival to the first products (s)": home.work,
    'layout shift': home.shift,
    requests: home.requests,
  };
}

/** The program comes from the browser's cache, the answers of the services don't. */
async function readSecondHome(page, devtools) {
  await beSlow(devtools, false);
  await openHome(page);
  const next = await page.context().newPage();
  await page.close();
  const nextDevtools = await next.context().newCDPSession(next);
  await beSlow(nextDevtools);
  const home = await openHome(next, nextDevtools);
  return {
    'first products again (s)': home.content,
    'largest paint again (s)': home.largestPaint,
    requests: home.requests,
  };
}

async function readProduct(page, devtools) {
  const photo = 'orv-carousel-multimedia orv-image:not(.waiting)';
  const product = await openPage(page, '/produto/2101/picanha-bovina', photo, devtools);
  return {
    'code and styles before the photo (kB)': product.codeAndStyles,
    'largest paint of the product (s)': product.largestPaint,
    'layout shift': product.shift,
    requests: product.requests,
  };
}

async function readSite(page, devtools) {
  const site = await openPage(page, SITE, 'orv-card-produto', devtools);
  return {
    'first products of the storefront (s)': site.content,
    'largest paint of the storefront (s)': site.largestPaint,
    'layout shift': site.shift,
    requests: site.requests,
  };
}

async function pressPlus(page, devtools) {
  await beSlow(devtools, false);
  const products = await getProducts();
  await put(products.filter(({ disponivel }) => disponivel).slice(-100));
  await page.addInitScript(watchPresses);
  await openList(page, products);
  await beSlow(devtools);
  const { calls, ...numbers } = await pressEach(
    page,
    products
      .slice(0, 5)
      .map(({ descricao }) => page.getByRole('button', { name: `Adicionar ${descricao}` }).first()),
  );
  return { ...numbers, 'calls of the store': calls };
}

/** All of its pages are on screen. */
async function pressPlusOnList(page, devtools) {
  await beSlow(devtools, false);
  await logIn(page, 'elisa@loja.localhost');
  await page.addInitScript(watchPresses);
  await page.goto(`${SHOP}/minhas-listas/detalhes/6005/itens`);
  const tiles = page.locator('orv-card-produto');
  await tiles.first().waitFor();
  for (let known = 0; known < 60; await page.waitForTimeout(100)) {
    known = await tiles.count();
    await tiles.last().scrollIntoViewIfNeeded();
  }
  await callsEnd();
  await beSlow(devtools);
  const { calls, ...numbers } = await pressEach(
    page,
    (await page.locator('.plus').all()).slice(-5),
  );
  return { ...numbers, 'calls for the list': calls };
}

async function pressEach(page, buttons) {
  const presses = [];
  for (const button of buttons) {
    await fetch(`${STORE}/_test/log`, { method: 'DELETE' });
    await page.evaluate(() => window.readPress());
    // A finger rests a moment.
    await button.click({ delay: 90 });
    const calls = await callsEnd();
    presses.push({ ...(await page.evaluate(() => window.readPress())), calls: calls.length });
  }
  return {
    'until the number is on screen (ms)': median(presses.map(({ time }) => time)),
    'tiles redrawn': Math.max(...presses.map(({ tiles }) => tiles)),
    calls: Math.max(...presses.map(({ calls }) => calls)),
  };
}

/** Gives all calls of the store, once no more come. */
async function callsEnd(quiet = QUIET) {
  let calls = [];
  for (let since = Date.now(); Date.now() - since < quiet;) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    const known = calls.length;
    calls = await (await fetch(`${STORE}/_test/log`)).json();
    if (calls.length > known) since = Date.now();
  }
  return calls;
}

/** Each page is opened from the one before. */
async function pressPlusAbovePages(page, devtools) {
  const readMemory = async () => {
    await devtools.send('HeapProfiler.collectGarbage');
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1_000_000;
  };
  await beSlow(devtools, false);
  await page.addInitScript(watchPresses);
  await page.goto(`${SHOP}/produto/2101`);
  const products = page.locator('orv-produto');
  const links = 'a[href^="/produto/"]';
  await products.locator(links).first().waitFor();
  const memory = await readMemory();

  const seen = ['/produto/2101/picanha-bovina'];
  for (let i = 0; i < PAGES; i++) {
    const known = seen.map((link) => `[href="${link}"]`).join();
    const next = products.nth(i).locator(`${links}:not(${known})`).first();
    // In one step: more links may come at any time.
    const press = (link) => (link.click(), link.getAttribute('href'));
    seen.push(await next.evaluate(press));
    await products.nth(i + 1).waitFor();
  }
  await callsEnd();
  const memoryOfPages = (await readMemory()) - memory;
  await beSlow(devtools);

  const plus = products.last().locator('orv-compra-produto .plus');
  const until = 'until the number is on screen (ms)';
  return {
    [until]: (await pressEach(page, Array(5).fill(plus)))[until],
    'memory of the pages beneath (MB)': memoryOfPages,
  };
}

/** How many lists of products each step asks for. */
async function search(page) {
  const button = (name) => page.getByRole('button', { name, exact: true });
  const steps = {
    'a new term': () => page.getByRole('textbox').pressSequentially('caf', { delay: 100 }),
    'a pill': () => button('Menor Preço').click(),
    'a further page': async () => {
      await page.locator('orv-card-produto').last().scrollIntoViewIfNeeded();
      await page.mouse.move(200, 400);
      await page.mouse.wheel(0, 5000);
    },
    'a filter': async () => {
      await button('Filtros').click();
      await page.getByText('Integral (4)').click();
      await button('Aplicar').click();
    },
  };
  await page.goto(`${SHOP}/busca`);
  const lists = {};
  for (const [step, take] of Object.entries(steps)) {
    await fetch(`${STORE}/_test/log`, { method: 'DELETE' });
    await take();
    const calls = await callsEnd();
    lists[`lists for ${step}`] = calls.filter(({ path }) => /termo\/[^/]+\?/.test(path)).length;
  }
  return lists;
}

async function scrollProducts(page, devtools) {
  await beSlow(devtools, false);
  const products = await getProducts();
  const more = products.map((product) => ({ ...product, id: -product.id }));
  // Photographs, as real stores have them; drawings are drawn while one scrolls.
  const path = 'public/assets/images/default_image_lg.png';
  await page.route('**/arquivos/produtos/**', (route) => route.fulfill({ path }));
  await openList(page, [...products, ...more].slice(0, 500));
  await beSlow(devtools);
  // Each time further down.
  return scroll(page, devtools, -10_000);
}

/** They come page by page on the way down. What counts is the way up again, past all of them. */
async function scrollOrders(page, devtools) {
  await beSlow(devtools, false);
  await logIn(page, 'fabio@loja.localhost');
  const settings = await (await fetch(`${STORE}/config.json`)).json();
  await page.route('**/config.json', (route) =>
    route.fulfill({ json: { ...settings, isApp: false } }),
  );
  await page.goto(`${SHOP}/minha-conta/historico-de-compras`);
  const rows = page.locator('orv-data-table tbody tr');
  const goToEnd = () =>
    page.locator('.table-container').evaluate((box) => box.scrollTo(0, box.scrollHeight));
  while ((await rows.count()) < 200) {
    await goToEnd();
    await page.waitForTimeout(200);
  }
  await callsEnd();
  await beSlow(devtools);
  return scroll(page, devtools, 10_000, goToEnd);
}

async function scroll(page, devtools, yDistance, begin = () => undefined) {
  await page.evaluate(() => {
    const note = (list) => window.tasks?.push(...list.getEntries().map(({ duration }) => duration));
    new PerformanceObserver(note).observe({ type: 'longtask' });
  });
  const { width } = page.viewportSize();
  const gesture = { x: width / 2, y: 500, speed: 2500, gestureSourceType: 'mouse' };
  const longest = [];
  for (let i = 0; i < 3; i++) {
    await begin();
    await page.waitForTimeout(500);
    await page.evaluate(() => (window.tasks = [0]));
    await devtools.send('Input.synthesizeScrollGesture', { ...gesture, yDistance });
    longest.push(await page.evaluate(() => Math.max(...window.tasks)));
  }
  return { 'longest task (ms)': median(longest) };
}

async function buy(page, devtools) {
  for (const path of ['/api-admin/', '/ws/', '/apps/']) {
    await post(`${STORE}/_test/answer`, { path, delay: ANSWER, times: 1_000_000 });
  }
  await page.addInitScript(watchFirstSigns);
  const countAnswers = await answersInTurn(devtools);
  await beSlow(devtools, false);
  await openHome(page);
  await callsEnd(ANSWER + 500);
  await beSlow(devtools);
  const numbers = {};
  for (const [press, button, next] of WAY) {
    if (press === 'Entrar') {
      await page.locator('input:not([type=password])').last().fill('ana@loja.localhost');
      await page.locator('input[type=password]').fill('123456');
    }
    if (press === 'Confirmar') await page.locator('text=10:00 às 12:00').first().click();
    if (press === 'Salvar Respostas') await page.locator('text=Trocar por um similar').click();
    countAnswers();
    await page.locator(button).last().click();
    await page.locator(next).last().waitFor();
    numbers[`"${press}": ${FIRST_SIGN}`] = await page.evaluate(() => window.firstSign);
    // Waits until it can be pressed.
    await page.locator(next).last().click({ trial: true });
    numbers[`"${press}": ${ANSWERS}`] = countAnswers();
    // The customer reads until all is there.
    await callsEnd(ANSWER + 500);
  }
  numbers['layout shift on the way'] = await page.evaluate(() => window.paints.shift);
  await post(`${STORE}/_test/reset`, {});
  return numbers;
}

/**
 * Gives a function that tells how many answers of the services have come in turn since it was called
 * last. By their order, not by the clock: what is asked for after an answer has come may have waited
 * for it.
 */
async function answersInTurn(devtools) {
  await devtools.send('Network.enable');
  let turns = new Map();
  let latest = 0;
  devtools.on('Network.requestWillBeSent', ({ requestId, type, request }) => {
    const isCall = ['Fetch', 'XHR'].includes(type) && request.url.startsWith(STORE);
    if (isCall) turns.set(requestId, latest + 1);
  });
  devtools.on('Network.loadingFinished', ({ requestId }) => {
    latest = Math.max(latest, turns.get(requestId) ?? 0);
  });
  return () => {
    const answers = latest;
    turns = new Map();
    latest = 0;
    return answers;
  };
}

async function logIn(page, usuario) {
  const answer = await post(`${FILIAL}/loja/logar`, { usuario, password: '123456' });
  const { data } = await answer.json();
  await page.addInitScript((token) => (localStorage['cliente-token'] = token), data);
}

async function getProducts() {
  const departments = await (
    await fetch(`${LOJA}/classificacoes_mercadologicas/departamentos/arvore`)
  ).json();
  const lists = await Promise.all(
    departments.data.map(({ classificacao_mercadologica_id: id }) =>
      fetch(`${LOJA}/classificacoes_mercadologicas/departamentos/${id}/produtos`),
    ),
  );
  return (await Promise.all(lists.map((list) => list.json()))).flatMap(({ data }) => data);
}

/** One of each into the cart. */
function put(products) {
  return post(
    `${LOJA}/carrinhos/atualizar_varios/omnichannel`,
    products.map(({ produto_id: mercadoria_id }) => ({
      mercadoria_id,
      quantidade: 1,
      observacao: '',
      tipo: 1,
    })),
  );
}

/** The page of best sellers with these products. */
async function openList(page, data) {
  await post(`${STORE}/_test/answer`, {
    path: 'mais_vendidos',
    status: 200,
    body: { success: true, data },
  });
  await page.addInitScript((session) => (localStorage['sessao-id'] = session), SESSION);
  await page.goto(`${SHOP}/mais-vendidos`);
  const tiles = page.locator('orv-card-produto');
  while ((await tiles.count()) < data.length) await page.waitForTimeout(500);
  await page.waitForLoadState('networkidle');
}

function post(url, body) {
  const headers = { 'Content-Type': 'application/json', 'sessao-id': SESSION };
  return fetch(url, { method: 'POST', headers, body: JSON.stringify(body) });
}

/** Runs in the page, before its own code. */
function watchPresses() {
  let time = 0;
  const tiles = new Set();
  new PerformanceObserver((list) => {
    for (const { name, duration } of list.getEntries()) if (name === 'click') time = duration;
  }).observe({ type: 'event', durationThreshold: 16 });
  new MutationObserver((changes) => {
    for (const { target } of changes) tiles.add(target.parentElement?.closest('orv-card-produto'));
  }).observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
  window.readPress = () => {
    tiles.delete(null);
    tiles.delete(undefined);
    const press = { time, tiles: tiles.size };
    tiles.clear();
    return press;
  };
}

/** Runs in the page, before its own code. The time from each press to the first frame that shows a change. */
function watchFirstSigns() {
  let pressed = 0;
  addEventListener(
    'click',
    ({ timeStamp }) => {
      pressed = timeStamp;
      window.firstSign = Infinity;
    },
    true,
  );
  /** A ripple tells that the button was touched, not that anything has come of it. */
  const isSign = ({ target, removedNodes: [gone] }) =>
    document.body?.contains(target) && gone?.className !== 'orv-ripple-container';
  new MutationObserver((changes) => {
    if (!pressed || !changes.some(isSign)) return;
    const since = pressed;
    pressed = 0;
    requestAnimationFrame(() => (window.firstSign = performance.now() - since));
  }).observe(document, { subtree: true, childList: true, attributes: true });
}

function median(numbers) {
  return numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)];
}

function tell(name, number) {
  const limit = LIMITS[name];
  const isMissed = number > limit;
  if (isMissed) process.exitCode = 1;
  const sign = limit === undefined ? ' ' : isMissed ? '✗' : '✓';
  const rounded = Number(number.toFixed(number < 10 ? 3 : 0));
  console.log(`${sign} ${name}: ${rounded}${limit === undefined ? '' : ` (at most ${limit})`}`);
}
