/*
 * Checks for several commands that one wish reaches the store once, whatever happens on the way. A
 * table tells how to get to the last press of each command and what the page says afterwards, and
 * one loop makes a test of each entry. The test has three rounds, each from a fresh store: the
 * answer is lost after the store has acted, the request is broken before it gets there, and the
 * button is pressed twice at once.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, loggedIn, test } from './cart.ts';
import { breakNext } from './test.ts';

interface Command {
  name: string;
  /**
   * Part of the request's path. It picks the request to disturb and also finds it in the store's
   * log, so it must fit no other call made on the way.
   */
  path: string;
  /** Up to the last press, which it gives. */
  begin: (page: Page) => Promise<Locator>;
  done: string;
  /** Nobody can look up what has become of it. */
  perhaps?: string;
}

const COMMANDS: Command[] = [
  {
    name: 'a list',
    path: '/listas/add',
    async begin(page) {
      await page.goto('/minhas-listas');
      await page.getByRole('button', { name: 'Nova Lista' }).click();
      await page.getByLabel('Nome da lista').fill('Festa');
      return page.getByRole('button', { name: 'Confirmar' });
    },
    done: 'Lista criada com sucesso!',
  },
  {
    name: 'the end of an order',
    path: '/compras/delete/',
    async begin(page) {
      await page.goto('/minha-conta/detalhes-compra/5000');
      await page.getByRole('button', { name: 'Opções' }).click();
      await page.getByRole('button', { name: 'Cancelar compra' }).click();
      await page.getByLabel('Informe suas observações*').fill('Comprei sem querer');
      return page.getByRole('button', { name: 'Confirmar' });
    },
    done: 'Compra cancelada com sucesso!',
  },
  {
    name: 'an address',
    path: '/enderecos/adicionar',
    async begin(page) {
      await page.goto('/minha-conta');
      await page.getByRole('button', { name: 'Adicionar novo endereço' }).click();
      await page.getByLabel('CEP*').fill('02900000');
      // The city is filled in from the postal code, so this waits for the lookup before the form
      // is completed.
      await expect(page.getByLabel('CIDADE*')).toHaveValue('São Paulo');
      await page.getByLabel('RUA*').fill('Rua da Feira');
      await page.getByLabel('NÚMERO*').fill('12');
      await page.getByLabel('BAIRRO*').fill('Centro');
      await page.getByLabel('APELIDO PARA O ENDEREÇO*').fill('Sítio');
      return page.getByRole('button', { name: 'Salvar' });
    },
    done: 'Endereço cadastrado com sucesso',
  },
  {
    name: 'the end of an account',
    path: '/clientes/solicitacoes/',
    async begin(page) {
      await page.goto('/minha-conta/excluir-conta');
      await page.getByLabel('OBSERVAÇÃO').fill('Mudei de cidade');
      return page.getByRole('button', { name: 'Enviar Solicitação' });
    },
    done: 'Solicitação enviada!',
    perhaps: 'a sua solicitação pode ter chegado',
  },
  {
    name: 'a message',
    path: '/painel-mensagens/add',
    async begin(page) {
      await page.goto('/fale-conosco');
      await page.getByRole('tab', { name: 'Mensagem' }).click();
      await page.getByRole('combobox', { name: 'Assunto*' }).click();
      await page.getByRole('option', { name: 'Entregas' }).click();
      await page.getByLabel('Observações*').fill('Chegou tarde.');
      return page.getByRole('button', { name: 'Enviar' });
    },
    done: 'Sua mensagem foi enviada com sucesso!',
    perhaps: 'a sua mensagem pode ter chegado',
  },
];

for (const { name, path, begin, done, perhaps } of COMMANDS) {
  test(`${name}: sent once, whatever is lost and however fast it is pressed`, async ({
    page,
    store,
  }) => {
    const isSent = (url: URL) => url.pathname.includes(path);
    // The message comes first, because the log is complete only when the page has its outcome.
    const expectOnce = async (outcome: string) => {
      await expect(page.getByText(outcome).first()).toBeVisible();
      expect((await store.log()).filter((call) => call.path.includes(path))).toHaveLength(1);
    };
    // The reset makes the count start again for each round. Login follows it, and the press is
    // left to the caller, so that the disturbance can be set up in between.
    const start = async () => {
      await store.reset();
      await loggedIn(page, store);
      return begin(page);
    };

    const answered = await start();
    // The store gets the request and acts, but the page sees a broken connection. It has to find
    // out that all went well, or, where that can't be looked up, say that it may have.
    await page.route(isSent, async (route) => {
      await route.fetch();
      await route.abort();
    });
    await answered.click();
    await expectOnce(perhaps ?? done);
    // Left in place, this handler would also cut off the answers of the next rounds.
    await page.unrouteAll();

    const heard = await start();
    await breakNext(page, isSent);
    await heard.click();
    // Where the outcome can't be looked up, the page can't tell this loss from the one before, so
    // it gives the same message. Otherwise it reports the failure, and a second press has to
    // succeed.
    await expect(page.getByText(perhaps ?? 'Erro de conexão').first()).toBeVisible();
    await heard.click();
    await expectOnce(done);

    const pressed = await start();
    // Both clicks happen in one run of script inside the page, closer together than a real double
    // click and before any answer can come.
    await pressed.evaluate((button: HTMLElement) => {
      button.click();
      button.click();
    });
    await expectOnce(done);
  });
}
