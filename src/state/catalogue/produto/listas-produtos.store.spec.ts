/*
 * Checks two stores that hold several product lists at once, against a test shop whose requests
 * are answered by hand. The cases cover the order of answers, a change of centre, a failure among
 * several requests, a customer who leaves, and paging. Requests are addressed by their index,
 * counted from 0 in the order in which they were made.
 */
import { TestBed } from '@angular/core/testing';
import type { Produto, VitrineDedicada } from '@core/records/produto';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { openLoja } from '../../../testing/loja-server';
import type { VitrineProdutos } from './listas-produtos.store';
import { ProdutosDestaquesStore } from './produtos-destaques.store';
import { ProdutosVitrineDedicadaStore } from './produtos-vitrine-dedicada.store';

const produtos = (...ids: number[]) => ids.map((id) => ({ id, imagem: '' }) as Produto);
const vitrine = (id: number, ...perfil_ids: number[]): VitrineDedicada => ({
  id,
  descricao: `Vitrine ${id}`,
  perfil_ids,
});
/**
 * One line for each list, as in "7 Destaques: 1": id, title and product ids.
 */
const texto = (listas: VitrineProdutos[]) =>
  listas.map(({ id, title, produtos }) => `${id} ${title}: ${produtos.map((p) => p.id)}`);

describe('the products of showcases', () => {
  const abrir = () => {
    const loja = openLoja();
    TestBed.configureTestingModule({
      providers: [
        ...loja.providers,
        ProdutosDestaquesStore,
        ProdutosVitrineDedicadaStore,
        {
          provide: ProdutoApiService,
          useValue: { getVitrine: loja.operacao(), getVitrinesDedicadas: loja.operacao() },
        },
        { provide: CampanhaPatrocinadoService, useValue: { impressao: vi.fn() } },
      ],
    });
    return loja;
  };

  it('come side by side, each under its own key, and begin again in another shop', () => {
    const loja = abrir();
    const store = TestBed.inject(ProdutosDestaquesStore);
    let listas: VitrineProdutos[] = [];
    store.listaVitrinesDestaques$.subscribe((atuais) => (listas = atuais));
    store.getVitrineById({ vitrineId: 9 });
    store.getVitrineById({ vitrineId: '7' });
    // Request 1, for showcase 7, is answered first, so 7 stands before 9 although 9 was asked for
    // first.
    loja.responder(produtos(1), {}, loja.pedido(1));
    loja.responder(produtos(1), {}, loja.pedido(0));
    expect(texto(listas)).toEqual(['7 Destaques: 1', '9 Destaques: 1']);

    const [sete] = listas;
    store.getVitrineById({ vitrineId: 9 });
    loja.responder(produtos(2));
    expect(texto(listas)).toEqual(['7 Destaques: 1', '9 Destaques: 2']);
    // A new answer for 9 replaces that list in its place; the list of 7 remains the same object.
    expect(listas[0]).toBe(sete);

    // This request is still open when the centre changes. It is cancelled, the lists are emptied,
    // and 9 is asked for again for the new centre.
    store.getVitrineById({ vitrineId: 9 });
    loja.selecionar(2);
    expect(listas).toEqual([]);
    expect(loja.isAberto(3)).toBe(false);
    loja.responder(produtos(3));
    expect(texto(listas)).toEqual(['9 Destaques: 3']);
  });

  it('come all or not at all, and go with their shop or their customer', () => {
    const loja = abrir();
    const store = TestBed.inject(ProdutosVitrineDedicadaStore);
    let [todas, comPerfil]: VitrineProdutos[][] = [[], []];
    let loading = false;
    store.listaVitrinesArray$.subscribe((listas) => (todas = listas));
    store.listaVitrinesComPerfil$.subscribe((listas) => (comPerfil = listas));
    store.loading$.subscribe((agora) => (loading = agora));

    // Without showcases nothing is asked for, and the store must not stay loading.
    store.getVitrines({ vitrines: [] });
    expect(loading).toBe(false);

    loja.entrar(7);
    const vitrines = [vitrine(3), vitrine(4, 1)];
    store.getVitrines({ vitrines });
    loja.responder(produtos(1), {}, loja.pedido(0));
    // One of the two requests fails, so the products that the other brought aren't shown either.
    loja.falhar('Erro', loja.pedido(1));
    expect(todas).toEqual([]);
    expect(loading).toBe(false);

    store.getVitrines({ vitrines });
    // Answered in reverse, yet the lists keep the order of the showcases: 3 before 4.
    loja.responder(produtos(2), {}, loja.pedido(3));
    loja.responder(produtos(1), {}, loja.pedido(2));
    expect(texto(todas)).toEqual(['3 Vitrine 3: 1', '4 Vitrine 4: 2']);
    expect(texto(comPerfil)).toEqual(['4 Vitrine 4: 2']);

    // Showcase 4 is aimed at a profile and goes with the customer; 3 is for everybody and stays.
    loja.sair();
    expect(texto(todas)).toEqual(['3 Vitrine 3: 1']);
    loja.selecionar(2);
    expect(todas).toEqual([]);
    // Two calls with two showcases each make 4 requests; the new centre adds none by itself.
    expect(loja.pedidos()).toHaveLength(4);
  });

  it('are paged one list at a time', () => {
    abrir();
    const store = TestBed.inject(ProdutosDestaquesStore);
    const paginas: number[] = [];
    store.page$(7).subscribe((page) => paginas.push(page));
    const paginator = { page: 1, total_pages: 2, items_per_page: 1, total_items: 2 };
    const lista = { id: 7, title: '', produtos: produtos(1), paginator };
    store.addListaProdutos([lista]);
    store.nextPage(7);
    // Page 2 of 2 is the last, so this second call changes nothing and `paginas` gets no further
    // entry.
    store.nextPage(7);
    store.addListaProdutos([
      { ...lista, produtos: produtos(2), paginator: { ...paginator, page: 2 } },
    ]);
    // Only the paginator goes back to page 1; the products of both pages stay.
    store.resetPage(7);
    let ids: number[] | undefined;
    store.produtos$(7).subscribe((produtos) => (ids = produtos?.map(({ id }) => id)));
    expect(ids).toEqual([1, 2]);
    expect(paginas).toEqual([1, 2, 1]);
  });
});
