import type { Page, Request } from '@playwright/test';
import { comeBackAfter } from './away.ts';
import { ANA, loggedIn, PICANHA, StoredCart } from './cart.ts';
import { everyPage } from './route-walk.ts';
import { inView } from './search.ts';
import { expect, test, untilComplete } from './test.ts';

// Only the development build tells its route table.
test.use({ build: 'dist-dev' });

/** Goes on to the other pages. */
const softly = expect.configure({ soft: true });

/**
 * What a page entered again need not ask. What the start has read for the whole shop (the branch with
 * its parameters, its centres and its departments) is no page's question.
 */
const ONCE = [
  // The cart is read by a rule of its own, on all pages at once, and the service fee with it.
  /carrinhos|taxa_servico/,
  // Guards ask on the way to a page.
  /clientes\/(otp|cadastro_incompleto)$/,
  // The terms that are on screen are those that the customer agrees to.
  /termos_uso/,
  // The link of an e-mail is checked again when the new password is sent.
  /redefinir-senha/,
  // A form has looked its postcode up.
  /consultar\/cep/,
  // What is exchanged or returned is filled in step by step, and its order is over.
  /troca-devolucao\/|termos-de-(trocas|devolucao)|tipo_entrega_padrao/,
  // A purchase keeps the terms with which it was made.
  /descontos\/index|verificarOfertas|antifraudes|calcular_frete|tipo_entrega\/\d+$/,
  /perguntas\/(cd\/|compra-respostas\/900)/,
  // It is reported to the advertisers once.
  /compras\/view/,
  // The days of a statement are counted from now.
  /cashback\/extrato/,
];

/** As a press would: the page before stays alive beneath it. */
const openAbove = (page: Page, url: string) =>
  page.evaluate((url) => {
    const { router } = window as unknown as { router: { navigateByUrl(url: string): unknown } };
    return router.navigateByUrl(url);
  }, url);

/** The questions to the services. */
class Questions {
  private readonly page: Page;
  private asked = new Set<string>();
  private open = 0;
  private count = 0;

  constructor(page: Page) {
    this.page = page;
    const isQuestion = (request: Request) =>
      request.method() === 'GET' && /\/(api-admin|ws)\//.test(request.url());
    page.on('request', (request) => {
      if (!isQuestion(request)) return;
      this.open++;
      this.count++;
      this.asked.add(request.url());
    });
    for (const end of ['requestfinished', 'requestfailed'] as const) {
      page.on(end as 'requestfinished', (request) => {
        if (isQuestion(request)) this.open--;
      });
    }
  }

  /** Those since the last look, once the page has no more. */
  async take() {
    for (let count = -1; this.open || count !== this.count;) {
      count = this.count;
      await this.page.evaluate(
        () =>
          new Promise((done) =>
            requestAnimationFrame(() => requestAnimationFrame(() => requestIdleCallback(done))),
          ),
      );
    }
    const questions = [...this.asked].filter((url) => !ONCE.some((rule) => rule.test(url)));
    this.forget();
    return questions;
  }

  forget() {
    this.asked = new Set();
  }

  /** Which of these have yet to be asked again. */
  missing = (questions: readonly string[]) => questions.filter((url) => !this.asked.has(url));
}

for (const [device, width] of [
  ['phone', 390],
  ['web', 1280],
] as const) {
  for (const inPurchase of [false, true]) {
    test(`every page asks again when it is looked at again (${device}, ${inPurchase ? 'in a purchase' : 'before'})`, async ({
      page,
      store,
    }) => {
      test.slow();
      await page.setViewportSize({ width, height: 800 });
      const cart = await StoredCart.ofCustomer(store, ANA);
      await cart.add(PICANHA, 2);
      if (inPurchase) await cart.buy();
      await loggedIn(page, store);
      const questions = new Questions(page);
      // What the start reads once for all comes after the first screen.
      await page.goto(`${store[device]}/sobre`);
      await untilComplete(page);
      await questions.take();
      const done = new Set<string>();
      for await (const address of everyPage(page, inPurchase)) {
        const first = await questions.take();
        // Another page may have taken its place.
        if (!first.length || new URL(page.url()).pathname !== `/${address}`) continue;
        // Some have several addresses.
        const name = `${await inView(page).evaluate(({ tagName }) => tagName)} ${first.join()}`;
        if (done.has(name)) continue;
        done.add(name);

        const expectAgain = async (when: string) => {
          await softly
            .poll(() => questions.missing(first), {
              message: `${address} ${when}`,
              intervals: [20],
            })
            .toEqual([]);
          questions.forget();
        };
        await openAbove(page, '/sobre');
        await page.locator('orv-sobre').waitFor();
        await page.goBack();
        await expectAgain('after another page');
        await comeBackAfter(page, 3);
        await expectAgain('after three hours');
        await questions.take();
      }
    });
  }
}
