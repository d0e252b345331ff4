/*
 * Tests the addresses through the facade, with the real reducer and effects in a real store and
 * the API replaced by mocks. A test sets what the API answers, calls the facade and reads the
 * result from its observables. Most answers are synchronous, so the state can be checked right
 * after the call; a Subject is used where something has to happen before the answer comes.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Endereco } from '@core/records/cliente';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { logoutMetaReducer } from '@state/context/cliente/logout.meta-reducer';
import { Preferencias, PreferenciasService } from '@state/context/cliente/preferencias.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import { defer, firstValueFrom, Observable, of, Subject, throwError } from 'rxjs';
import { EnderecoParaSalvar } from './endereco.actions';
import { EnderecoEffects } from './endereco.effects';
import { EnderecoFacade } from './endereco.facade';
import { ENDERECO_KEY, enderecoReducer } from './endereco.reducer';

/**
 * The id becomes the last digit of the postcode, so endereco(2) has 04101302. There is no titulo,
 * by which a fresh address can be told from an older copy.
 */
const endereco = (id: number, principal = false) =>
  ({ id, principal, cep: `0410130${id}` }) as Endereco;
/**
 * Has no id, which makes it an address to be added and not edited.
 */
const novo = { titulo: 'Casa' } as EnderecoParaSalvar;
/**
 * The text in the body is what error$ is expected to show.
 */
const refused = throwError(
  () => new HttpErrorResponse({ status: 400, error: { error: 'CEP inválido' } }),
);

