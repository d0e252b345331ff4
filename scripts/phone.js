/**
 * The built shop (`npm run build`) as a customer meets it: on a phone with a slow processor and a fast
 * mobile connection, with nothing in the cache.
 */
import { chromium, devices } from '@playwright/test';
import { readdir, readFile } from 'node:fs/promises';
import { createServer as createHttpServer } from 'node:http';
import { extname } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { createServer } from '../store-server/server.ts';
import { settings } from '../store-server/settings.ts';
import { findChromium } from './chromium.js';
import { freePort } from './local-store.js';

const PHONE = { ...devices['Pixel 7'], viewport: { width: 390, height: 844 }, locale: 'pt-BR' };
export const WIDE = { viewport: { width: 1280, height: 800 }, locale: 'pt-BR' };
const CONNECTION = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 750_000 / 8,
};
const NO_LIMITS = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: -1 };
const SLOWER = 4;
const CONTENT_IS_THERE = 'content is there';
const HASHED = /-[\w-]{8}\.(js|css|woff2)$/;
const TYPES = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
};

const storePort = await freePort();
const shopPort = await freePort();
export const STORE = `http://localhost:${storePort}`;
export const SHOP = `http://localhost:${shopPort}`;
/** The same program as a web storefront. */
export const SITE = `http://loja.localhost:${shopPort}`;

/**
 * Opens the shop, and closes it after `use`, which gets pages on a phone by `onPhone`. Another device
 * is as slow as a phone.
 */
export async function withPhone(use) {
  const closeShop = await openShop();
  const browser = await chromium.launch({
    executablePath: await findChromium(),
    // Watched browsers note where each error arises, and would read the whole program again for the
    // first one. No customer waits for that.
    args: ['--js-flags=--no-enable-lazy-source-positions'],
  });
  await use(async (measure, device = PHONE) => {
    const context = await browser.newContext(device);
    const page = await context.newPage();
    const devtools = await context.newCDPSession(page);
    await beSlow(devtools);
    const result = await measure(page, devtools);
    await context.close();
    return result;
  });
  await browser.close();
  await closeShop();
}

/** As a phone is, or for a while as fast as this machine, where only the way to a measure is long. */
export async function beSlow(devtools, isSlow = true) {
  await devtools.send('Network.emulateNetworkConditions', isSlow ? CONNECTION : NO_LIMITS);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: isSlow ? SLOWER : 1 });
}

/** Up to its first products. */
export const openHome = (page, devtools) => openPage(page, '/', 'orv-card-produto', devtools);

/**
 * Opens an address and tells the first moments of its page, in seconds, and what the way to its
 * `content` has cost: the `work` since the program's arrival in seconds, code and styles in kB. With
 * `devtools` what is fetched ahead, once all that counts is on screen, comes as fast as it can.
 */
export async function openPage(page, address, content, devtools) {
  await page.addInitScript(watchPaints, [content, CONTENT_IS_THERE]);
  // To ask the page itself would have it read 300 kB of questions meanwhile.
  const isThere = page.waitForEvent('console', (message) => message.text() === CONTENT_IS_THERE);
  await page.goto(new URL(address, SHOP).href);
  await isThere;
  if (devtools) {
    // The largest paint may be yet to come.
    await page.waitForTimeout(500);
    await beSlow(devtools, false);
  }
  await page.waitForLoadState('networkidle');
  return page.evaluate(() => {
    const { firstPaint, largestPaint, frame, content, shift } = window.paints;
    const files = performance.getEntriesByType('resource');
    const program = files.find(({ name }) => /\/main-[^/]+\.js$/.test(name));
    const codeAndStyles = files
      .filter(({ name, startTime }) => /\.(js|css)$/.test(name) && startTime < frame)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    return {
      codeAndStyles: codeAndStyles / 1000,
      firstPaint: firstPaint / 1000,
      largestPaint: largestPaint / 1000,
      content: content / 1000,
      work: (content - program.responseEnd) / 1000,
      shift,
      requests: files.length,
    };
  });
}

/** Runs in the page, before its own code. */
function watchPaints([content, contentIsThere]) {
  const paints = { firstPaint: 0, largestPaint: 0, frame: 0, content: 0, shift: 0 };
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
    if (!document.querySelector(content)) return;
    observer.disconnect();
    // Once the frame that shows it is drawn.
    requestAnimationFrame(() => {
      paints.frame = performance.now();
      setTimeout(() => {
        paints.content = performance.now();
        console.log(contentIsThere);
      });
    });
  }).observe(document, { childList: true, subtree: true, attributeFilter: ['class'] });
}

/** The local store, and beside it the host of the built program; both send their texts compressed. */
async function openShop() {
  const store = await createServer({ port: storePort });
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
  await store.listen({ port: storePort });

  // A real host has done so before the first customer comes.
  const code = (await readdir('dist')).filter((file) => /\.(js|css)$/.test(file));
  await Promise.all(code.map(async (file) => compress(await readFile(`dist/${file}`))));
  const site = createHttpServer(async ({ url, headers }, response) => {
    const { pathname } = new URL(url, SHOP);
    // The program has its own routes.
    const path = extname(pathname) ? pathname : '/index.html';
    const content =
      path === '/config.json'
        ? JSON.stringify(settings(headers.host, storePort))
        : await readFile(`dist${path}`).catch(() => undefined);
    if (!content) return response.writeHead(404).end();
    response.writeHead(200, {
      'Content-Type': TYPES[extname(path)] ?? 'application/octet-stream',
      'Content-Encoding': 'br',
      'Cache-Control': HASHED.test(path) ? 'max-age=31536000, immutable' : 'no-cache',
    });
    response.end(await compress(content));
  }).listen(shopPort);
  return () => Promise.all([store.close(), site.close()]);
}
