/*
 * Checks the paging behaviour that the product lists inherit, using the offers store and, for
 * lists tied to a customer, the favourites store. Each test opens its own shop, triggers requests
 * and answers them by hand, then compares the products shown with the log of requests. A log entry
 * such as '1 marca=1 2' reads as centre, filter and page; an empty filter leaves two spaces, as in
 * '1  2'.
 */
import { TestBed } from '@angular/core/testing';
import type { Produto } from '@core/records/produto';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { LoadStatus } from '@state/base/load-status';
import { openLoja } from '../../../testing/loja-server';
import { ProdutosFavoritosStore } from './produtos-favoritos.store';
import { ProdutosOfertasStore } from './produtos-ofertas.store';

const produtos = (...ids: number[]) => ids.map((id) => ({ id, imagem: `${id}.png` }) as Produto);
/**
 * Describes where a page stands in the whole; with three pages by default, a list goes on after
 * pages 1 and 2.
 */
const pagina = (page: number, total_pages = 3) => ({
  paginator: { page, total_pages, items_per_page: 2, total_items: 6 },
});

function abrir() {
  const loja = openLoja();
  const impressao = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      ...loja.providers,
      ProdutosOfertasStore,
      ProdutosFavoritosStore,
      {
        provide: ProdutoApiService,
        useValue: {
          getTodasOfertas: loja.operacao(),
          getFavoritos: loja.operacao(),
          getVitrine: loja.operacao(),
        },
      },
      { provide: CampanhaPatrocinadoService, useValue: { impressao } },
    ],
  });
  const store = TestBed.inject(ProdutosOfertasStore);
  let tela: Produto[] = [];
  store.produtos$.subscribe((produtos) => (tela = produtos));
  // `tela` and `ids` are functions because the variable is reassigned on each emission; a
  // destructured array would stay at the first value.
  return { loja, store, impressao, tela: () => tela, ids: () => tela.map(({ id }) => id) };
}

