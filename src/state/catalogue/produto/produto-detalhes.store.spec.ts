/*
 * Runs ProdutoDetalhesStore against a test shop whose requests each case answers or fails by hand,
 * then checks what the store publishes and whether the customer is asked something or moved. The
 * setup before each test builds a new shop and store, while the spies and the visibility subject
 * are shared by the whole suite. The request has to be made first and answered second, because the
 * shop's replies go to requests that are already open.
 */
import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import type { ProdutoDetalhes } from '@core/records/produto';
import { ENVIRONMENT } from '@core/settings/environment';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { ProdutoWsService } from '@services/ws/produto-ws.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { BehaviorSubject, filter, switchMap, take } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { openLoja } from '../../../testing/loja-server';
import { ProdutoDetalhesStore } from './produto-detalhes.store';

const produto = { produto_id: 1, descricao: 'Café', imagem: 'a.png' };

describe('the product of a page', () => {
  const perguntar = vi.fn();
  const openSuccessMessage = vi.fn();
  const openErrorMessage = vi.fn();
  const inView$ = new BehaviorSubject(true);
  let loja: ReturnType<typeof openLoja>;
  let store: ProdutoDetalhesStore;
  let detalhes: ProdutoDetalhes | null;

  beforeEach(() => {
    // The spies outlive a test, so without this the call counts and the toEqual checks on
    // mock.calls would include calls from earlier tests.
    vi.resetAllMocks();
    inView$.next(true);
    loja = openLoja();
    const operacao = loja.operacao();
    // Holds a value back until inView$ is true. take(1) lets it through once, so later changes of
    // visibility don't release the same failure again.
    const whenInView = () =>
      switchMap((value) =>
        inView$.pipe(
          filter(Boolean),
          take(1),
          switchMap(() => [value]),
        ),
      );
    TestBed.configureTestingModule({
      providers: [
        ...loja.providers,
        provideRouter([{ path: '**', children: [] }]),
        ProdutoDetalhesStore,
        { provide: ENVIRONMENT, useValue: { isApp: true } },
        { provide: PageView, useValue: { whenInView } },
        { provide: ProdutoApiService, useValue: { getDetalhes: operacao, getCombo: operacao } },
        { provide: ProdutoWsService, useValue: { addAvaliacao: operacao } },
        { provide: CampanhaPatrocinadoService, useValue: {} },
        { provide: DialogService, useValue: { perguntar } },
        { provide: MessageService, useValue: { openSuccessMessage, openErrorMessage } },
      ],
    });
    store = TestBed.inject(ProdutoDetalhesStore);
    store.detalhes$.subscribe((atual) => (detalhes = atual));
  });

  it('has slides, a family without itself, and pictures with addresses', () => {
    store.getDetalhes({ produtoId: 1 });
    // The family lists product 1 itself, which is dropped, so that product 2 alone remains. The
    // bucket here is 'p:', hence 'a.png' becomes 'p:/a.png' and the slide 'p:/250x250/b.png'.
    loja.responder({
      produto,
      imagens: [{ id: 5, filename: 'b.png' }],
      videos: [],
      familia: [produto, { produto_id: 2, imagem: 'c.png' }],
    });
    expect(detalhes).toMatchObject({
      produto: { imagem: 'p:/a.png' },
      familia: [{ produto_id: 2, imagem: 'p:/c.png' }],
      imagens: [
        { id: 5, src: 'p:/250x250/b.png', description: 'Café', details: { is_video: false } },
      ],
    });

    store.getCombo({ produtoId: 1 });
    // An empty array has no `produtos`, so the combo becomes null, meaning known to be none, and
    // not undefined.
    loja.responder([]);
    let combo: unknown;
    store.combo$.subscribe((atual) => (combo = atual));
    expect(combo).toBeNull();
  });

  it.each([
    ['/produto/1', true, ['/loja', '/produto/1'], '/loja', 1],
    ['from outside', true, ['/produto/1'], '/', 1],
    ['of another page', true, ['/loja', '/lista'], '/lista', 0],
  ])('%s: when it can’t be had its page is left', async (_, __, visitas, destino, dialogs) => {
    const router = TestBed.inject(Router);
    for (const endereco of visitas) await router.navigateByUrl(endereco);
    // There is a page to go back to when more than one was visited. With a single visit the
    // customer lands on '/' instead.
    vi.stubGlobal('navigation', { canGoBack: visitas.length > 1, entries: () => [] });
    store.getDetalhes({ produtoId: 1 });
    loja.falhar('Esgotado');
    // Leaving takes router navigation, which ends later than the failure, so the address is
    // polled. An empty path counts as '/'.
    await eventually(() => expect(TestBed.inject(Location).path() || '/').toBe(destino));
    expect(perguntar).toHaveBeenCalledTimes(dialogs);
    let error: unknown;
    store.error$.subscribe((atual) => (error = atual));
    // Leaving the page doesn't swallow the failure: it is thrown on and ends up in error$, also in
    // the case where no dialog opened.
    expect(error).toBe('Esgotado');
  });

  it('stays where nobody answers: the customer may try again', async () => {
    await TestBed.inject(Router).navigateByUrl('/produto/1');
    store.getDetalhes({ produtoId: 1 });
    loja.semResposta();
    expect(perguntar).not.toHaveBeenCalled();
    expect(TestBed.inject(Location).path()).toBe('/produto/1');
  });

  it('beneath another page waits with that until the customer is back', async () => {
    await TestBed.inject(Router).navigateByUrl('/produto/1');
    // Both failures happen out of view. Selecting centre 2 asks for the product again and drops
    // the first failure that was waiting, so one question is left to put when the page is back in
    // view.
    inView$.next(false);
    store.getDetalhes({ produtoId: 1 });
    loja.falhar();
    loja.selecionar(2);
    loja.falhar();
    expect(perguntar).not.toHaveBeenCalled();
    inView$.next(true);
    expect(perguntar).toHaveBeenCalledOnce();
  });

  it.each([
    [{ produtoComentario: { id: 1 } }, 'Comentário cadastrado com sucesso', ''],
    [{ produtoComentario: {}, message: 'Já avaliado' }, '', 'Já avaliado'],
    [{}, '', 'Erro ao cadastrar comentário'],
  ])('%# tells what became of a review', async (resposta, sucesso, erro) => {
    const avaliacao = { descricao: '', avaliacao: 5, produto_id: 1, cliente_id: 1 };
    const isAceita = store.addAvaliacao({ ...avaliacao, aprovado: false });
    // The fields are given beside the data, where addAvaliacao reads them. The request is already
    // open at this point, since the store subscribes before its first await.
    loja.responder(null, resposta);
    expect(await isAceita).toBe(!!sucesso);
    expect(openSuccessMessage.mock.calls).toEqual(sucesso ? [[sucesso, 1.5]] : []);
    expect(openErrorMessage.mock.calls).toEqual(erro ? [[erro, 1.5]] : []);
  });
});
