/*
 * Runs the real reducer, effects and facade of the delivery types in an NgRx store, with the API
 * and the neighbouring facades replaced by mocks. The tests push new values into the subjects for
 * address, store, cart, customer and purchase, then read the result back through the facade. API
 * answers are queued before the call that uses them, and a Subject stands for an answer that is
 * still on its way. The subjects live as long as the describe block, while the TestBed is built
 * anew for each test.
 */
import { TestBed } from '@angular/core/testing';
import { type Navigation, provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Carrinho } from '@core/records/carrinho';
import type { Endereco } from '@core/records/cliente';
import type { Horario, TipoEntrega } from '@core/records/entrega';
import type { CentroDistribuicao } from '@core/records/filial';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { TipoEntregaApiService } from '@services/store/tipo-entrega-api.service';
import { CarrinhoItensActions } from '@state/cart/carrinho-itens/carrinho-itens.actions';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { PreferenciasService } from '@state/context/cliente/preferencias.service';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { MessageService } from '@ui/message/message.service';
import { BehaviorSubject, combineLatest, firstValueFrom, map, of, Subject, throwError } from 'rxjs';
import { EnderecoActions } from '../endereco/endereco.actions';
import { EnderecoFacade } from '../endereco/endereco.facade';
import { TipoEntregaSelecionadaEffects } from './tipo-entrega-selecionada.effects';
import { TipoEntregaEffects } from './tipo-entrega.effects';
import { TipoEntregaFacade } from './tipo-entrega.facade';
import { TIPO_ENTREGA_KEY, tipoEntregaReducer } from './tipo-entrega.reducer';

/**
 * Only the key is filled in; the tests tell slots apart by it.
 */
const slot = (key: string) => ({ key }) as Horario;
const agenda = (...keys: string[]) => ({
  horarios_formatados: keys.map(slot),
  horarios_formatados_calendario: keys.map(slot),
});
/**
 * The two ids differ on purpose, so that a test can tell which one was sent: tipo(32) has
 * tipo_entrega_id 2. Without keys the type comes with empty slot lists.
 */
const tipo = (id: number, ...keys: string[]) =>
  ({ id, tipo_entrega_id: id - 30, ...agenda(...keys) }) as TipoEntrega;
/**
 * Cold, so it can be handed out repeatedly and fails afresh for each subscriber.
 */
const refused = throwError(() => ({ status: 400, message: 'Bad Request' }));

