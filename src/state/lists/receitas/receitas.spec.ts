/*
 * Tests the recipe state from the facade down to a stubbed API, with the real reducer and effects
 * in between. Requests stay open until the test answers them or lets them fail, so the steps of
 * each test are also the order in which answers arrive.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { ReceitasService } from '@services/store/receitas.service';
import { openLoja } from '../../../testing/loja-server';
import { ReceitasEffects } from './receitas.effects';
import { ReceitasFacade } from './receitas.facade';
import { RECEITAS_KEY, receitasReducer } from './receitas.reducer';

const receita = (id: number, descricao = `${id}`) => ({
  id,
  descricao,
  imagem: 'a.jpg',
  icone: '',
});
/**
 * There are two pages in total, so buscarMais has nothing left to ask for after the second.
 */
const pagina = (page: number) => ({ paginator: { page, total_pages: 2 } });

describe('recipes', () => {
  let loja: ReturnType<typeof openLoja>;
  let facade: ReceitasFacade;
  let lista: string;

  /** What the page of a recipe shows. */
  const abrir = (id: number) => {
    // An object rather than a string, so that the subscription can go on changing what the caller
    // holds.
    const tela = { mostra: '' };
    facade.receita$(id).subscribe((resposta) => {
      tela.mostra = resposta === 'falha' ? resposta : (resposta?.descricao ?? '…');
    });
    facade.getReceita(id);
    return tela;
  };

  beforeEach(() => {
    loja = openLoja();
    const getReceitas = loja.operacao();
    const api = {
      getReceita: loja.operacao(),
      // Without a branch.
      getReceitas: (page: number) => getReceitas(null, page),
    };
    TestBed.configureTestingModule({
      providers: [
        ...loja.providers,
        provideStore({ [RECEITAS_KEY]: receitasReducer }),
        provideEffects(ReceitasEffects),
        { provide: ReceitasService, useValue: api },
      ],
    });
    facade = TestBed.inject(ReceitasFacade);
    // Subscribed before anything is asked for, so lista follows each change of the list.
    facade.receitas$.subscribe((receitas) => (lista = receitas.map(({ id }) => id).join(' ')));
  });

  it('come page by page; one that has failed is asked for again, and all are read in place', () => {
    facade.getReceitas();
    loja.responder([receita(1), receita(2)], pagina(1));
    facade.buscarMais();
    // Ignored, since page 2 is still on its way; it leaves no entry in pedidos.
    facade.buscarMais();
    loja.falhar();
    facade.buscarMais();
    loja.responder([receita(2), receita(3)], pagina(2));
    facade.buscarMais();
    expect(lista).toBe('1 2 3');
    // Page 2 appears twice because its first request failed. The last buscarMais sent nothing, as
    // page 2 of 2 was held.
    expect(loja.pedidos()).toEqual(['1', '2', '2']);

    facade.getReceitas();
    loja.falhar();
    expect(lista).toBe('1 2 3');

    facade.getReceitas();
    // Requests count from 0: three from the first part and two from the failed read come before,
    // so 5 is page 1 of the latest read.
    loja.responder([receita(1), receita(4)], pagina(1), loja.pedido(5));
    // Page 1 has been answered, but the list waits until page 2 is there too.
    expect(lista).toBe('1 2 3');
    loja.responder([receita(3)], pagina(2));
    expect(lista).toBe('1 4 3');
    expect(loja.pedidos().slice(3)).toEqual(['1', '2', '1', '2']);
  });

  it('are each their own: neither the list nor another page changes with one', () => {
    facade.getReceitas();
    loja.responder([receita(1)], pagina(1));
    const falhou = abrir(7);
    loja.falhar();
    const daLista = abrir(1);
    // The record from the list is shown at once, before the recipe's own answer arrives.
    expect(daLista.mostra).toBe('1');
    loja.responder(receita(1, 'Bolo'));
    const outra = abrir(8);
    loja.responder(receita(8, 'Torta'));

    expect([falhou.mostra, daLista.mostra, outra.mostra]).toEqual(['falha', 'Bolo', 'Torta']);
    // Recipe 8 is held as a record but was never listed.
    expect(lista).toBe('1');
  });
});
