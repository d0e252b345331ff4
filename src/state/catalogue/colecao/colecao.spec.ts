/*
 * Runs the real facade, reducer and effects against a simulated shop, in which a test answers or
 * fails the open request itself. The facade's streams are copied into variables, so each step can
 * be checked right after the call that causes it. The router, the tracking of impressions and the
 * exit from the page are mocks.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import type { Colecao } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { ColecaoApiService } from '@services/store/colecao-api.service';
import { openLoja } from '../../../testing/loja-server';
import { IndisponivelService } from '../produto/indisponivel.service';
import { ProdutoFacade } from '../produto/produto.facade';
import { ColecaoStateModule } from './colecao-state.module';
import { ColecaoFacade } from './colecao.facade';

const colecao = (id: number, imagem = 'a.png') => ({ id, produtos: [{ id: 1, imagem }] });

describe('the collections', () => {
  const router = { url: '' };
  const sair = vi.fn();
  const enviaImpressao = vi.fn();
  let loja: ReturnType<typeof openLoja>;
  let facade: ColecaoFacade;
  let colecoes: Colecao[];
  let selecionada: Colecao | null;

  const texto = () => colecoes.map(({ id, produtos }) => `${id}:${produtos.length}`).join(' ');

  beforeEach(() => {
    // The mocks are created once for all tests, so their counts have to be cleared.
    vi.resetAllMocks();
    loja = openLoja();
    // Both methods of the API share this operation, which puts their requests in one sequence.
    const operacao = loja.operacao();
    TestBed.configureTestingModule({
      imports: [ColecaoStateModule],
      providers: [
        ...loja.providers,
        provideStore(),
        { provide: Router, useValue: router },
        { provide: IndisponivelService, useValue: { sair } },
        { provide: ProdutoFacade, useValue: { enviaImpressao } },
        { provide: ColecaoApiService, useValue: { getColecoes: operacao, getColecao: operacao } },
      ],
    });
    facade = TestBed.inject(ColecaoFacade);
    facade.colecoes$.subscribe((atuais) => (colecoes = atuais));
    facade.colecaoSelecionada$.subscribe((atual) => (selecionada = atual));
  });

  it('hold the listed ones and the one that an address names', () => {
    // An id given as text finds the collection with the number 2, because the keys of the entities
    // are strings.
    facade.selectColecao('2');
    facade.getColecao('2');
    expect(selecionada).toBeNull();
    loja.responder(colecao(2));
    expect(selecionada?.produtos[0].imagem).toBe('p:/a.png');

    facade.getColecoes();
    loja.responder([colecao(3), colecao(1, '')]);
    // The list came without collection 2, so the id that is still selected finds nothing.
    expect(selecionada).toBeNull();
    // Two answers with three collections between them make two calls.
    expect(enviaImpressao).toHaveBeenCalledTimes(2);
    facade.getColecao(2);
    loja.responder(colecao(2));
    expect(texto()).toBe('3:1 1:1 2:1');
  });

  it('keep no prices of another shop, also when the new one doesn’t answer', () => {
    facade.getColecoes();
    loja.responder([colecao(1)]);
    loja.selecionar(2);
    // Collection 1 is still there, with zero products.
    expect(texto()).toBe('1:0');
    loja.falhar();
    expect(texto()).toBe('1:0');
    facade.getColecoes();
    loja.selecionar(3);
    expect(loja.isAberto(2)).toBe(false);
    loja.responder([colecao(4)]);
    expect(texto()).toBe('4:1');
    // First the list at centre 1, then its renewal at 2, the repeated call at 2 and the renewal at
    // 3, which closed the one before.
    expect(loja.pedidos()).toEqual(['1', '2', '2', '3']);
  });

  // A failure leaves the page only if the address shows what failed: the list at `/colecoes`, or
  // collection 9 at its own address, whatever the query.
  it.each([
    ['/colecoes', null, 1],
    ['/colecoes?x=1', null, 1],
    ['/colecoes/9/natal?page=2', '9', 1],
    ['/colecoes/9/natal', null, 0],
    ['/colecoes/8/natal', '9', 0],
    ['/loja', null, 0],
  ])('at %s a failure (of collection %s) leaves the page %i times', (url, id, vezes) => {
    router.url = url;
    if (id) facade.getColecao(id);
    else facade.getColecoes();
    loja.falhar();
    expect(sair).toHaveBeenCalledTimes(vezes);

    facade.getColecoes();
    // A request without any response adds no further exit.
    loja.semResposta();
    expect(sair).toHaveBeenCalledTimes(vezes);
  });
});
