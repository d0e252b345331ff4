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
const MEASURES = { 'Home, opened for the first time': openHome };
/** Numbers without a limit are only told. */
const LIMITS = {
  'code and styles before the first products (kB)': 200,
  'largest paint (s)': 2.5,
  'layout shift': 0.05,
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
  const numbers = await measure(page);
  await context.close();
  return numbers;
}

/** The local store, and beside it the host of the built program; both send their texts compressed. */
async function openShop() {
  const store = await createServer({ port: STORE_PORT });
  const compressed = new Map();
  const compress = async (url, content) => {
    if (!compressed.has(url)) compressed.set(url, await promisify(brotliCompress)(content));
    return compressed.get(url);
  };
  store.addHook('onSend', async (request, reply, payload) => {
    if (!payload?.length) return payload;
    reply.header('Content-Encoding', 'br').removeHeader('Content-Length');
    return compress(request.url, payload);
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
    response.end(await compress(path, content));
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
