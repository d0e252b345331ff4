/**
 * Measures the built shop (`ng build`) as a customer feels it: a phone with a slow processor and a
 * fast mobile connection, nothing in the cache. Each number stands beside its limit.
 */
import { chromium, devices } from '@playwright/test';
import { readFile } from 'node:fs/promises';
import { createServer as createHttpServer } from 'node:http';
import { extname } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { createServer } from '../store-server/server.ts';

const PORT = Number(process.env.BENCH_PORT ?? 4392);
const STORE_PORT = PORT + 1;
const SHOP = `http://localhost:${PORT}`;
const STORE = `http://localhost:${STORE_PORT}`;
const LOJA = `${STORE}/api-admin/v1/org/194/filial/5/centro_distribuicao/12/loja`;
const SESSION = 'bench';
const PHONE = { ...devices['Pixel 7'], viewport: { width: 390, height: 844 }, locale: 'pt-BR' };
const CONNECTION = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 750_000 / 8,
};
const TYPES = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
};
const SLOWER = 4;
const RUNS = 3;

/** What is measured, each on a page of its own: gives its numbers by name. */
const MEASURES = {
  'Home, opened for the first time': openHome,
  'A press on "+", with 300 products on the page and 100 in the cart': pressPlus,
  'Scrolling 500 products': scrollProducts,
};
/** Numbers without a limit are only told. */
const LIMITS = {
  'code and styles before the first products (kB)': 200,
  'largest paint (s)': 2.5,
  'layout shift': 0.05,
  'until the number is on screen (ms)': 50,
  'tiles redrawn': 1,
  'calls of the store': 3,
  'longest task (ms)': 50,
};

const closeShop = await openShop();
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
});
for (const [title, measure] of Object.entries(MEASURES)) {
  const runs = [];
  for (let i = 0; i < RUNS; i++) runs.push(await onPhone(measure));
  console.log(`\n${title}`);
  for (const name of Object.keys(runs[0])) print(name, median(runs.map((run) => run[name])));
}
await browser.close();
await closeShop();

async function openHome(page) {
  await page.addInitScript(watchPaints);
  await page.goto(SHOP);
  await page.waitForFunction(() => window.paints.firstProducts);
  await page.waitForLoadState('networkidle');
  return page.evaluate(() => {
    const { firstPaint, firstProducts, largestPaint, shift } = window.paints;
    const files = performance.getEntriesByType('resource');
    const codeAndStyles = files
      .filter(({ name, responseEnd }) => /\.(js|css)$/.test(name) && responseEnd < firstProducts)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    return {
      'code and styles before the first products (kB)': codeAndStyles / 1000,
      'first paint (s)': firstPaint / 1000,
      'largest paint (s)': largestPaint / 1000,
      'first products (s)': firstProducts / 1000,
      'layout shift': shift,
      requests: files.length,
    };
  });
}

async function pressPlus(page) {
  const products = await getProducts();
  await put(products.filter(({ disponivel }) => disponivel).slice(-100));
  await page.addInitScript(watchPresses);
  await openList(page, products);
  const presses = [];
  for (const product of products.slice(0, 5)) {
    await fetch(`${STORE}/_test/log`, { method: 'DELETE' });
    await page.evaluate(() => window.readPress());
    // A finger rests a moment.
    await page
      .getByRole('button', { name: `Adicionar ${product.descricao}` })
      .first()
      .click({ delay: 90 });
    await page.waitForTimeout(2000);
    const { time, tiles } = await page.evaluate(() => window.readPress());
    const calls = await (await fetch(`${STORE}/_test/log`)).json();
    presses.push({ time, tiles, calls: calls.length });
  }
  return {
    'until the number is on screen (ms)': median(presses.map(({ time }) => time)),
    'tiles redrawn': Math.max(...presses.map(({ tiles }) => tiles)),
    'calls of the store': Math.max(...presses.map(({ calls }) => calls)),
  };
}

async function scrollProducts(page, devtools) {
  const products = await getProducts();
  const more = products.map((product) => ({ ...product, id: -product.id }));
  // Photographs, as real stores have them; drawings are drawn while one scrolls.
  const path = 'public/assets/images/default_image_lg.png';
  await page.route('**/arquivos/produtos/**', (route) => route.fulfill({ path }));
  await openList(page, [...products, ...more].slice(0, 500));
  await page.evaluate(() => {
    window.tasks = [0];
    const note = (list) => window.tasks.push(...list.getEntries().map(({ duration }) => duration));
    new PerformanceObserver(note).observe({ type: 'longtask' });
  });
  const gesture = { x: 200, y: 500, yDistance: -20_000, speed: 2000, gestureSourceType: 'mouse' };
  await devtools.send('Input.synthesizeScrollGesture', gesture);
  return { 'longest task (ms)': await page.evaluate(() => Math.max(...window.tasks)) };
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

/** Runs in the page, before its own code. */
function watchPaints() {
  const paints = { firstPaint: 0, largestPaint: 0, firstProducts: 0, shift: 0 };
  window.paints = paints;
  const watch = (type, read) =>
    new PerformanceObserver((list) => list.getEntries().forEach(read)).observe({
      type,
      buffered: true,
    });
  watch('paint', ({ name, startTime }) => {
    if (name === 'first-paint') paints.firstPaint = startTime;
  });
  watch('largest-contentful-paint', ({ startTime }) => (paints.largestPaint = startTime));
  watch('layout-shift', ({ value, hadRecentInput }) => {
    if (!hadRecentInput) paints.shift += value;
  });
  new MutationObserver((_, observer) => {
    if (!document.querySelector('orv-card-produto')) return;
    observer.disconnect();
    requestAnimationFrame(() => (paints.firstProducts = performance.now()));
  }).observe(document, { childList: true, subtree: true });
}

async function onPhone(measure) {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.emulateNetworkConditions', CONNECTION);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const numbers = await measure(page, devtools);
  await context.close();
  return numbers;
}

/** The local store, and beside it the host of the built program; both send their texts compressed. */
async function openShop() {
  const store = await createServer({ port: STORE_PORT });
  const compressed = new Map();
  const compress = async (content) => {
    const key = content.toString();
    if (!compressed.has(key)) compressed.set(key, await promisify(brotliCompress)(content));
    return compressed.get(key);
  };
  store.addHook('onSend', async (_, reply, payload) => {
    if (!payload?.length) return payload;
    reply.header('Content-Encoding', 'br').removeHeader('Content-Length');
    return compress(payload);
  });
  await store.listen({ port: STORE_PORT });

  const site = createHttpServer(async ({ url }, response) => {
    const { pathname } = new URL(url, SHOP);
    // The program has its own routes.
    const path = extname(pathname) ? pathname : '/index.html';
    const content =
      path === '/config.json'
        ? await (await fetch(`http://localhost:${STORE_PORT}${path}`)).text()
        : await readFile(`dist${path}`).catch(() => undefined);
    if (!content) return response.writeHead(404).end();
    response.writeHead(200, {
      'Content-Type': TYPES[extname(path)] ?? 'application/octet-stream',
      'Content-Encoding': 'br',
    });
    response.end(await compress(content));
  }).listen(PORT);
  return () => Promise.all([store.close(), site.close()]);
}

function median(numbers) {
  return numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)];
}

function print(name, number) {
  const limit = LIMITS[name];
  const sign = limit === undefined ? ' ' : number <= limit ? '✓' : '✗';
  const rounded = Number(number.toFixed(number < 10 ? 2 : 0));
  console.log(`${sign} ${name}: ${rounded}${limit === undefined ? '' : ` (at most ${limit})`}`);
}
