/*
 * Runs the API services through Angular's real HttpClient against a store on localhost, so that
 * addresses, headers and the reading of answers are checked together. The settings are loaded
 * once; before each test a new visitor is built up in a fixed order: token, session, application,
 * branch. What is found on the way stays in variables that the tests share. Where a test needs an
 * odd answer, it first plants one in the store with `answerNext`, then calls the service and looks
 * at the value or the failure that comes out.
 */
import { HttpErrorResponse, provideHttpClient, withInterceptors } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Refusal } from '@core/failures/failure';
import { ENVIRONMENT, Environment } from '@core/settings/environment';
import { firstValueFrom, Observable } from 'rxjs';
import { AplicativoApiService } from './clients/aplicativo-api.service';
import { BuscaApiService } from './store/busca-api.service';
import { ClienteApiService } from './store/cliente-api.service';
import { CompraApiService } from './store/compra-api.service';
import { ListaItensApiService } from './store/lista-itens-api.service';
import { LojaApiService } from './store/loja-api.service';
import { OmnichannelApiService } from './store/omnichannel-api.service';
import { ProdutoApiService } from './store/produto-api.service';
import { SessaoApiService } from './store/sessao-api.service';
import { FaleConoscoService } from './ws/fale-conosco.service';

/**
 * Declares just the part of `process` that is used here. `Partial` makes each variable possibly
 * undefined, so the compiler asks for a fallback.
 */
declare const process: { env: Partial<Record<string, string>> };

const STORE = `http://localhost:${process.env['STORE_PORT'] ?? 4300}`;

