/*
 * Checks that a customer's command takes effect exactly once, even if the request or its answer is
 * lost or the button is pressed twice. Loja plays the back end: it keeps the data, refuses what
 * can't be done twice, and loses changes on demand. Each row of COMANDOS names an action, the
 * action of its success, and what Loja must hold afterwards. The commands run through the store
 * and its effects, and the result is read from Loja, not from the store.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { CompraStatus } from '@core/enums';
import type { Endereco } from '@core/records/cliente';
import type { Compra, CompraEmProcesso } from '@core/records/compra';
import type { Lista } from '@core/records/lista';
import type { CartaoSalvo } from '@core/records/pagamento';
import { provideEffects } from '@ngrx/effects';
import { Action, ActionCreator, provideState, provideStore, Store } from '@ngrx/store';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { ListaApiService } from '@services/store/lista-api.service';
import { CartoesWsService } from '@services/ws/cartoes-ws.service';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom, map, of, switchMap, throwError, timer } from 'rxjs';
import { openLoja } from '../testing/loja-server';
import { ask } from './base/ask';
import { CartStateModule } from './cart/cart-state.module';
import { CepFacade } from './context/cep/cep.facade';
import { ClienteCelularEffects } from './context/cliente/cliente-celular.effects';
import { ClienteActions } from './context/cliente/cliente.actions';
import { PreferenciasService } from './context/cliente/preferencias.service';
import { CompraEmProcessoFacade } from './context/compra-em-processo/compra-em-processo.facade';
import { CompraEmProcessoActions } from './context/compra-em-processo/compra-em-processo.actions';
import {
  COMPRA_EM_PROCESSO_KEY,
  compraEmProcessoReducer,
} from './context/compra-em-processo/compra-em-processo.reducer';
import { FilialFacade } from './context/filial/filial.facade';
import { ParametrosFacade } from './context/parametros/parametros.facade';
import { EnderecoActions, type EnderecoParaSalvar } from './delivery/endereco/endereco.actions';
import { EnderecoEffects } from './delivery/endereco/endereco.effects';
import { ENDERECO_KEY, enderecoReducer } from './delivery/endereco/endereco.reducer';
import { ListaActions } from './lists/lista/lista.actions';
import { ListaEffects } from './lists/lista/lista.effects';
import { LISTA_KEY, listaReducer } from './lists/lista/lista.reducer';
import { CompraActions } from './orders/compra/compra.actions';
import { CompraStoreModule } from './orders/compra/compra-store.module';
import { CartaoActions } from './purchase/cartao/cartao.actions';
import { CartaoEffects } from './purchase/cartao/cartao.effects';
import { CARTAO_KEY, cartaoReducer } from './purchase/cartao/cartao.reducer';

/**
 * Status 0 is what Angular's HTTP client reports when no answer arrives. It leaves open whether
 * the change was made.
 */
const SEM_RESPOSTA = { status: 0, error: null };
/**
 * Here the server did answer, so it is certain that nothing was changed.
 */
const RECUSA = { status: 400, error: { message: 'Não encontrado' } };

/** What a customer has at the branch. Nothing can be taken away, cancelled or validated twice. */
class Loja {
  listas = [{ lista_id: 1, nome: 'Feira' }] as Lista[];
  enderecos = [{ id: 1, titulo: 'Casa' }] as Endereco[];
  cartoes = [{ id: 1 }] as CartaoSalvo[];
  compra = { id: 1, compra_status_id: CompraStatus.EM_SEPARACAO } as Compra;
  codigo = '123456';
  /** What becomes of the next changes. */
  perdas: ('pedido' | 'resposta')[] = [];

  /**
   * The data is read when the timer fires, not when the method is called, so a lookup sees the
   * changes made in between. Reads never use up an entry of perdas.
   */
  private readonly ler = <T>(data: () => T) => timer(0).pipe(map(data));

