/*
 * Covers the product page: opening it, buying, enlarging a photo, reviewing, and asking again
 * after a failure. What was bought is checked in the stored cart, not on the page. The tests about
 * failures tell the store beforehand which call it has to refuse.
 */
import { expect, expectNoAxeViolations, test } from './cart.ts';

const CAFE = 4303;
const GRANOLA = 4402;

test('a product is seen from all sides and bought', async ({ page, cart }) => {
  // An address of former times.
  await page.goto(`/produto/${CAFE}-cafe-gourmet`);
  // The old form "4303-cafe-gourmet" must be turned into "4303/cafe-gourmet", with number and name
  // as separate parts.
  await expect(page).toHaveURL(new RegExp(`/produto/${CAFE}/cafe-gourmet$`));
  await expect(page.getByRole('heading', { name: 'Café Gourmet em Grãos' })).toBeVisible();
  await expect(page).toHaveTitle('Café Gourmet em Grãos Torradim 250g - Quitandix');
  await expectNoAxeViolations(page, 'main');

  await page.getByRole('button', { name: 'Adicionar ao carrinho' }).first().click();
  // Polled, because the click is over before the store has the new line.
  await expect.poll(() => cart.lines()).toEqual({ [CAFE]: 1 });

  await page.getByRole('button', { name: 'Ampliar a foto 1', exact: true }).click();
  await expect(page).toHaveURL(/\/produtoImagem$/);
  // The enlarged photo has no title of its own, so the product's must not linger; it has to return
  // on the way back.
  await expect(page).toHaveTitle('Quitandix');
  await page.getByRole('button', { name: 'Foto 2' }).click();
  // The address tells both things at once: the large size, and by its "-2" the second photo.
  await expect(page.locator('orv-produto-zoom .foto img')).toHaveAttribute('src', /500x500.*-2/);
  await page.getByRole('button', { name: 'Voltar' }).last().click();
  await expect(page).toHaveTitle(/^Café Gourmet/);
});

test('a review stays until it is accepted', async ({ page, store }) => {
  await page.goto('/login');
  await page.getByLabel('Email, CPF ou CNPJ').fill('ana@loja.localhost');
  await page.getByLabel('Senha*').fill('123456');
  await page.getByRole('button', { name: 'Entrar' }).click();
  await expect(page).toHaveURL(/\/home/);
  await page.goto(`/produto/${GRANOLA}/granola`);
  await page.getByRole('button', { name: 'Avaliar' }).click();
  // Sent without a grade on purpose: the form has to ask for the stars instead of sending.
  await page.getByRole('button', { name: 'Enviar avaliação' }).click();
  await expect(page.getByText('Clique nas estrelas para escolher a nota')).toBeVisible();
  await page.getByRole('button', { name: 'Nota 4' }).click();
  await page.getByLabel('Comentário').fill('Crocante');
  // Staged after the form is filled, to hit the first real sending. The second one below must
  // succeed without a reset.
  await store.answer({ path: 'produto-comentarios', status: 500 });
  await page.getByRole('button', { name: 'Enviar avaliação' }).click();
  await expect(page.getByText('a sua avaliação pode ter chegado')).toBeVisible();
  // After the failure the text must still be there, so that the customer can send it again without
  // typing.
  await expect(page.getByLabel('Comentário')).toHaveValue('Crocante');
  await page.getByRole('button', { name: 'Enviar avaliação' }).click();
  await expect(page.getByText('Comentário cadastrado com sucesso')).toBeVisible();
});

test('a product that gets no answer can be asked for again', async ({ page, store }) => {
  // Nine refusals, so that the page still ends in an error if it repeats the request by itself.
  await store.answer({ path: `/produtos/${CAFE}/detalhes`, status: 503, times: 9 });
  await page.goto(`/produto/${CAFE}/cafe`);
  const repetir = page.getByRole('button', { name: 'Tentar novamente' });
  await expect(repetir).toBeVisible();
  // Has to come before the click, which could otherwise meet one of the remaining refusals.
  await store.reset();
  await repetir.click();
  await expect(page.getByRole('heading', { name: 'Café Gourmet em Grãos' })).toBeVisible();
});