describe('the types of delivery', () => {
  // These subjects replay their last value, so effects that subscribe late still see the current
  // address, store, cart and customer.
  const endereco$ = new BehaviorSubject<Endereco | null>(null);
  const cd$ = new BehaviorSubject({} as CentroDistribuicao);
  const carrinho$ = new BehaviorSubject({} as Carrinho);
  const compra$ = new BehaviorSubject<object | null>(null);
  const isLogged$ = new BehaviorSubject(true);
  const cliente$ = new BehaviorSubject<object | null>(null);
  const isTelevendas = vi.fn();
  const api = {
    getTiposEntregasEndereco: vi.fn(),
    getTipoEntrega: vi.fn(),
    getTipoEntregaPadrao: vi.fn(),
    getHorarios: vi.fn(),
  };
  const loading = { setLoading: vi.fn(), disableLoading: vi.fn() };
  const openErrorMessage = vi.fn();
  const setIsEntrega = vi.fn();
  const isDesktop = vi.fn();
  let store: Store;
  let facade: TipoEntregaFacade;
  let navigate: ReturnType<typeof vi.spyOn>;

  // Emits a new object even for the same id; the postcode stays the same whatever the address.
  const moraEm = (id: number) => endereco$.next({ id, cep: '04101300' } as Endereco);
  const compraEm = (id: number, loja_autonoma = false) =>
    cd$.next({ id, loja_autonoma } as CentroDistribuicao);
  /** Ids of the types, with their slots. */
  const tipos = async () =>
    (await firstValueFrom(facade.tiposEntregas$)).map(({ id, horarios_formatados }) =>
      [id, ...horarios_formatados.map(({ key }) => key)].join(' '),
    );
  // Both parts are undefined when nothing is chosen, because the facade then gives null for them.
  const escolha = async () => {
    const [tipo, horario] = await firstValueFrom(facade.tipoEntregaEHorarioSelecionados$);
    return [tipo?.id, horario?.key];
  };
  // The answer must be queued before the facade asks, since of() replies synchronously. If the
  // facade doesn't ask yet, the answer stays queued for the next request.
  const offer = (...oferta: TipoEntrega[]) => {
    api.getTiposEntregasEndereco.mockReturnValueOnce(of(oferta));
    facade.getTiposEntregasEndereco();
  };

  beforeEach(() => {
    // Also drops answers queued with mockReturnValueOnce and left unused, which would otherwise
    // reach the next test. Afterwards isTelevendas and isDesktop return undefined, which counts as
    // no.
    vi.resetAllMocks();
    // The starting point that the expected API arguments refer to: address 2001, store 12 of
    // branch 5, 8 items in the cart, customer 1001 and no purchase in progress.
    moraEm(2001);
    compraEm(12);
    carrinho$.next({ quantidade: 8 } as Carrinho);
    compra$.next(null);
    cliente$.next({ id: 1001 });
    // The subjects have to hold their starting values before the effects are created and subscribe
    // to them. The postcode facade emits null and then true, so the effects also pass through the
    // state where the postcode isn't known yet.
    TestBed.configureTestingModule({
      providers: [
        provideStore(),
        provideState(TIPO_ENTREGA_KEY, tipoEntregaReducer),
        provideEffects(TipoEntregaEffects, TipoEntregaSelecionadaEffects),
        provideRouter([]),
        { provide: TipoEntregaApiService, useValue: api },
        { provide: FilialFacade, useValue: { filial$: of({ id: 5 }) } },
        { provide: TelevendasTokenService, useValue: { isTelevendas } },
        {
          provide: CdFacade,
          useValue: {
            cd$,
            filialECdSelecionado$: combineLatest([of({ id: 5 }), cd$]),
            isLojaAutonoma$: cd$.pipe(map((cd) => cd.loja_autonoma)),
          },
        },
        { provide: EnderecoFacade, useValue: { enderecoEntrega$: endereco$ } },
        {
          provide: CarrinhoFacade,
          useValue: {
            carrinho$,
            qtdItensCarrinho$: carrinho$.pipe(map(({ quantidade }) => quantidade)),
          },
        },
        { provide: ClienteFacade, useValue: { cliente$, isLogged$ } },
        { provide: CompraEmProcessoProviderFacade, useValue: { compraEmProcesso$: compra$ } },
        {
          provide: CepFacade,
          useValue: { cepAtendido$: of(null, true), apenasRetirada$: of(false) },
        },
        {
          provide: PreferenciasService,
          useValue: { setIsEntrega, getPreferencias: () => of(null) },
        },
        { provide: LoadingFacade, useValue: loading },
        { provide: LayoutUtilsService, useValue: { isDesktop } },
        { provide: MessageService, useValue: { openErrorMessage } },
      ],
    });
    store = TestBed.inject(Store);
    facade = TestBed.inject(TipoEntregaFacade);
    // No routes are registered, so a real navigation would be rejected; the spy records the target
    // and reports success.
    navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  });

  it('are asked for once a customer has an address and something in the cart', async () => {
    isDesktop.mockReturnValue(true);
    endereco$.next(null);
    cliente$.next(null);
    carrinho$.next({ quantidade: 0 } as Carrinho);
    // Nothing is asked here: there is neither address, customer nor item. The queued answer serves
    // the request further down.
    offer(tipo(31, 'a'));
    moraEm(1);
    // An address and three items are there now, but still no customer.
    carrinho$.next({ quantidade: 3 } as Carrinho);
    expect(api.getTiposEntregasEndereco).not.toHaveBeenCalled();

    moraEm(2001);
    cliente$.next({ id: 1001 });
    // One request in all, with the values of this moment: 3 is the quantity set above, not the 8
    // of the setup.
    expect(api.getTiposEntregasEndereco).toHaveBeenCalledExactlyOnceWith(5, 12, 2001, 3, 0, 'AM');
    expect(await tipos()).toEqual(['31 a']);
    expect(loading.setLoading).toHaveBeenCalledExactlyOnceWith('Carregando tipos de entrega');
    expect(loading.disableLoading).toHaveBeenCalledOnce();
  });

  it.each([
    ['address', () => moraEm(2002), [5, 12, 2002]],
    ['store', () => compraEm(7), [5, 7, 2001]],
  ])('go with the %s, and a late answer is asked for again', async (_, change, asked) => {
    offer(tipo(31, 'a'));
    facade.selectTipoEntrega(31);
    facade.selectHorarioTipoEntrega(slot('a'));

    // This request leaves for store 12 and address 2001 and is still unanswered when one of the
    // two changes.
    const late = new Subject<TipoEntrega[]>();
    api.getTiposEntregasEndereco.mockReturnValueOnce(late).mockReturnValueOnce(of([tipo(33, 'b')]));
    facade.getTiposEntregasEndereco();
    change();
    // The change alone empties the list and the choice, before any new answer arrives.
    expect(await tipos()).toEqual([]);
    expect(await escolha()).toEqual([undefined, undefined]);

    // The answer belongs to the earlier address or store. It is dropped and sets off a second
    // request with the new ids, which brings type 33; if it were stored, the list would show "31
    // a".
    late.next([tipo(31, 'a')]);
    expect(api.getTiposEntregasEndereco.mock.lastCall?.slice(0, 3)).toEqual(asked);
    expect(await tipos()).toEqual(['33 b']);
  });

  it('stay as they are for a purchase in progress, and go when it ends elsewhere', async () => {
    offer(tipo(31, 'a'));
    facade.selectTipoEntrega(31);
    facade.selectHorarioTipoEntrega(slot('a'));
    // From here on the purchase owns the choice: a new store, a migrated distribution centre and a
    // switch to pickup must all leave it alone.
    compra$.next({ id: 70 });
    compraEm(7);
    store.dispatch(CentroDistribuicaoActions.migrarCdSuccess({ cd: cd$.value }));
    facade.setFormaEntrega(false);
    expect(await escolha()).toEqual([31, 'a']);

    // With the purchase gone nothing protects the choice any more, so the types of the former
    // store are cleared too.
    compra$.next(null);
    expect(await tipos()).toEqual([]);
    expect(await escolha()).toEqual([undefined, undefined]);
  });

  it.each([
    ['the way of delivery', () => facade.setFormaEntrega(true), 31],
    [
      'the address',
      () =>
        store.dispatch(
          EnderecoActions.selectEnderecoEntrega({ enderecoEntregaSelecionadoId: 2001 }),
        ),
      31,
    ],
    ['the type', () => facade.selectTipoEntrega(33), 33],
    [
      'another quantity',
      () => store.dispatch(CarrinhoItensActions.setItemCarrinhoSuccess({ itens: [] } as never)),
      31,
    ],
  ])('lose the chosen slot when %s is chosen', async (_, choose, left) => {
    offer(tipo(31, 'a'), tipo(33, 'b'));
    facade.selectTipoEntrega(31);
    facade.selectHorarioTipoEntrega(slot('a'));
    choose();
    // Only the row marked 33 keeps a type, the one just chosen. The rows marked 31 expect the type
    // to be gone together with the slot.
    expect(await escolha()).toEqual([left === 33 ? 33 : undefined, undefined]);
  });

  it('get their slots when they are chosen, each its own, and new ones each time', async () => {
    // Four answers are queued in order: slow for 32, b for 33, then novas and e for the later
    // requests of 32.
    const slow = new Subject();
    api.getHorarios.mockReturnValueOnce(slow).mockReturnValueOnce(of(agenda('b')));
    const novas = new Subject();
    api.getHorarios.mockReturnValueOnce(novas).mockReturnValueOnce(of(agenda('e')));
    // Neither type has slots, so choosing one has to fetch them. The zero in tipo_entrega_id
    // checks the fallback to id.
    offer(tipo(32), { ...tipo(33), tipo_entrega_id: 0 });
    facade.selectTipoEntrega(32);
    facade.selectTipoEntrega(33);
    // Type 33 already has its slots and is the chosen one, yet this answer must still land on 32,
    // which asked for it.
    slow.next(agenda('a'));
    // Type 32 is asked for by its tipo_entrega_id, 2, and type 33 by its id, because its
    // tipo_entrega_id is 0.
    expect(api.getHorarios.mock.calls).toEqual([
      [5, 12, 2],
      [5, 12, 33],
    ]);
    expect(await tipos()).toEqual(['32 a', '33 b']);

    // This offer brings 33 with slot c, which replaces b without a request. 32 comes without slots
    // and keeps the a loaded before.
    offer(tipo(32), tipo(33, 'c'));
    facade.selectTipoEntrega(32);
    // The request for 32 is under way; the old slot stays visible until the answer replaces it
    // with d.
    expect(await tipos()).toEqual(['32 a', '33 c']);
    novas.next(agenda('d'));
    expect(await tipos()).toEqual(['32 d', '33 c']);
    // 32 is still chosen and again comes without slots, so the offer itself triggers the fourth
    // request.
    offer(tipo(32), tipo(33, 'c'));
    expect(await tipos()).toEqual(['32 e', '33 c']);
    expect(api.getHorarios).toHaveBeenCalledTimes(4);
  });

  it('get no slots of a store that the customer has left', async () => {
    const late = new Subject();
    api.getHorarios.mockReturnValue(late);
    offer(tipo(32));
    facade.selectTipoEntrega(32);
    // The slots requested for store 12 are still on their way when the store becomes 7.
    compraEm(7);
    offer(tipo(32));
    late.next(agenda('a'));
    // Type 32 exists in the new store as well, so matching by id alone would give it the slots of
    // the old one.
    expect(await tipos()).toEqual(['32']);
  });

  // The last column tells whether the customer is sent to the cart summary. That happens without a
  // purchase in progress, except when a visitor is refused the types.
  it.each([
    ['the agenda', null, 'Serviço indisponível', true],
    ['the agenda', { id: 70 }, 'Serviço indisponível', false],
    ['the types', null, 'Não foi possível carregar', true],
    ['the types', { id: 70 }, 'Não foi possível carregar', false],
    ['the types to a visitor', null, 'Não foi possível carregar', false],
  ])('explain that %s can’t be had (purchase: %j)', async (what, compra, message, leaves) => {
    isLogged$.next(!what.includes('visitor'));
    api.getHorarios.mockReturnValue(refused);
    // The types must load first: the agenda case needs one to choose, and the end of the test
    // checks that a failure doesn't remove them.
    offer(tipo(32));
    compra$.next(compra);
    if (what === 'the agenda') facade.selectTipoEntrega(32);
    else {
      api.getTiposEntregasEndereco.mockReturnValueOnce(refused);
      facade.getTiposEntregasEndereco();
    }
    expect(openErrorMessage).toHaveBeenCalledExactlyOnceWith(expect.stringContaining(message), 2);
    // Flattened, so an empty list means no navigation at all and one entry means exactly one.
    expect(navigate.mock.calls.flat()).toEqual(leaves ? ['/resumo-compra'] : []);
    expect(await tipos()).toEqual(['32']);
    expect(await firstValueFrom(facade.error$)).toContain('não pode ser concluida');
  });

  it('that can’t be had lead nobody away who has gone elsewhere', () => {
    const late = new Subject();
    api.getTiposEntregasEndereco.mockReturnValueOnce(late);
    facade.getTiposEntregasEndereco();
    // Makes sure that the request is really running; otherwise the two checks below would pass
    // without testing anything.
    expect(late.observed).toBe(true);
    // A navigation in progress stands for the customer already leaving the page, so the failure is
    // kept quiet.
    vi.spyOn(TestBed.inject(Router), 'currentNavigation').mockReturnValue({} as Navigation);
    late.error({ status: 500 });
    expect(openErrorMessage).not.toHaveBeenCalled();
    expect(navigate).not.toHaveBeenCalled();
  });

  it.each([
    ['an ordinary store', false, undefined],
    ['an autonomous store', true, 35],
  ])('of a purchase at %s', async (_, autonoma, chosen) => {
    // The answer holds type 35 although 31 is asked for below, which separates choosing by the
    // requested id from taking what came.
    api.getTipoEntrega.mockReturnValue(of([tipo(35, 'a')]));
    compraEm(8, autonoma);
    compra$.next({ filial_id: 5, centro_distribuicao_id: 9 });
    facade.getTipoEntrega(31, 2001, 8);
    // The distribution centre is 9, from the purchase, not the selected 8.
    expect(api.getTipoEntrega).toHaveBeenCalledExactlyOnceWith(5, 9, 2001, 8, 31);
    // An ordinary store finds no type 31 in the answer, so no type is chosen; an autonomous one
    // takes the 35 that came.
    expect((await escolha())[0]).toBe(chosen);

    facade.getTipoEntrega(35, 2001, 8);
    // Type 35 is loaded by now, so it is taken from the store without another request.
    expect(api.getTipoEntrega).toHaveBeenCalledOnce();

    api.getTipoEntrega.mockReturnValue(of([]));
    facade.getTipoEntrega(33, 2001, 8);
    // An empty answer clears the chosen id as well, rather than leaving 33 chosen with no type
    // behind it.
    expect(await firstValueFrom(facade.tipoEntregaIdSelecionado$)).toBeNull();
  });

  it('are read again for the payment page, with the chosen one', () => {
    api.getTipoEntrega.mockReturnValue(of([tipo(31, 'a')]));
    offer(tipo(31, 'a'));
    facade.selectTipoEntrega(31);
    // Type 31 is loaded already and is requested all the same, unlike with getTipoEntrega.
    facade.getTipoEntregaPagamento();
    // Without an address the second call must send nothing, which the single expected request
    // confirms.
    endereco$.next(null);
    facade.getTipoEntregaPagamento();
    expect(api.getTipoEntrega).toHaveBeenCalledExactlyOnceWith(5, 12, 2001, 8, 31);
  });

  it('for an exchange follow the store, and are of one purchase alone', async () => {
    // The type takes the id of the distribution centre asked for, so the result shows which one
    // the request used.
    api.getTipoEntregaPadrao.mockImplementation((_, cdId: number) => of([tipo(cdId)]));
    facade.getTipoEntregaPadrao(2001, 1, 70);
    // Nobody asks again here; the change of store alone repeats the request, now with 7.
    compraEm(7);
    expect((await firstValueFrom(facade.tipoEntregaPadrao$))[0].id).toBe(7);

    api.getTipoEntregaPadrao.mockReturnValue(refused);
    facade.getTipoEntregaPadrao(2001, 1, 71);
    // The types of purchase 70 must not remain on show for purchase 71, even though its own
    // request failed.
    expect(await firstValueFrom(facade.tipoEntregaPadrao$)).toEqual([]);
    expect(await firstValueFrom(facade.tipoEntregaPadraoStatus$)).toBe('error');
  });

  it('are not for everybody', async () => {
    const semEntrega = vi.fn();
    facade.semEntrega$.subscribe(semEntrega);
    const reservado = { ...tipo(34), exclusivo_televendas: true };
    // Type 34 is reserved for telesales and is filtered out. What is left can only be picked up,
    // so semEntrega$ emits once.
    offer({ ...tipo(33, 'b'), retirada_loja: true }, reservado);
    expect([await tipos(), semEntrega.mock.calls.length]).toEqual([['33 b'], 1]);

    isTelevendas.mockReturnValue(true);
    offer(reservado);
    // In telesales 34 gets through. This offer doesn't contain 33, which still stays in the list,
    // and semEntrega$ doesn't emit again.
    expect([await tipos(), semEntrega.mock.calls.length]).toEqual([['33 b', '34'], 1]);
  });

  it('are for pickup after an address was deleted', async () => {
    store.dispatch(EnderecoActions.deleteEnderecoSuccess({ message: '' }));
    // The switch to pickup goes to the preferences as well as to the state.
    expect(setIsEntrega).toHaveBeenCalledWith(false);
    expect(await firstValueFrom(facade.isEntregaComCepValidado$)).toBe(false);
  });
});
