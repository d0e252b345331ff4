/*
 * Sets up the cart's state in `TestBed` on top of a `CartServer`, with mocks for dialogs,
 * messages, analytics and navigation. `openCart` puts a branch, its parameters and centre 1 into
 * the store and then returns the handles of a test. A press goes through
 * `AtualizarCarrinhoService`, `passar` moves the clock so that answers can arrive, and `tela()`
 * then shows what the state holds, to be compared with `server.quantidades()`. `login` and
 * `lerCliente` do the first half of their work and return a function for the second.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Cliente } from '@core/records/cliente';
import type { CentroDistribuicao, Filial, ParametrosFilial } from '@core/records/filial';
import { ENVIRONMENT } from '@core/settings/environment';
import { provideState, provideStore, Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { SessaoApiService } from '@services/store/sessao-api.service';
import { AtualizarCarrinhoService } from '@state/cart/carrinho-itens/atualizar-carrinho.service';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { BucketsStoreModule } from '@state/context/buckets/buckets-store.module';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import {
  CENTRO_DISTRIBUICAO_KEY,
  centroDistribuicaoReducer,
} from '@state/context/centro-distribuicao/centro-distribuicao.reducer';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { CLIENTE_KEY, clienteReducer } from '@state/context/cliente/cliente.reducer';
import { logoutMetaReducer } from '@state/context/cliente/logout.meta-reducer';
import { CompraEmProcessoProviderModule } from '@state/context/compra-em-processo/compra-em-processo-provider.module';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { FilialActions } from '@state/context/filial/filial.actions';
import { FILIAL_KEY, filialReducer } from '@state/context/filial/filial.reducer';
import { ParametrosStoreModule } from '@state/context/parametros/parametros-store.module';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { DialogConfig, DialogService, Resposta } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { ModalService } from '@ui/modal/modal.service';
import { of } from 'rxjs';
import { CartServer } from './cart-server';

/**
 * Just these two fields are filled; the cast hides that the rest of the record is undefined.
 */
export const cd = (id: number, loja_autonoma = false) =>
  ({ id, loja_autonoma }) as CentroDistribuicao;

/**
 * A shop with its cart: the real state, effects and gate, and a server whose answers take as long
 * as the test says. Time is the test's own.
 */
