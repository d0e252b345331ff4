/*
 * Runs the real reducer, effects and facade against a back end in memory, whose answers the tests
 * release by hand. That lets them fix the order in which presses, answers and reads meet, and
 * compare what is shown with what was sent. The last test goes through the store module instead,
 * with effects that can't be fetched.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { LateCodeService } from '@services/program/late-code.service';
import { ListaApiService } from '@services/store/lista-api.service';
import { ListaItensApiService } from '@services/store/lista-itens-api.service';
import { InclusaoService } from '@state/cart/inclusao/inclusao.service';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { MessageService } from '@ui/message/message.service';
import { EMPTY, ignoreElements, map, Observable, of, Subject, take, tap, throwError } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { openLoja } from '../../../testing/loja-server';
import { ListaItensStoreModule } from './lista-itens-store.module';
import { ListaItensAlteracoesEffects } from './lista-itens-alteracoes.effects';
import { ListaItensCarrinhoEffects } from './lista-itens-carrinho.effects';
import { ListaItensEffects } from './lista-itens.effects';
import { ListaItensFacade } from './lista-itens.facade';
import { LISTA_ITENS_KEY, listaItensReducer } from './lista-itens.reducer';

/**
 * Status 0 stands for a request without an answer, which makes the effects read the list again;
 * RECUSA is an answer, and only takes the change back.
 */
const SEM_CONEXAO = { status: 0, error: null };
const RECUSA = { status: 400, error: { message: 'Não pode' } };
/**
 * Small enough that the five products of list 1 fill three pages: 11 and 12, 13 and 14, then 15.
 */
const POR_PAGINA = 2;
/**
 * The back end holds no more than this of a product: asked for 50, it answers 9.
 */
const MAXIMO = 9;

/** Two lists as the back end keeps them: quantities by product id. */
class Servidor {
  readonly listas: Record<number, Map<number, number>> = {
    1: new Map([11, 12, 13, 14, 15].map((id) => [id, 1])),
    2: new Map([[21, 4]]),
  };
  /**
   * The changes sent so far, oldest first. Each stays open until a test calls responder or falhar
   * on it.
   */
  readonly envios: { responder(): void; falhar(erro: object): void; texto: string }[] = [];
  /**
   * Every page asked for, as list/department/page, including those that fail.
   */
  readonly paginas: string[] = [];
  cai = false;
  /** Pages wait for it, and tell of the list as it was when they were asked for. */
  atraso$: Observable<unknown> = of(null);

  getItensMinhaLista = (_f: number, _cd: number, listaId: number, dep: number, page: number) => {
    this.paginas.push(`${listaId}/${dep}/${page}`);
    if (this.cai) return throwError(() => SEM_CONEXAO);
    // Taken when the page is asked for, not when atraso$ lets it go, so a delayed answer can be
    // out of date.
    const itens = [...this.listas[listaId]].map((item) => this.item(...item));
    const data = itens.slice((page - 1) * POR_PAGINA, page * POR_PAGINA);
    const total_pages = Math.ceil(itens.length / POR_PAGINA);
    return this.atraso$.pipe(
      take(1),
      map(() => ({ data, paginator: { page, total_pages } })),
    );
  };

  atualizarItensMinhaLista = ({
    minha_lista_id,
    produto_id,
    quantidade: pedida,
  }: Record<string, number>): Observable<unknown> => {
    const quantidade = Math.min(pedida, MAXIMO);
    const resposta$ = new Subject<unknown>();
    this.envios.push({
      texto: `${produto_id}: ${pedida}`,
      // The list only changes as the answer goes out, so a page read before that still has the old
      // quantity.
      responder: () => {
        const lista = this.listas[minha_lista_id];
        if (quantidade) lista.set(produto_id, quantidade);
        else lista.delete(produto_id);
        resposta$.next({ data: this.item(produto_id, quantidade) });
        resposta$.complete();
      },
      falhar: (erro) => resposta$.error(erro),
    });
    return resposta$;
  };

  private readonly item = (id: number, quantidade: number) => ({
    produto: { produto_id: id, imagem: 'a.png' },
    quantidade,
    seletor_medida_id: 2,
  });
}

