import { expect, type Page } from '@playwright/test';

/*
 * For tests of what holds on every page. They take the development build, `dist-dev`: it alone tells
 * its route table.
 */

/** What stands in addresses for the parameters of the route table. */
const EXAMPLES: Partial<Record<string, string>> = {
  ':acao': 'adicionar',
  ':chave': 'chave',
  ':compra': '5000',
  ':comprar': '1',
  ':departamento': 'hortifruti',
  ':iframeId': '1',
  ':insercao': 'resumo',
  ':lista_id': '7100',
  ':secao': 'frutas',
  ':slug': 'festa-da-lia',
  ':tag': 'feira-da-semana',
  ':tag_id': '1',
  ':tipo': 'credito',
  ':tipo-validacao': 'login',
  'colecoes/:id': '1',
  'detalhes/:id': '6001',
  'ofertas-detalhes/:id': '12',
  'produto/:id': '1101',
  'receita/:id': '7001',
  'solicitar-troca-ou-devolucao/:id': '4998',
  'vitrines/:id': '11',
};

/** A page for developers, which stands outside the shop. */
const NOT_IN_SHOP = 'controles';

/** The address of a route; a parameter without an example stays in it. */
const example = (route: string) =>
  route.replace(
    /([^/]+\/)?(:[\w-]+)/g,
    (_, before = '', name) => before + (EXAMPLES[before + name] ?? EXAMPLES[name] ?? name),
  );

interface Route {
  path: string;
  redirectTo?: unknown;
  data?: { compraEmProcesso?: boolean };
  children?: Route[];
  _loadedRoutes?: Route[];
}

interface Address {
  route: string;
  /** For customers who have begun a purchase. */
  inPurchase: boolean;
}

interface Router {
  config: Route[];
  navigateByUrl(url: string): Promise<boolean>;
}

/** The table of the program, with the routes that the pages opened so far have brought. */
const readRoutes = (page: Page) =>
  page.evaluate(() => {
    const { ng } = window as unknown as {
      ng: { getInjector(root: Element | null): object; ɵgetRouterInstance(from: object): Router };
    };
    const router = ng.ɵgetRouterInstance(ng.getInjector(document.querySelector('orv-root')));
    Object.assign(window, { router });
    const walk = (routes: Route[], parent = '', forPurchase = false): Address[] =>
      routes
        .filter(({ redirectTo }) => redirectTo === undefined)
        .flatMap(({ path, data, children, _loadedRoutes }) => {
          const route = [parent, path].filter(Boolean).join('/');
          const inPurchase = data?.compraEmProcesso ?? forPurchase;
          const below = children ?? _loadedRoutes;
          return below ? walk(below, route, inPurchase) : { route, inPurchase };
        });
    return walk(router.config);
  });

/**
 * Opens all pages of the table one after the other, within the shop that is open already, and gives
 * their addresses: those for customers who have begun a purchase, or all others.
 */
export async function* everyPage(page: Page, inPurchase: boolean) {
  const opened = new Set([NOT_IN_SHOP]);
  await page.locator('.ion-page').first().waitFor();
  for (;;) {
    const next = (await readRoutes(page)).find(
      (row) => row.inPurchase === inPurchase && !opened.has(row.route),
    );
    if (!next) return;
    opened.add(next.route);
    const address = example(next.route);
    expect(address, 'EXAMPLES names each parameter').not.toContain(':');
    await page.evaluate(
      (url) => (window as unknown as { router: Router }).router.navigateByUrl(url),
      `/${address}`,
    );
    yield address;
  }
}