/** The clients as they are, against the local store that is running. */
describe('the chain’s services', () => {
  let settings: Environment;
  // The interceptor reads this variable anew for each request. Assigning another object is
  // therefore enough to change what later requests carry, without a new TestBed.
  let headers: Record<string, string>;
  let filialId: number;
  let cdId: number;

  // Talks to the store's own test addresses with plain `fetch`, past the interceptor, so the
  // visitor's token and session don't go along. The answer must be JSON, since it is parsed
  // whatever its status.
  const test = (path: string, init?: { method: string; body: string }) =>
    fetch(`${STORE}/_test/${path}`, {
      ...init,
      headers: { 'Content-Type': 'application/json' },
    }).then((answer) => answer.json());

  // `status` is the HTTP status and `body` the whole answer, envelope included. Await this before
  // calling the service, or the request may reach the store ahead of the planted answer.
  const answerNext = (path: string, status: number, body: object) =>
    test('answer', { method: 'POST', body: JSON.stringify({ path, status, body }) });

  // Turns the expected error into a value that can be examined. Both handlers stand in one `then`:
  // the error thrown by `expect.fail` is not caught by the second, so an unexpected success still
  // fails the test.
  const failure = (answer$: Observable<unknown>) =>
    firstValueFrom(answer$).then(
      () => expect.fail('should be refused'),
      (error: unknown) => error,
    );

  beforeAll(async () => {
    settings = await fetch(`${STORE}/config.json`).then((answer) => answer.json());
  });

  /** Each test comes in as a new visitor. */
  beforeEach(async () => {
    // Comes before the first request; otherwise the token and session of the test before would be
    // sent with it.
    headers = {};
    TestBed.configureTestingModule({
      providers: [
        { provide: ENVIRONMENT, useValue: settings },
        provideHttpClient(
          withInterceptors([(request, next) => next(request.clone({ setHeaders: headers }))]),
        ),
      ],
    });
    const { data: token } = await firstValueFrom(
      TestBed.inject(LojaApiService).getInitialJWT(settings.domainKey),
    );
    // From here on requests carry the token, beginning with the one for the session.
    headers = { Authorization: `Bearer ${token}` };
    const { data: sessao } = await firstValueFrom(TestBed.inject(SessaoApiService).getSessaoId());
    // The spread keeps the token; with `sessao-id` alone the requests below would go out without
    // it.
    headers = { ...headers, 'sessao-id': sessao.sessao_id };

    const { data } = await firstValueFrom(
      TestBed.inject(AplicativoApiService).getAplicativo(settings.idAplicativo),
    );
    // The id listed in the application only serves to look the branch up. The tests work with the
    // id and the default centre that this answer holds.
    const { data: contexto } = await firstValueFrom(
      TestBed.inject(OmnichannelApiService).getFilialPorOrvalisFilialId(
        data.aplicativo.filiais[0].id,
      ),
    );
    filialId = contexto.filial.id;
    cdId = contexto.filial.centro_distribuicao_padrao_id;
  });

  it('list products by a filter, page after page', async () => {
    const ofertas = (page: number) =>
      firstValueFrom(
        TestBed.inject(ProdutoApiService).getTodasOfertas(
          filialId,
          cdId,
          'orderby=produto.preco:asc',
          page,
        ),
      );
    // The elements are evaluated in order, so page 2 is asked for after page 1 has arrived.
    const [first, second] = [await ofertas(1), await ofertas(2)];
    // An offer's lowest price goes before the regular one, so that the order is judged by the
    // price that applies.
    const precos = [...first.data, ...second.data].map(
      ({ oferta, preco }) => oferta?.menor_preco ?? preco,
    );
    // `sort` changes its array, hence the copy. The comparison is numeric, as the default would
    // put 10 before 9. Joining both pages also shows that page 2 goes on where page 1 ended.
    expect(precos).toEqual([...precos].sort((a, b) => a - b));
    expect(second.paginator?.page).toBe(2);
  });

  it('receive what a customer types as one piece of the address', async () => {
    const busca = TestBed.inject(BuscaApiService);
    await firstValueFrom(
      busca.searchProdutosByTermo(filialId, cdId, ' café & pão #1/2 ', 'page=1', ''),
    );
    const log: { path: string }[] = await test('log');
    // The outer spaces are trimmed; the space, `&` and space between the words become `+++`, and
    // the slash in `1/2` becomes `+`. `#` is not replaced but encoded as `%23`. The `&` at the end
    // joins the page to the empty filter.
    expect(log.map(({ path }) => path)).toContainEqual(
      expect.stringContaining('/termo/caf%C3%A9+++p%C3%A3o+%231+2?page=1&'),
    );
  });

  it('fail when they refuse with status 200', async () => {
    await answerNext('/favoritos', 200, { success: false, error: 'Sem favoritos' });
    const produtos = TestBed.inject(ProdutoApiService);
    const refusal = await failure(produtos.getFavoritos(filialId, cdId));
    expect(refusal).toBeInstanceOf(Refusal);
    expect(refusal).toMatchObject({ status: 200, error: 'Sem favoritos' });

    // Several messages reach the caller as one text, joined by a comma and a space in the order
    // received.
    const errors = [{ message: 'CPF inválido' }, { message: 'E-mail inválido' }];
    await answerNext('/favoritos', 200, { success: false, errors });
    expect(await failure(produtos.getFavoritos(filialId, cdId))).toMatchObject({
      error: 'CPF inválido, E-mail inválido',
    });

    // The reason may also stand in `message`, and a post is refused in the same way as a get.
    await answerNext('/painel-mensagens', 200, { success: false, message: 'Assunto inválido' });
    const mensagem = TestBed.inject(FaleConoscoService).enviarMensagem({
      assunto_id: 0,
      mensagem: 'Olá',
      compra_id: null,
      nome: 'Ana',
      email: 'ana@exemplo.com.br',
      telefone: null,
      realizado: 'C',
      tipo_painel_mensagem_id: 1,
    });
    expect(await failure(mensagem)).toMatchObject({
      status: 200,
      error: 'Assunto inválido',
    });
  });

  it('say nothing false where the back end says only half', async () => {
    // This paginator has a page number and nothing else. The caller gets undefined instead of the
    // incomplete one.
    await answerNext('/favoritos', 200, { data: [], paginator: { page: 1 } });
    const favoritos$ = TestBed.inject(ProdutoApiService).getFavoritos(filialId, cdId);
    expect(await firstValueFrom(favoritos$)).toMatchObject({ paginator: undefined });

    // The planted answer names the product but no quantity. The result is expected to hold 3, the
    // quantity that was sent.
    const produto = { id: 7, produto_id: 7 };
    await answerNext('/atualizar-produto-lista', 200, { data: { produto } });
    const item$ = TestBed.inject(ListaItensApiService).atualizarItensMinhaLista(
      { minha_lista_id: 1, produto_id: 7, quantidade: 3, seletor_medida_id: 2 },
      filialId,
      cdId,
    );
    expect(await firstValueFrom(item$)).toMatchObject({ data: { produto, quantidade: 3 } });
  });

  it('know a refused anti-fraud provider as one that is off', async () => {
    // The same body makes `getFavoritos` fail above; here it must come through as an ordinary
    // value.
    await answerNext('/antifraudes/', 200, { success: false });
    const flag$ = TestBed.inject(LojaApiService).getAntifraudeFlag('Emailage');
    expect(await firstValueFrom(flag$)).toMatchObject({ success: false });
  });

  it('tell why a login was refused', async () => {
    const login = TestBed.inject(ClienteApiService).login(filialId, {
      usuario: 'ninguem@exemplo.com.br',
      password: 'errada',
    });
    const error = await failure(login);
    // A real 401 stays an HttpErrorResponse, unlike the `Refusal` made from a status 200.
    // `AUTH_FAIL` is the code that `ClienteApiMessages` gives for wrong credentials.
    expect(error).toBeInstanceOf(HttpErrorResponse);
    expect(error).toMatchObject({ status: 401, error: { errorCode: 'AUTH_FAIL' } });
  });

  it('give the orders of a customer with real dates and the fee that the order paid', async () => {
    const { data: token } = await firstValueFrom(
      TestBed.inject(ClienteApiService).login(filialId, {
        usuario: 'ana@loja.localhost',
        password: '123456',
      }),
    );
    // The customer's token takes the place of the visitor's, while `sessao-id` stays.
    headers = { ...headers, Authorization: `Bearer ${token}` };
    const { data } = await firstValueFrom(TestBed.inject(CompraApiService).getCompras(filialId));
    // JSON has no type for dates, so a `Date` here shows that the service has converted the text.
    expect(data[0].created).toBeInstanceOf(Date);
    expect(data[0].tipo_entrega).toMatchObject({ frete: data[0].frete, desconto: 0 });
  });
});