  private readonly mudar = <T>(mudanca: () => T | undefined) =>
    timer(0).pipe(
      switchMap(() => {
        // Each change takes one entry from the front. With an empty list this is undefined, and
        // the change goes through normally.
        const perda = this.perdas.shift();
        // A lost 'pedido' never reaches the data. A lost 'resposta' does: the new list 'Festa' is
        // then stored although the caller sees the same error in both cases.
        const resposta = perda === 'pedido' ? undefined : mudanca();
        // Comes before the test for a refusal, since a lost answer hides a refusal too.
        if (perda) return throwError(() => SEM_RESPOSTA);
        // undefined is the sign of a refusal, so a change that succeeds must return something
        // else.
        return resposta === undefined ? throwError(() => RECUSA) : of(resposta);
      }),
    );

  /**
   * Takes the first match out of the array itself and returns it in an array of one. When nothing
   * matches the result is undefined, so a second removal of the same id is refused. It needs the
   * field's own array; a copy would leave Loja unchanged.
   */
  private readonly tirar = <T>(itens: T[], is: (item: T) => boolean) =>
    itens.some(is) ? itens.splice(itens.findIndex(is), 1) : undefined;

  readonly services = [
    {
      provide: ListaApiService,
      useValue: {
        // Hands out a copy, so that a later push or splice in Loja doesn't alter an array the
        // store already holds.
        getMinhasListas: () => this.ler(() => ({ data: [...this.listas] })),
        getListasCompartilhadas: () => this.ler(() => ({ data: [] })),
        criarLista: (_f: number, _cd: number, { nome }: Lista) =>
          this.mudar(() => {
            // The new id follows from the length: with one list stored, the next gets 2. This
            // stays unique here because no row creates something after a removal.
            const data = { lista_id: this.listas.length + 1, nome } as Lista;
            this.listas.push(data);
            return { data };
          }),
        editarLista: (_f: number, _cd: number, { lista_id, nome }: Lista) =>
          this.mudar(() => {
            // Renaming to the same name again changes nothing and is answered like the first time,
            // unlike a removal.
            this.listas = this.listas.map((l) => (l.lista_id === lista_id ? { ...l, nome } : l));
            return { data: { lista_id, nome } };
          }),
        excluirLista: (_f: number, id: number) =>
          this.mudar(() => this.tirar(this.listas, ({ lista_id }) => lista_id === id)),
      },
    },
    {
      provide: ClienteApiService,
      useValue: {
        getEnderecosCliente: () => this.ler(() => [...this.enderecos]),
        getEnderecosEntrega: () => this.ler(() => [...this.enderecos]),
        addEnderecoCliente: (_f: number, novo: EnderecoParaSalvar) =>
          this.mudar(() => {
            // Ids are given as for the lists, so the address added beside 'Casa' gets 2. Nothing
            // stops a second address with the same title, which is how a repeated request would
            // show.
            const endereco = { ...novo, id: this.enderecos.length + 1 } as Endereco;
            this.enderecos.push(endereco);
            return endereco;
          }),
        // Turns the removed item into a plain true, while undefined passes through and remains a
        // refusal.
        deleteEnderecoCliente: (id: number) =>
          this.mudar(() => this.tirar(this.enderecos, (endereco) => endereco.id === id) && true),
        validarOTP: (_f: number, codigo: string) =>
          this.mudar(() => {
            // A wrong code is refused, and so is the right one once it has been used up by the
            // next line. From then on consultaSolicitacaoSMS reports the number as validated,
            // which is how a lost answer can be looked up.
            if (codigo !== this.codigo) return undefined;
            this.codigo = '';
            return { telefone_celular: '11' };
          }),
        consultaSolicitacaoSMS: () => this.ler(() => ({ telefone_celular_validado: !this.codigo })),
        cadastroIncompleto: () => this.ler(() => ({ data: false })),
      },
    },
    {
      provide: CompraApiService,
      useValue: {
        // Spreads the order as it is at the time of the answer, so a lookup after a cancellation
        // shows the new status.
        getCompra: () =>
          this.ler(() => ({ data: { ...this.compra, produtos: [], compra_pagamentos: [] } })),
        cancelarCompra: () =>
          this.mudar(() => {
            // An order can be cancelled once; a repeated request meets this refusal.
            if (this.compra.compra_status_id === CompraStatus.CANCELADA) return undefined;
            this.compra = { ...this.compra, compra_status_id: CompraStatus.CANCELADA };
            return { data: 'Cancelada!' };
          }),
      },
    },
    {
      provide: CartoesWsService,
      useValue: {
        getCartoesSalvos: () => this.ler(() => ({ cartoes: [...this.cartoes] })),
        deletarCartao: (id: number) =>
          this.mudar(() => this.tirar(this.cartoes, (cartao) => cartao.id === id)),
      },
    },
  ];
}