describe('a list of products', () => {
  it('grows by one page at a time and keeps what it holds', () => {
    const { loja, store, impressao, tela, ids } = abrir();
    store.getTodasOfertas({ filtro: 'marca=1' });
    loja.responder(produtos(1, 2), pagina(1));
    const antes = tela();
    expect(antes[0].imagem).toBe('p:/1.png');

    store.nextPage();
    // The second call comes while page 2 is still open and asks for nothing.
    store.nextPage();
    expect(loja.pedidos()).toEqual(['1 marca=1 1', '1 marca=1 2']);
    // This answer lowers the total to 2 pages, so the list is at its end and the later nextPage
    // sends nothing.
    loja.responder(produtos(3, 4), pagina(2, 2));
    expect(ids()).toEqual([1, 2, 3, 4]);
    // Products already shown stay the same objects when a page is added, and not just equal ones.
    expect(tela()[0]).toBe(antes[0]);
    // Each page is reported by itself: two lists of 2, and not 2 followed by 4.
    expect(impressao.mock.calls.map(([lista]) => lista.length)).toEqual([2, 2]);

    store.nextPage();
    expect(loja.pedidos()).toHaveLength(2);
  });

  it('asks for a page that failed again, and goes on from there', () => {
    vi.useFakeTimers();
    const { loja, store, ids } = abrir();
    store.getTodasOfertas({ filtro: '' });
    loja.falhar();
    vi.advanceTimersByTime(2000);
    store.nextPage();
    loja.responder(produtos(1), pagina(1));
    store.nextPage();
    loja.falhar();
    // Right after a failure nextPage is ignored, so the log stays at 3. Once 2000 ms have passed
    // the same call asks for page 2 again, and page 3 follows only when that has arrived.
    store.nextPage();
    expect(loja.pedidos()).toHaveLength(3);
    expect(ids()).toEqual([1]);
    vi.advanceTimersByTime(2000);
    store.nextPage();
    loja.responder(produtos(2), pagina(2));
    store.nextPage();
    expect(loja.pedidos()).toEqual(['1  1', '1  1', '1  2', '1  2', '1  3']);
    expect(ids()).toEqual([1, 2]);
  });

  it('begins again with another filter and in another shop, an endless one at page 1', () => {
    const { loja, store, ids } = abrir();
    store.getTodasOfertas({ filtro: '' });
    loja.responder(produtos(1), pagina(1));
    store.nextPage();
    loja.responder(produtos(2), pagina(2));
    store.resetState();
    store.getTodasOfertas({ filtro: 'marca=1' });
    // The old products are gone before the answer for the new filter is there.
    expect(ids()).toEqual([]);
    loja.responder(produtos(3), pagina(1));
    expect(ids()).toEqual([3]);

    store.nextPage();
    // Changing the centre cancels the open request for page 2, which has index 3 in the log, and
    // the list starts over at page 1.
    loja.selecionar(2);
    expect(loja.isAberto(3)).toBe(false);
    expect(ids()).toEqual([]);
    expect(loja.pedidos().slice(2)).toEqual(['1 marca=1 1', '1 marca=1 2', '2 marca=1 1']);
    loja.responder(produtos(4), pagina(1));
    expect(ids()).toEqual([4]);
  });

  it('is read anew as far as it goes, and shows what it held until then', () => {
    const { loja, store, tela, ids } = abrir();
    const ler = () => store.getTodasOfertas({ filtro: '' });
    ler();
    loja.responder(produtos(1, 2), pagina(1));
    store.nextPage();
    loja.responder(produtos(3, 4), pagina(2));
    const antes = tela();

    // Both pages held are asked for again, while the old list and its SUCCESS status stay, even
    // when a request then fails.
    ler();
    expect([ids(), store.status()]).toEqual([[1, 2, 3, 4], LoadStatus.SUCCESS]);
    loja.falhar();
    expect([ids(), store.status()]).toEqual([[1, 2, 3, 4], LoadStatus.SUCCESS]);

    ler();
    // Whoever scrolls on meanwhile gets all of it.
    store.nextPage();
    // The first nextPage replaces the running reload with one of three pages, which are log
    // entries 6 to 8; the second adds nothing.
    store.nextPage();
    expect(loja.pedidos().slice(4)).toEqual(['1  1', '1  2', '1  1', '1  2', '1  3']);
    loja.responder(produtos(1, 5), pagina(1), loja.pedido(6));
    loja.responder(produtos(3, 4), pagina(2), loja.pedido(7));
    // Pages 1 and 2 have arrived, but the new list is shown only when page 3 is there as well, so
    // no half-updated list appears.
    expect(ids()).toEqual([1, 2, 3, 4]);
    loja.responder(produtos(6), pagina(3));
    expect(ids()).toEqual([1, 5, 3, 4, 6]);
    // Product 3 came back unchanged and keeps its object, although the list around it was
    // replaced.
    expect(tela()[2]).toBe(antes[2]);
  });

  it('shows a numbered page alone, in another shop too', () => {
    const { loja, store, ids } = abrir();
    store.goToPage(3);
    store.getTodasOfertas({ filtro: '' });
    // The page may be chosen before the list is, and choosing the same one again doesn't repeat
    // the request: the log has a single '1  3'.
    store.goToPage(3);
    loja.responder(produtos(5), pagina(3));
    // A numbered page survives the change of centre, so '2  3' is asked for and not page 1.
    loja.selecionar(2);
    loja.responder(produtos(6), pagina(3));
    expect(ids()).toEqual([6]);
    store.goToPage(1);
    // The former page disappears at once, without waiting for page 1.
    expect(ids()).toEqual([]);
    expect(loja.pedidos()).toEqual(['1  3', '2  3', '2  1']);
  });

  it('is one page when the service doesn’t say more, and keeps empty pictures empty', () => {
    const { loja, store, tela } = abrir();
    store.getVitrine();
    loja.responder([{ id: 1, imagem: '' }]);
    store.nextPage();
    // The answer carries no paginator, so nextPage has nowhere to go. The entry is just the
    // centre, as this request has no filter or page.
    expect(loja.pedidos()).toEqual(['1']);
    // An empty picture doesn't get the bucket prefix, which would make it 'p:/'.
    expect(tela()[0].imagem).toBe('');
  });

  it('of a customer waits for one, and the next one sees their own', () => {
    const { loja } = abrir();
    const store = TestBed.inject(ProdutosFavoritosStore);
    const telas: string[] = [];
    // Records each emission as joined ids, so an empty list becomes '' and the order of what was
    // shown can be checked.
    store.produtos$.subscribe((produtos) => telas.push(produtos.map(({ id }) => id).join()));
    store.getFavoritos();
    expect(loja.pedidos()).toEqual([]);
    loja.entrar(7);
    loja.responder(produtos(1, 2));
    loja.selecionar(2);
    loja.sair();
    // The request opened by centre 2 belongs to customer 7 and is cancelled when they leave.
    expect(loja.isAberto(1)).toBe(false);
    loja.entrar(8);
    loja.responder(produtos(3));
    expect(loja.pedidos()).toHaveLength(3);
    expect(telas.filter(Boolean)).toEqual(['1,2', '3']);
    // The emission before '3' is an empty list, so the products of customer 7 were cleared before
    // those of customer 8 appeared.
    expect(telas.at(-2)).toBe('');
  });
});