describe("the customer's addresses", () => {
  const api = {
    getEnderecosCliente: vi.fn<() => Observable<Endereco[]>>(),
    getEnderecosEntrega: vi.fn<() => Observable<Endereco[]>>(),
    addEnderecoCliente: vi.fn(),
    editEnderecoCliente: vi.fn(),
    deleteEnderecoCliente: vi.fn(),
  };
  const validarCep = vi.fn();
  const openSuccessMessage = vi.fn();
  const isDesktop = vi.fn();
  // Read when getPreferencias is called, so a test can still set it after the providers are in
  // place.
  let preferencias: Partial<Preferencias> | null;
  let facade: EnderecoFacade;
  let back: ReturnType<typeof vi.spyOn>;
  let backTo: ReturnType<typeof vi.spyOn>;

  // Undefined where no delivery address is found.
  const entrega = async () => (await firstValueFrom(facade.enderecoEntrega$))?.id;
  const ids = async () => (await firstValueFrom(facade.enderecosArray$)).map(({ id }) => id);

  // The mocks are shared by the tests. The reset also drops their return values, so the defaults
  // have to be set after it.
  beforeEach(() => {
    vi.resetAllMocks();
    preferencias = null;
    // Address 2 is the main one but is missing from the delivery list below, so the two lists can
    // be told apart.
    api.getEnderecosCliente.mockReturnValue(of([endereco(1), endereco(2, true)]));
    api.getEnderecosEntrega.mockReturnValue(of([endereco(1)]));
    TestBed.configureTestingModule({
      providers: [
        provideStore({}, { metaReducers: [logoutMetaReducer] }),
        provideState(ENDERECO_KEY, enderecoReducer),
        provideEffects(EnderecoEffects),
        provideRouter([{ path: 'fora', children: [] }]),
        { provide: ClienteApiService, useValue: api },
        { provide: FilialFacade, useValue: { filial$: of({ id: 5 }) } },
        { provide: CepFacade, useValue: { validarCepAtendidoPelaFilial: validarCep } },
        { provide: PreferenciasService, useValue: { getPreferencias: () => of(preferencias) } },
        { provide: MessageService, useValue: { openSuccessMessage } },
        { provide: LayoutUtilsService, useValue: { isDesktop } },
      ],
    });
    facade = TestBed.inject(EnderecoFacade);
    // Stubbed, so that the tests can count the steps back without leaving the page.
    back = vi.spyOn(TestBed.inject(StepBackService), 'back').mockReturnValue();
    backTo = vi.spyOn(TestBed.inject(StepBackService), 'backTo').mockReturnValue();
  });

  it('has purchases sent to the main one, until another is chosen', async () => {
    // Holds for the first reading only: with no address there is nothing to choose. The second
    // reading falls back to the default of 1 and 2.
    api.getEnderecosCliente.mockReturnValueOnce(of([]));
    facade.getEnderecos();
    expect(await entrega()).toBeUndefined();

    facade.getEnderecos();
    expect(await entrega()).toBe(2);
    // The postcode of the address that was chosen automatically is checked, and the empty reading
    // has checked none.
    expect(validarCep).toHaveBeenCalledExactlyOnceWith('04101302');

    facade.getEnderecosEntrega();
    facade.selectEnderecoEntrega(1);
    // A new reading must not put the main address, 2, in place of the customer's choice.
    facade.getEnderecos();
    expect(await entrega()).toBe(1);
  });

  // Address 1 is still in the customer's list. Address 9 is not, so the main one, 2, stands in and
  // the flag is set.
  it.each([
    ['which has been edited since', 1, [1, false]],
    ['unless it is gone: then the customer has to be asked', 9, [2, true]],
  ])('goes on with the address of the last purchase, %s', async (_, id, esperado) => {
    // The list may arrive after init or before it. Both passes share one store, so the second
    // starts with what the first has left.
    for (const lerAntes of [false, true]) {
      preferencias = { enderecoEntrega: { ...endereco(id), titulo: 'Antiga' } };
      // Clears the choice and the flag from the pass before.
      facade.selectEnderecoEntrega(null);
      if (lerAntes) facade.getEnderecos();
      facade.init();
      // Until the list is read, the device's copy serves as it is, even for 9. In the other pass
      // init itself asks for the list again, because its status is already SUCCESS.
      if (!lerAntes) {
        expect(await entrega()).toBe(id);
        facade.getEnderecos();
      }
      // The copy was titled Antiga; no title means that the address now comes from the list.
      expect((await firstValueFrom(facade.enderecoEntrega$))?.titulo).toBeUndefined();
      expect([await entrega(), await firstValueFrom(facade.perdeuEnderecoEntrega$)]).toEqual(
        esperado,
      );
      expect(validarCep).toHaveBeenCalledWith(`0410130${id}`);
    }
    // Choosing without the second argument counts as the customer's own choice, which lowers the
    // flag.
    facade.selectEnderecoEntrega(2);
    expect(await firstValueFrom(facade.perdeuEnderecoEntrega$)).toBe(false);
  });

  // A given page is gone to; without one a phone steps back and a desktop stays. Who has left the
  // page meanwhile is not moved.
  it.each([
    { what: 'a new one', salvar: novo, url: '/entrega-retirada', desktop: true, goes: 'on' },
    { what: 'a known one', salvar: { ...novo, id: 1 }, desktop: false, goes: 'back' },
    { what: 'a known one', salvar: { ...novo, id: 1 }, desktop: true, goes: 'nowhere' },
    { what: 'one that was left', salvar: novo, desktop: false, left: true, goes: 'nowhere' },
  ])('stores $what and goes $goes', async ({ salvar, url, desktop, left, goes }) => {
    isDesktop.mockReturnValue(desktop);
    // Answers on demand, so the customer can leave between the request and its answer.
    const resposta = new Subject<Endereco>();
    api.addEnderecoCliente.mockReturnValue(resposta);
    api.editEnderecoCliente.mockReturnValue(resposta);
    const salvo = facade.saveEndereco(salvar, url);
    if (left) await TestBed.inject(Router).navigateByUrl('/fora');
    resposta.next(endereco(1));

    const [used, unused, verb] = salvar.id
      ? [api.editEnderecoCliente, api.addEnderecoCliente, 'atualizado']
      : [api.addEnderecoCliente, api.editEnderecoCliente, 'cadastrado'];
    expect(await salvo).toBe(true);
    // 5 is the id of the branch that the mocked FilialFacade gives.
    expect(used).toHaveBeenCalledExactlyOnceWith(5, salvar);
    expect(unused).not.toHaveBeenCalled();
    expect(openSuccessMessage).toHaveBeenCalledWith(`Endereço ${verb} com sucesso`, 2);
    // Saving puts in address 1 alone; 2 shows that the customer's list has been read as well.
    expect(await ids()).toEqual([1, 2]);
    expect(api.getEnderecosEntrega).toHaveBeenCalledOnce();
    expect(back).toHaveBeenCalledTimes(goes === 'back' ? 1 : 0);
    expect(backTo.mock.calls).toEqual(goes === 'on' ? [['/entrega-retirada']] : []);
  });

  // Status 0 means that no response came, so the store may have carried out the request all the
  // same. Before the same request is sent again, the list has to tell whether it is still needed.
  it('does not repeat what the store has done without telling', async () => {
    // defer calls this at each subscription, so it counts the requests really sent, for adding and
    // deleting together.
    const enviar = vi.fn(() => throwError(() => new HttpErrorResponse({ status: 0 })));
    const perdida = defer(enviar);
    const casa = { ...novo, cep: '04101301', numero: '7', complemento: '' };
    api.addEnderecoCliente.mockReturnValue(perdida);
    api.deleteEnderecoCliente.mockReturnValue(perdida);
    expect(await facade.saveEndereco(casa)).toBe(false);
    // Now the list can't be read either, so nothing is known: the answer is false and nothing is
    // sent.
    api.getEnderecosCliente.mockReturnValue(throwError(() => new HttpErrorResponse({ status: 0 })));
    expect(await facade.saveEndereco(casa)).toBe(false);
    // The list has an address with the same values under id 9, so it counts as stored without a
    // second request.
    api.getEnderecosCliente.mockReturnValue(of([{ ...endereco(9), ...casa }]));
    expect(await facade.saveEndereco(casa)).toBe(true);
    expect(enviar).toHaveBeenCalledTimes(1);

    // This one is sent and lost, the second request in all. The next call finds 9 missing from the
    // list and reports success without sending.
    expect(await facade.deleteEndereco(9)).toBe(false);
    api.getEnderecosCliente.mockReturnValue(of([]));
    expect(await facade.deleteEndereco(9)).toBe(true);
    expect(enviar).toHaveBeenCalledTimes(2);
  });

  // The number also gives the expected result: 1 stands for true, 0 for false. An answer without a
  // value is not a success.
  it.each([
    ['says yes', of(true), 1],
    ['says nothing', of(undefined), 0],
    ['refuses', refused, 0],
  ])('counts as deleted when the store %s: %i toasts', async (_, answer$, toasts) => {
    api.deleteEnderecoCliente.mockReturnValue(answer$);
    expect(await facade.deleteEndereco(1)).toBe(!!toasts);
    expect(openSuccessMessage).toHaveBeenCalledTimes(toasts);
    expect(api.getEnderecosCliente).toHaveBeenCalledTimes(toasts);
    expect(back).toHaveBeenCalledTimes(toasts);
    // Loading has to end in all three cases, or the page would keep waiting.
    expect(await firstValueFrom(facade.loading$)).toBe(false);
  });

  it('keeps its lists and says why when the store refuses', async () => {
    facade.getEnderecos();
    api.addEnderecoCliente.mockReturnValue(refused);
    // The result is not awaited, since the test is about the error in the state.
    void facade.saveEndereco(novo);
    expect(await firstValueFrom(facade.error$)).toBe('CEP inválido');
    expect(await ids()).toEqual([1, 2]);
    expect(backTo).not.toHaveBeenCalled();
  });

  // The address reducer has no case for a logout; the meta-reducer registered above is part of
  // this test.
  it('are gone with the customer, also those that arrive late', async () => {
    const late = new Subject<Endereco[]>();
    api.getEnderecosCliente.mockReturnValue(late);
    facade.getEnderecos();
    TestBed.inject(Store).dispatch(ClienteActions.logoutSuccess({}));
    // Were this answer still taken in, the list would hold address 1.
    late.next([endereco(1)]);
    expect(await ids()).toEqual([]);
  });
});