/**
 * The branch is 5, the same id that the FilialFacade of the tests gives.
 */
const COMPRA = {
  id: 2,
  filial_id: 5,
  centro_distribuicao_id: 1,
  tipo_entrega: { id: 1 },
} as CompraEmProcesso;
const SITIO = { titulo: 'Sítio' } as EnderecoParaSalvar;
/**
 * Joins all titles in order, so that duplicates show: an address saved twice would read
 * 'Casa,Sítio,Sítio'.
 */
const titulos = ({ enderecos }: Loja) => enderecos.map(({ titulo }) => titulo).join();
const nomes = ({ listas }: Loja) => listas.map(({ nome }) => nome).join();

/*
 * Not here:
 * - The cart, what goes into it as a whole, the purchase, and the products of a list have back ends
 *   of their own in the tests of their slices.
 * - Messages, reviews, suggestions, exchanges and the end of an account can't be looked up: the
 *   customer reads that they may have arrived.
 * - Changed addresses, passwords, the customer's data, accepted terms, codes by SMS, e-mails, and what is only reported
 *   (clicks, cookies, devices, what was read): twice is as good as once.
 */
const COMANDOS: [
  nome: string,
  comando: Action,
  sucesso: ActionCreator,
  guardado: (loja: Loja) => unknown,
  esperado: unknown,
][] = [
  [
    'a new list',
    ListaActions.criarLista({ novaLista: { nome: 'Festa' } }),
    ListaActions.criarListaSuccess,
    nomes,
    'Feira,Festa',
  ],
  [
    'a second list of the same name',
    ListaActions.criarLista({ novaLista: { nome: 'Feira' } }),
    ListaActions.criarListaSuccess,
    nomes,
    'Feira,Feira',
  ],
  [
    'another name of a list',
    ListaActions.editarLista({ lista: { lista_id: 1, nome: 'Mês' } as Lista }),
    ListaActions.editarListaSuccess,
    nomes,
    'Mês',
  ],
  [
    'the end of a list',
    ListaActions.excluirLista({ listaId: 1 }),
    ListaActions.excluirListaSuccess,
    nomes,
    '',
  ],
  [
    'a new address',
    EnderecoActions.saveEndereco({ endereco: SITIO }),
    EnderecoActions.saveEnderecoSuccess,
    titulos,
    'Casa,Sítio',
  ],
  [
    'the end of an address',
    EnderecoActions.deleteEndereco({ enderecoId: 1 }),
    EnderecoActions.deleteEnderecoSuccess,
    titulos,
    '',
  ],
  [
    'the end of an order',
    CompraActions.cancelarCompra({
      compraId: 1,
      compra_status_id: CompraStatus.EM_SEPARACAO,
      observacao: 'x',
    }),
    CompraActions.cancelarCompraSuccess,
    ({ compra }) => compra.compra_status_id,
    CompraStatus.CANCELADA,
  ],
  [
    'the end of a saved card',
    CartaoActions.deletarCartao({ id: 1 }),
    CartaoActions.deletarCartaoSuccess,
    ({ cartoes }) => cartoes.length,
    0,
  ],
  [
    'the validation of a mobile number',
    ClienteActions.validarOTP({ code: '123456', msg: '' }),
    ClienteActions.validarOTPSuccess,
    ({ codigo }) => codigo,
    '',
  ],
];

