import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Carrinho } from '@core/records/carrinho';
import type { CompraEmProcesso } from '@core/records/compra';
import type { CentroDistribuicao } from '@core/records/filial';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoActions } from '@state/cart/carrinho/carrinho.actions';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CARRINHO_KEY, carrinhoReducer } from '@state/cart/carrinho/carrinho.reducer';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { DialogConfig, DialogService, Resposta } from '@ui/dialog/dialog.service';
import {
  BehaviorSubject,
  combineLatest,
  firstValueFrom,
  map,
  Observable,
  of,
  Subject,
  throwError,
} from 'rxjs';
import { PerguntasFacade } from '../perguntas/perguntas.facade';
import { ContinuarComprandoEffects } from './continuar-comprando.effects';
import { CriarCompraEffects } from './criar-compra.effects';
import { CriarCompraService } from './criar-compra.service';
import { TaxaServicoEffects } from './taxa-servico.effects';

const compra = (id: number) => ({ id, tipo_entrega: { id: 35 } }) as CompraEmProcesso;
const carrinho = { carrinho_id: 9, quantidade: 3, preco: 40 } as Carrinho;
const semResposta = throwError(() => new HttpErrorResponse({ status: 0 }));
const recusa = (error: string) =>
  throwError(() => new HttpErrorResponse({ status: 400, error: { error } }));

/** A customer of the phone who has chosen all that a purchase needs. */
function open() {
  const cd$ = new BehaviorSubject({ id: 12, loja_autonoma: false } as CentroDistribuicao);
  const endereco$ = new BehaviorSubject<{ id: number } | null>({ id: 2001 });
  const tipo$ = new BehaviorSubject<object | null>({ id: 31, horarios_formatados: [{ key: 'a' }] });
  const horario$ = new BehaviorSubject<{ key: string } | null>({ key: 'a' });
  const falta$ = new BehaviorSubject(false);
  const conferido$ = new Subject<void>();
  const isDesktop = vi.fn(() => false);
  const perguntar = vi.fn<(config: DialogConfig) => Promise<Resposta>>().mockResolvedValue('sim');
  const api = {
    criarCompra: vi.fn(() => of({ data: compra(70) })),
    getCompraEmProcesso: vi.fn((): Observable<{ data: CompraEmProcesso } | null> => of(null)),
    repetirCompra: vi.fn(() => of({ data: { carrinho } })),
    continuarComprando: vi.fn(() => of({})),
    getTaxaServico: vi.fn(() => of({ valor_taxa: 2.9, mensagem: '' })),
  };
  const salvarRespostas = vi.fn();
  const setCarrinho = vi.fn();
  let token = 'abc';
  TestBed.configureTestingModule({
    imports: [CompraEmProcessoProviderModule],
    providers: [
      provideStore(),
      provideState(CARRINHO_KEY, carrinhoReducer),
      provideEffects(CriarCompraEffects, ContinuarComprandoEffects, TaxaServicoEffects),
      provideRouter([]),
      { provide: CompraApiService, useValue: api },
      { provide: ClienteTokenService, useValue: { getToken: () => token } },
      {
        provide: CdFacade,
        useValue: {
          filialECdSelecionado$: combineLatest([of({ id: 5 }), cd$]),
          isLojaAutonoma$: cd$.pipe(map((cd) => cd.loja_autonoma)),
        },
      },
      {
        provide: EnderecoFacade,
        useValue: { enderecoEntrega$: endereco$, semEndereco$: endereco$.pipe(map((e) => !e)) },
      },
      {
        provide: TipoEntregaFacade,
        useValue: { tipoEntregaSelecionado$: tipo$, horarioSelecionado$: horario$ },
      },
      {
        provide: CarrinhoFacade,
        useValue: {
          carrinho$: of(carrinho),
          verificarItens$: conferido$,
          verificaItensDesativados: () => queueMicrotask(() => conferido$.next()),
          getCarrinho: vi.fn(),
          setCarrinho,
        },
      },
      {
        provide: CarrinhoItensFacade,
        useValue: { getItensCarrinho: vi.fn(), parado$: of(true) },
      },
      {
        provide: PerguntasFacade,
        useValue: {
          temPerguntaObrigatoriaSemResposta$: falta$,
          salvarRespostas,
          pularPerguntas: vi.fn(),
        },
      },
      { provide: LoadingFacade, useValue: { setLoading: vi.fn(), disableLoading: vi.fn() } },
      { provide: LayoutUtilsService, useValue: { isDesktop } },
      { provide: DialogService, useValue: { perguntar } },
    ],
  });
  const store = TestBed.inject(Store);
  store.dispatch(CarrinhoActions.setCarrinho({ carrinho }));
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  return {
    api,
    cd$,
    endereco$,
    horario$,
    falta$,
    isDesktop,
    perguntar,
    salvarRespostas,
    setCarrinho,
    store,
    service: TestBed.inject(CriarCompraService),
    facade: TestBed.inject(CompraEmProcessoFacade),
    sair: () => (token = ''),
    titulos: () => perguntar.mock.calls.map(([{ title }]) => title),
    visitadas: () => navigate.mock.calls.map(([page]) => String(page)),
  };
}