describe('the products of a shopping list', () => {
  let servidor: Servidor;
  let facade: ListaItensFacade;
  // The ids of the confirmed items in order, such as "11 12"; a pending change doesn't show here.
  let itens: string;
  // Quantities by product id with pending changes included, as cards would show them.
  let mostrado: Record<number, number | undefined>;
  const comprar = vi.fn();
  const openErrorMessage = vi.fn();

  beforeEach(() => {
    vi.clearAllMocks();
    servidor = new Servidor();
    TestBed.configureTestingModule({
      providers: [
        ...openLoja().providers,
        provideStore({ [LISTA_ITENS_KEY]: listaItensReducer }),
        provideEffects(ListaItensEffects, ListaItensAlteracoesEffects, ListaItensCarrinhoEffects),
        { provide: ListaItensApiService, useValue: servidor },
        { provide: ListaApiService, useValue: { getMinhaLista: () => EMPTY } },
        {
          provide: InclusaoService,
          useValue: {
            // Stands in for the cart: it notes each request that aposAlteracoes lets through, and
            // emits no action.
            incluir: () => (pedidos$: Observable<unknown>) =>
              pedidos$.pipe(tap(comprar), ignoreElements()),
          },
        },
        { provide: FiltroFacade, useValue: { getFiltroMinhasLista: () => undefined } },
        { provide: ProdutoFacade, useValue: { enviaImpressao: () => undefined } },
        { provide: MessageService, useValue: { openSuccessMessage: vi.fn(), openErrorMessage } },
      ],
    });
    facade = TestBed.inject(ListaItensFacade);
    facade.itensDaLista$.subscribe(
      (lista) => (itens = lista.map(({ produto_id }) => produto_id).join(' ')),
    );
    facade.itensDaListaTipoCarrinho$.subscribe((indice) => {
      const quantidades = Object.entries(indice).map(([id, item]) => [id, item?.quantidade]);
      mostrado = Object.fromEntries(quantidades);
    });
  });

  it('show a press at once, send only the latest, and end as the back end has them', () => {
    facade.getItensMinhaLista(1);
    // 2 goes out at once, while 3 and 4 wait behind it. When 2 is answered, 3 is no longer the
    // latest and is skipped, so only 2 and 4 are sent.
    for (const quantidade of [2, 3, 4]) facade.editItemLista(11, quantidade, 1, 2);
    expect(mostrado[11]).toBe(4);
    servidor.envios[0].responder();
    expect(mostrado[11]).toBe(4);
    expect(servidor.envios.map(({ texto }) => texto)).toEqual(['11: 2', '11: 4']);

    servidor.envios[1].falhar(RECUSA);
    // The refused 4 falls away, and the confirmed 2 underneath shows again.
    expect(mostrado[11]).toBe(2);

    facade.editItemLista(11, 9, 1, 2);
    // The change has reached the back end though its answer is lost: the read that follows the
    // failure finds the 9.
    servidor.listas[1].set(11, 9);
    servidor.envios[2].falhar(SEM_CONEXAO);
    expect(mostrado[11]).toBe(9);

    // Another measure is another change, and a refusal concerns one alone.
    facade.editItemLista(11, 5, 1, 2);
    facade.editItemLista(11, 5, 1, 1);
    facade.editItemLista(11, 50, 1, 1);
    // Refuses the 5 in the first measure. The store already holds the 50, another object, so that
    // stays and is the next to be sent.
    servidor.envios[3].falhar(RECUSA);
    expect(mostrado[11]).toBe(50);
    servidor.envios[4].responder();
    expect(mostrado[11]).toBe(MAXIMO);
  });

  it('miss none when others leave the list, or when a page fails', () => {
    vi.useFakeTimers();
    facade.getItensMinhaLista(1);
    facade.editItemLista(11, 0, 1, 2);
    servidor.envios[0].responder();
    expect(itens).toBe('12');

    servidor.cai = true;
    facade.nextPage();
    servidor.cai = false;
    // Lets the pause after the failed page run out; until then nextPage is ignored.
    vi.advanceTimersByTime(2000);
    facade.nextPage();
    facade.nextPage();
    expect(itens).toBe('12 13 14 15');
    facade.nextPage();
    // The first read, the failed one and its repeat all ask for page 1, because 11 has left; the
    // repeat goes on to page 2. The two later calls find the end and ask for nothing.
    expect(servidor.paginas).toEqual(['1/0/1', '1/0/1', '1/0/1', '1/0/2']);
  });

  it('are the true ones though an answer tells of the list before a change', () => {
    facade.getItensMinhaLista(1);
    const atraso$ = new Subject();
    servidor.atraso$ = atraso$;
    facade.nextPage();
    facade.editItemLista(11, 0, 1, 2);
    servidor.envios[0].responder();
    servidor.atraso$ = of(null);
    // Brings 13 and 14, cut from the list when 11 was still in it. They are shown, but the page
    // doesn't count as read, so the next call starts again at page 1 and finds 15 as well.
    atraso$.next(null);
    facade.nextPage();
    expect(itens).toBe('12 13 14 15');

    servidor.atraso$ = atraso$;
    facade.editItemLista(12, 7, 1, 2);
    facade.getItensMinhaLista(1);
    // Confirmed while both pages are being read again with the old 1 for product 12: they are
    // dropped and asked for anew, and bring the 7.
    servidor.envios[1].responder();
    servidor.atraso$ = of(null);
    atraso$.next(null);
    expect(mostrado[12]).toBe(7);
    // Whoever was far down the list still is.
    expect(itens).toBe('12 13 14 15');
  });

  it('are read before a change counts: one more is one more than there is now', () => {
    facade.getItensMinhaLista(1);
    const atraso$ = new Subject();
    servidor.atraso$ = atraso$;
    // Someone else has raised 11 to 7, while the customer still sees 1.
    servidor.listas[1].set(11, 7);
    facade.getItensMinhaLista(1);
    facade.editItemLista(11, 2, 1, 2);
    facade.editItemLista(12, 0, 1, 2);
    // The press shows at once, but nothing is sent while the list is being read.
    expect([mostrado[11], servidor.envios.length]).toEqual([2, 0]);
    atraso$.next(null);
    // Chosen 2 over a seen 1 means one more: 2 + 7 - 1 = 8. The 0 for product 12 is left as it is,
    // since taking out doesn't depend on the quantity.
    expect(mostrado[11]).toBe(8);
    expect(servidor.envios.map(({ texto }) => texto)).toEqual(['11: 8', '12: 0']);
    servidor.envios[0].responder();
    expect(mostrado[11]).toBe(8);

    // Without an answer the customer's own number holds.
    servidor.atraso$ = atraso$.pipe(
      map(() => {
        throw RECUSA;
      }),
    );
    facade.getItensMinhaLista(1);
    facade.editItemLista(11, 9, 1, 2);
    atraso$.next(null);
    // The failed read ends the wait without adjusting anything, so the 9 goes out as chosen.
    expect(servidor.envios.at(-1)?.texto).toBe('11: 9');
  });

  it.each([
    ['taken', 1, 0],
    ['refused', 0, 1],
  ])('are bought once their changes are settled: %s', async (fim, compras, avisos) => {
    facade.getItensMinhaLista(1);
    facade.editItemLista(11, 5, 1, 2);
    facade.addItensListaCarrinho(1);
    // aposAlteracoes looks at the state a microtask later, so the test gives it that turn before
    // checking that nothing was bought.
    await Promise.resolve();
    expect(comprar).not.toHaveBeenCalled();
    if (fim === 'taken') servidor.envios[0].responder();
    else servidor.envios[0].falhar(RECUSA);
    await Promise.resolve();
    expect(comprar).toHaveBeenCalledTimes(compras);
    expect(openErrorMessage).toHaveBeenCalledTimes(avisos);
  });

  it('stay those of their list, whatever another list takes', () => {
    facade.getItensMinhaLista(2);
    // Meant for list 1 while list 2 is open: it is sent, but the reducer leaves the open list
    // alone.
    facade.editItemLista(99, 1, 1, 2);
    servidor.envios[0].responder();
    expect(itens).toBe('21');
    expect(mostrado).toEqual({ 21: 4 });

    // What was pressed under one pill is sent, and stays away from the next one.
    facade.editItemLista(21, 5, 2, 2);
    facade.editItemLista(21, 6, 2, 2);
    servidor.listas[2].delete(21);
    // Opens department 8 of the same list, which is empty here. The pending 6 is kept and still
    // sent after the 5, but neither answer puts 21 among the items of this department.
    facade.getItensMinhaLista(2, 8);
    servidor.envios[1].responder();
    servidor.envios[2].responder();
    expect([itens, servidor.listas[2].get(21)]).toEqual(['', 6]);
    facade.getItensMinhaLista(1);
    expect(itens).toBe('11 12');
  });
});

it('a change is taken back where the code that sends it can’t be had', async () => {
  TestBed.configureTestingModule({
    imports: [ListaItensStoreModule],
    providers: [
      provideStore(),
      provideEffects(),
      { provide: LateCodeService, useValue: { fetch: () => Promise.resolve(undefined) } },
    ],
  });
  const facade = TestBed.inject(ListaItensFacade);
  const quantidades: number[] = [];
  facade.itensDaListaTipoCarrinho$.subscribe((indice) => {
    quantidades.push(indice[11]?.quantidade ?? 0);
  });
  // Opens list 1 in the state; without that the reducer would ignore the change.
  facade.getItensMinhaLista(1);
  facade.editItemLista(11, 2, 1, 2);
  expect(quantidades.at(-1)).toBe(2);
  // Without the effects nothing is sent. The change fails instead, its entry is dropped, and as no
  // items were read the quantity falls from 2 to 0.
  await eventually(() => expect(quantidades.at(-1)).toBe(0));
});