// Each row gets a group of its own with the same three tests, named after its first entry.
describe.each(COMANDOS)('%s', (_, comando, sucesso, guardado, esperado) => {
  let loja: Loja;
  const openErrorMessage = vi.fn();
  // True when ask comes back with an answer. The spread gives each press an action object of its
  // own instead of sharing the one in the table.
  const pedir = async () => !!(await ask(TestBed.inject(Store), { ...comando }, sucesso)).answer;

  beforeEach(async () => {
    // Commands change the arrays and use up perdas, so each test needs a new Loja. The message
    // mock is shared by the tests of a group and has its calls cleared instead.
    loja = new Loja();
    openErrorMessage.mockReset();
    const contexto = openLoja();
    TestBed.configureTestingModule({
      imports: [CartStateModule, CompraStoreModule],
      providers: [
        ...contexto.providers,
        ...loja.services,
        provideRouter([]),
        provideStore(),
        provideState(LISTA_KEY, listaReducer),
        provideState(ENDERECO_KEY, enderecoReducer),
        provideState(CARTAO_KEY, cartaoReducer),
        provideState(COMPRA_EM_PROCESSO_KEY, compraEmProcessoReducer),
        provideEffects(ListaEffects, EnderecoEffects, CartaoEffects, ClienteCelularEffects),
        { provide: FilialFacade, useValue: { filial$: of({ id: 5 }), filialId$: of(5) } },
        { provide: CepFacade, useValue: { validarCepAtendidoPelaFilial: vi.fn() } },
        { provide: PreferenciasService, useValue: { getPreferencias: () => of(null) } },
        { provide: CompraEmProcessoFacade, useValue: { getCompraEmProcesso: vi.fn() } },
        { provide: ParametrosFacade, useValue: { pinAtivo$: of(false) } },
        { provide: MessageService, useValue: { openErrorMessage, openSuccessMessage: vi.fn() } },
      ],
    });
    contexto.entrar(1);
    // A customer changes what is on screen.
    const store = TestBed.inject(Store);
    store.dispatch(ListaActions.loadListas());
    // Put into the store directly, because the facade of the purchase in process is a mock that
    // loads nothing.
    store.dispatch(CompraEmProcessoActions.getCompraEmProcessoSuccess({ compra: COMPRA }));
    // Loja answers reads through timer(0); this pause lets the answers arrive, so that the command
    // starts from a loaded state.
    await firstValueFrom(timer(10));
  });

  it('is done although its answer is lost', async () => {
    // The change is made, but the caller gets SEM_RESPOSTA, so success can only be known by
    // looking it up. A blind repeat would be refused for a removal, and would leave
    // 'Feira,Festa,Festa' for a new list.
    loja.perdas = ['resposta'];
    expect(await pedir()).toBe(true);
    expect(guardado(loja)).toBe(esperado);
    // The customer must not read of an error for something that was done.
    expect(openErrorMessage).not.toHaveBeenCalled();
  });

  it('is done at the second try when the first has been lost', async () => {
    loja.perdas = ['pedido'];
    // Nothing has changed in Loja, so this try has to count as failed. For the second list named
    // 'Feira' that means the one already there must not be taken for the new one.
    expect(await pedir()).toBe(false);
    // perdas is empty by now, so the same command goes through.
    expect(await pedir()).toBe(true);
    expect(guardado(loja)).toBe(esperado);
  });

  it('is done once by two presses at the same time', async () => {
    // Both presses come before the timer of Loja fires. One answer is enough, since the other
    // press may be ignored while the first is under way.
    expect(await Promise.all([pedir(), pedir()])).toContain(true);
    expect(guardado(loja)).toBe(esperado);
    // A second removal sent to Loja would be refused, and its error message would show up here
    // even though the data looks right.
    expect(openErrorMessage).not.toHaveBeenCalled();
  });
});