export function openCart({ permitirCarrinhoAnonimo = true } = {}) {
  // Comes first, so that timers started while the shop is being built run on the fake clock too.
  // The `afterEach` in clean-window.ts brings the real ones back.
  vi.useFakeTimers();
  // One object serves as both `CarrinhoService` and `CompraApiService`, so both work on the same
  // carts and their calls stand in one log, in order.
  const server = new CartServer();
  // Every question gets "sim" at once unless the test sets another answer on this mock.
  const perguntar = vi.fn<(config: DialogConfig) => Promise<Resposta>>().mockResolvedValue('sim');
  const analytics = { addToCarrinho: vi.fn(), removerDoCarrinho: vi.fn() };
  const messages = {
    openSuccessMessage: vi.fn(),
    openPageMessage: vi.fn(),
    openErrorMessage: vi.fn(),
    openInfoMessage: vi.fn(),
  };
  // No purchase is in process, this is known from the start, and ending one succeeds.
  const compraEmProcesso = {
    compraEmProcesso$: of(null),
    isLoaded$: of(true),
    encerrarCompra: async () => true,
  };
  // Changes are allowed until a test makes this mock return false.
  const podeAlterarCarrinho = vi.fn(() => true);
  TestBed.configureTestingModule({
    imports: [
      BucketsStoreModule,
      ParametrosStoreModule,
      CarrinhoItensStoreModule,
      CompraEmProcessoProviderModule,
    ],
    providers: [
      provideStore({}, { metaReducers: [logoutMetaReducer] }),
      provideState(FILIAL_KEY, filialReducer),
      provideState(CENTRO_DISTRIBUICAO_KEY, centroDistribuicaoReducer),
      provideState(CLIENTE_KEY, clienteReducer),
      provideRouter([]),
      { provide: ENVIRONMENT, useValue: {} },
      { provide: CarrinhoService, useValue: server },
      { provide: CompraApiService, useValue: server },
      {
        provide: SessaoApiService,
        useValue: { getSessaoId: () => of({ data: { sessao_id: 'sessao' } }) },
      },
      { provide: AnalyticsFacade, useValue: analytics },
      { provide: CompraEmProcessoService, useValue: { podeAlterarCarrinho } },
      { provide: CompraEmProcessoFacade, useValue: compraEmProcesso },
      { provide: LayoutUtilsService, useValue: { isDesktop: () => false } },
      { provide: ModalService, useValue: { clearIfAllowed: async () => undefined } },
      { provide: DialogService, useValue: { perguntar, isOpened: () => false } },
      { provide: MessageService, useValue: messages },
    ],
  });
  // The first `inject` creates the injector, after which `TestBed` accepts no more providers. All
  // configuration has to stand above this line.
  const store = TestBed.inject(Store);
  // Navigation is recorded and reported as successful. The router has no routes, so a real one to
  // some page would fail.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  const service = TestBed.inject(AtualizarCarrinhoService);
  // Holds the newest index that the facade has sent. It is handed out through functions, since a
  // plain property would keep the value from the moment `openCart` returned.
  let indice: ProdutosNoCarrinho = {};
  TestBed.inject(CarrinhoItensFacade).produtosNoCarrinho$.subscribe((atual) => (indice = atual));

  // The store has the branch, the parameters and the centre before the test gets its handles, so
  // the first press already finds them. The server's carts are empty at this point.
  store.dispatch(
    FilialActions.getFilialPorOrvalisFilialIdSuccess({
      filial: { id: 5 } as Filial,
      fidelidade: { configuracoes: {} },
      possui_loja_autonoma: false,
    }),
  );
  TestBed.inject(ParametrosFacade).setParametros({
    permitir_carrinho_anonimo: permitirCarrinhoAnonimo,
  } as ParametrosFilial);
  store.dispatch(CentroDistribuicaoActions.getCdPorIdSuccess({ cd: cd(1) }));

  // `login` and `lerCliente` return this without calling it, so that a test can let time pass or
  // press buttons between the token and the customer's record.
  const receberCliente = () =>
    store.dispatch(
      ClienteActions.getClienteSuccess({
        cliente: { id: 1 } as Cliente,
        token: 't',
        requestConsultaSms: false,
        validarPin: false,
      }),
    );
  // The async variant also lets promises settle between timers, which answers of dialogs need. A
  // call with the usual delays takes 20 ms, so the default leaves room for several in a row.
  const passar = (ms = 1000) => vi.advanceTimersByTimeAsync(ms);
  return {
    analytics,
    messages,
    navigate,
    perguntar,
    podeAlterarCarrinho,
    server,
    store,
    passar,
    /** Quantities as the product cards show them. */
    tela: () =>
      Object.fromEntries(Object.entries(indice).map(([id, entrada]) => [id, entrada?.quantidade])),
    indice: () => indice,
    /** The customer presses "+" or "-" on a product's card. */
    pressionar(produto_id: number, passo = 1) {
      // Counts from what the state shows, not from what the server has. With 3 in the cart, "-"
      // asks for 2; a product that is not there counts as 0, so "+" asks for 1, with the product's
      // id in place of an item id.
      const { item_id = produto_id, quantidade = 0 } = indice[produto_id] ?? {};
      service.setItemCarrinho({
        event: { type: passo > 0 ? 'click' : 'decrementClick' },
        quantity: quantidade + passo,
        produto: { produto_id, item_id, descricao: `Produto ${produto_id}` },
      });
    },
    /** The login in two steps, as the customer's state takes them. */
    login(redirectTo?: string) {
      // Owner and token change before the dispatch, because the action may set off requests at
      // once and these must reach the customer's cart. Calls already under way still go to the
      // visitor's.
      server.dono = 'cliente';
      TestBed.inject(ClienteTokenService).take('t');
      store.dispatch(ClienteActions.loginSuccess({ token: 't', redirectTo }));
      return receberCliente;
    },
    /** The customer's record is read without a login of this tab. */
    lerCliente() {
      // The same order as in `login`; just the action differs, and there is no address to go to
      // afterwards.
      server.dono = 'cliente';
      TestBed.inject(ClienteTokenService).take('t');
      store.dispatch(ClienteActions.getClienteData({ token: 't' }));
      return receberCliente;
    },
  };
}