it('a press makes one purchase of the cart, and leads to the payment', async () => {
  const shop = open();
  const criada = shop.service.criar();
  void shop.service.criar();
  await criada;
  expect(shop.service.isCriando()).toBe(false);
  expect(shop.api.getTaxaServico).toHaveBeenCalledExactlyOnceWith(40, 5, 12);
  expect(shop.api.criarCompra).toHaveBeenCalledExactlyOnceWith(5, 12, {
    carrinho_id: 9,
    data_entrega: 'a',
    data_original_entrega: 'a',
    endereco_id: 2001,
    tipo_entrega_id: 31,
    taxa_de_servico: 2.9,
  });
  expect(shop.salvarRespostas).toHaveBeenCalledWith(70);
  expect(shop.visitadas()).toEqual(['/pagamento']);
});

it('a visitor logs in first', async () => {
  const shop = open();
  shop.sair();
  await shop.service.criar();
  expect(shop.visitadas()).toEqual(['/login?redirectTo=%2F']);
  expect(shop.api.criarCompra).not.toHaveBeenCalled();
});

type Shop = ReturnType<typeof open>;
it.each<[string, (shop: Shop) => void, string, string]>([
  [
    'a slot',
    ({ horario$ }) => horario$.next(null),
    'Você não escolheu',
    '/entrega-retirada/alterar',
  ],
  [
    'a slot that is offered',
    ({ horario$ }) => horario$.next({ key: 'b' }),
    'Você não escolheu',
    '/entrega-retirada/alterar',
  ],
  [
    'an answer',
    ({ falta$ }) => falta$.next(true),
    'Você deixou de responder',
    '/resumo-compra/perguntas',
  ],
  [
    'an address',
    ({ endereco$ }) => endereco$.next(null),
    'Você ainda não tem um endereço',
    '/minha-conta/endereco',
  ],
])('without %s the customer is led to it, and may press again', async (_, change, titulo, page) => {
  const shop = open();
  change(shop);
  await shop.service.criar();
  expect(shop.service.isCriando()).toBe(false);
  expect(shop.api.criarCompra).not.toHaveBeenCalled();
  expect(shop.titulos()).toEqual([expect.stringContaining(titulo)]);
  expect(shop.visitadas()).toEqual([expect.stringContaining(page)]);
});

it('a wide window asks the questions later', async () => {
  const shop = open();
  shop.falta$.next(true);
  shop.isDesktop.mockReturnValue(true);
  await shop.service.criar();
  expect(shop.visitadas()).toEqual(['/pagamento']);
});

it.each([
  ['was made', semResposta, 70, '/pagamento', []],
  ['was not made', semResposta, null, '/home', ['Não foi possível efetuar a compra']],
  ['was made in another window', recusa('Já existe'), 70, '/pagamento', []],
])('a purchase of which nobody has told %s', async (_, resposta, id, page, titulos) => {
  const shop = open();
  shop.api.criarCompra.mockReturnValue(resposta);
  shop.api.getCompraEmProcesso.mockReturnValue(of(id ? { data: compra(id) } : null));
  await shop.service.criar();
  expect(shop.titulos()).toEqual(titulos);
  await vi.waitFor(() => expect(shop.visitadas()).toEqual([page]));
});

it('one purchase ends before the next is made, also one that nobody could tell of', async () => {
  const shop = open();
  shop.api.criarCompra.mockReturnValueOnce(semResposta);
  shop.api.getCompraEmProcesso.mockReturnValueOnce(semResposta);
  await shop.service.criar();
  expect(shop.api.continuarComprando).not.toHaveBeenCalled();
  shop.api.getCompraEmProcesso.mockReturnValue(of({ data: compra(60) }));
  await shop.service.criar();
  expect(shop.api.continuarComprando).toHaveBeenCalledExactlyOnceWith(5, 60);
  expect(shop.salvarRespostas).toHaveBeenCalledExactlyOnceWith(70);

  shop.api.getCompraEmProcesso.mockReturnValue(of({ data: compra(70) }));
  shop.api.criarCompra.mockReturnValue(recusa('Em falta'));
  shop.api.continuarComprando.mockImplementation(() => {
    shop.api.getCompraEmProcesso.mockReturnValue(of(null));
    return of({});
  });
  await shop.service.criar();
  expect(shop.api.continuarComprando).toHaveBeenLastCalledWith(5, 70);
  expect(await firstValueFrom(shop.facade.compraEmProcesso$)).toBeNull();
});

it('a refusal is told in the words of the store', async () => {
  const shop = open();
  shop.api.criarCompra.mockReturnValue(recusa('Valor <abaixo> do mínimo'));
  await shop.service.criar();
  expect(shop.perguntar.mock.calls[0][0].subTitle).toBe('Valor &lt;abaixo&gt; do mínimo');
});

it.each([
  [false, true, '/resumo-compra'],
  [true, false, '/loja'],
])('back from the payment (wide: %s) the cart is there (before: %s)', async (wide, tem, page) => {
  const shop = open();
  shop.isDesktop.mockReturnValue(wide);
  if (!tem) shop.store.dispatch(CarrinhoActions.resetCarrinho());
  shop.store.dispatch(CompraEmProcessoActions.getCompraEmProcessoSuccess({ compra: compra(70) }));
  shop.facade.recriarCarrinhoContinuarComprando(70, 5, 12);
  expect(shop.setCarrinho).toHaveBeenCalledTimes(tem ? 0 : 1);
  expect(shop.api.continuarComprando).toHaveBeenCalledExactlyOnceWith(5, 70);
  expect(await firstValueFrom(shop.facade.compraEmProcesso$)).toBeNull();
  expect(shop.visitadas()).toEqual([page]);
});
