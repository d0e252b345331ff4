/*
 * Runs the facade, the store and the effects together against mocked back end services, and checks
 * which centre ends up in use, whether it counts as confirmed and what the device remembers.
 * `loadFilial` plays the arrival of a branch, which is what sets the search for a centre going.
 * The tests then steer the outcome through the mocks' answers, `localStorage`, window events and
 * navigation, and read it back with `state` and `confirmados`.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import type { CentroDistribuicao, Filial } from '@core/records/filial';
import { ENVIRONMENT } from '@core/settings/environment';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { CarrinhoService } from '@services/store/carrinho.service';
import { CentroDistribuicaoService } from '@services/store/centro-distribuicao.service';
import { DialogService, Resposta } from '@ui/dialog/dialog.service';
import { defer, firstValueFrom, Observable, of, throwError } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { FilialStoreModule } from '../filial/filial-store.module';
import { FilialActions } from '../filial/filial.actions';
import { CdFacade } from './cd.facade';
import { CentroDistribuicaoStoreModule } from './centro-distribuicao-store.module';
import { MigrarCdEffects } from './migrar-cd.effects';

/**
 * Stands in for the screens, so that the tests can navigate to whatever address they like.
 */
@Component({ template: '' })
class EmptyPage {}

/**
 * Carries just the fields that the tests read; the cast covers the rest.
 */
const cd = (id: number, more: Partial<CentroDistribuicao> = {}) =>
  ({ id, endereco: { logradouro: 'Rua A', numero: '7' }, ...more }) as CentroDistribuicao;
const answer = (data: unknown) => of({ success: true, data });
/**
 * The inner object becomes the `error` field of the response body, which is where `getErro` looks
 * for the record with the cart.
 */
const failure = (error?: object, status = 400) =>
  throwError(() => new HttpErrorResponse({ status, error: { error } }));

describe('the distribution centre', () => {
  const byId = vi.fn<(id: number) => Observable<unknown>>();
  const retirada = vi.fn<(filialId: number, cep?: string) => Observable<unknown>>();
  const autonomo = vi.fn<(filialId: number, cdId: number) => Observable<unknown>>();
  const migrar = vi.fn<(filialId: number, de: number, para: number) => Observable<unknown>>();
  let facade: CdFacade;
  let router: Router;

  // By default branch 5 arrives with centre 1 as its own. Calling it again with the same id plays
  // a second reading of the same branch.
  const loadFilial = (id = 5, padrao = 1) =>
    TestBed.inject(Store).dispatch(
      FilialActions.getFilialPorOrvalisFilialIdSuccess({
        filial: { id, centro_distribuicao_padrao_id: padrao } as Filial,
        fidelidade: { configuracoes: {} },
        possui_loja_autonoma: true,
      }),
    );
  // Answers at once in place of the customer and returns the spy, so that a test can look at what
  // was asked.
  const answerDialog = (resposta: Resposta) =>
    vi.spyOn(TestBed.inject(DialogService), 'perguntar').mockResolvedValue(resposta);
  const state = async () => ({
    cd: (await firstValueFrom(facade.cd$)).id,
    confirmado: await firstValueFrom(facade.cdConfirmado$),
    cds: (await firstValueFrom(facade.todosCds$)).map(({ id }) => id),
  });

  /** What the device remembers. */
  const confirmados = () => JSON.parse(localStorage['centros-confirmados'] ?? 'null');

  // Resetting also drops answers queued with `mockReturnValueOnce`, so none leaks into the next
  // test; the usual answers have to be given anew after it.
  beforeEach(() => {
    vi.resetAllMocks();
    // Echoes the id asked for, so the centre in use shows which request won.
    byId.mockImplementation((id) => answer(cd(id)));
    // Centre 3 is exclusive to telesales, so the selector leaves it out and the tests see the ids
    // 1 and 2.
    retirada.mockReturnValue(answer([cd(1), cd(2), cd(3, { exclusivo_televendas: true })]));
    migrar.mockReturnValue(answer(null));
    TestBed.configureTestingModule({
      imports: [FilialStoreModule, CentroDistribuicaoStoreModule],
      providers: [
        provideStore(),
        provideEffects(MigrarCdEffects),
        provideRouter([{ path: '**', component: EmptyPage }]),
        { provide: ENVIRONMENT, useValue: {} },
        {
          provide: CentroDistribuicaoService,
          useValue: {
            getCentroDistribuicaoById: byId,
            getCdsRetirada: retirada,
            validarCentroDistribuicaoAutonomo: autonomo,
          },
        },
        { provide: CarrinhoService, useValue: { verificaAlteracaoCdCarrinho: migrar } },
      ],
    });
    facade = TestBed.inject(CdFacade);
    router = TestBed.inject(Router);
  });

  it('follows the branch, with the pickup centres of the postcode asked for', async () => {
    facade.getCentroDistribuicaoRetirada('35500001');
    // The postcode alone is not enough, as the request needs the id of a branch too. It is kept
    // until one arrives.
    expect(retirada).not.toHaveBeenCalled();
    loadFilial();
    facade.confirmarCd();
    expect(await state()).toEqual({ cd: 1, confirmado: true, cds: [1, 2] });

    loadFilial(6, 2);
    // The second branch gets its own request with the postcode given before the first.
    expect(retirada.mock.calls).toEqual([
      [5, '35500001'],
      [6, '35500001'],
    ]);
    // Nothing in the reducer takes a confirmation back when another centre is loaded, so it
    // outlasts the change of branch.
    expect(await state()).toMatchObject({ cd: 2, confirmado: true });
  });

  it('stays the one that was confirmed when its branch is read again', async () => {
    loadFilial();
    // Nothing is confirmed yet, so the branch's new default, 3, wins. After the move to 2 the same
    // branch no longer overrides it, though its default is 1 again; branch 6 does, with 4.
    loadFilial(5, 3);
    expect((await state()).cd).toBe(3);
    await facade.migrarCentroDistribuicao(3, cd(2));
    loadFilial();
    expect((await state()).cd).toBe(2);
    loadFilial(6, 4);
    expect((await state()).cd).toBe(4);
  });

  it('is remembered for each branch once it is confirmed, an autonomous store aside', async () => {
    loadFilial();
    // Merely loading a branch's default leaves no record on the device.
    expect(confirmados()).toBeNull();
    facade.confirmarCd();
    loadFilial(6, 4);
    await facade.migrarCentroDistribuicao(4, cd(3));
    await facade.migrarCentroDistribuicao(3, cd(8, { loja_autonoma: true }));
    // Branch 6 keeps 3 although centre 8 is in use by now, because 8 is an autonomous store.
    expect(confirmados()).toEqual({ 5: 1, 6: 3 });
    facade.setCentroDistribuicaoDoCarrinho(4);
    // The centre of the cart replaces the 3, since the choice already counted as confirmed.
    await eventually(() => expect(confirmados()).toEqual({ 5: 1, 6: 4 }));
  });

  it.each([
    ['as it was', 200, 7, '{"5":7,"6":3}'],
    ['with the branch’s own when it is closed', 404, 1, '{"6":3}'],
    ['with the branch’s own when it can’t be had now', 500, 1, '{"5":7,"6":3}'],
    ['with the branch’s own when the device’s record is broken', 200, 1, '{"5":'],
  ])('begins %s', async (_, status, expected, depois) => {
    // The row that expects centre 1 despite status 200 starts from the broken text. The others
    // start with centre 7 remembered for branch 5.
    localStorage['centros-confirmados'] =
      expected === 1 && status === 200 ? depois : '{"5":7,"6":3}';
    // Fails the first request alone, the one for the remembered centre 7. The next one, for the
    // branch's default 1, gets the usual answer.
    if (status !== 200) byId.mockReturnValueOnce(failure({}, status));
    loadFilial();
    expect(await state()).toMatchObject({ cd: expected, confirmado: expected === 7 });
    // A 404 removes the entry of branch 5, whereas a 500 keeps it for a later start. The entry of
    // branch 6 survives both.
    expect(localStorage['centros-confirmados']).toBe(depois);
  });

  it('follows the choice in another tab', async () => {
    loadFilial();
    localStorage['centros-confirmados'] = '{"5":2}';
    // Browsers send this event to the other tabs and not to the one that wrote, so the test has to
    // send it itself.
    window.dispatchEvent(new StorageEvent('storage', { key: 'centros-confirmados' }));
    expect((await state()).cd).toBe(2);
  });

  it('stays in use when a list or another centre can’t be had', async () => {
    loadFilial();
    await facade.migrarCentroDistribuicao(1, cd(2));
    retirada.mockReturnValue(failure());
    byId.mockReturnValue(failure());
    facade.getCentroDistribuicaoRetirada();
    facade.getCentroDistribuicaoById(9);
    facade.setCentroDistribuicaoDoCarrinho(9);
    // The failed list empties `cds`, but neither failed request for centre 9 displaces centre 2.
    expect(await state()).toEqual({ cd: 2, confirmado: true, cds: [] });
    expect(await firstValueFrom(facade.possuiLojaAutonoma$)).toBe(true);
  });

  it.each([
    ['when the connection is back', () => window.dispatchEvent(new Event('online'))],
    ['after a while', () => vi.advanceTimersByTime(5000)],
  ])('is asked for again %s', async (_, wait) => {
    vi.useFakeTimers();
    localStorage['centros-confirmados'] = '{"5":7}';
    // Angular reports status 0 when no response came at all.
    const offline = failure({}, 0);
    byId.mockReturnValueOnce(offline).mockReturnValueOnce(offline);
    loadFilial();
    // The remembered centre 7 was tried first, then the branch's default 1, and both were lost.
    // The wait must bring back 7, not 1.
    expect(byId.mock.calls).toEqual([[7], [1]]);
    wait();
    expect((await state()).cd).toBe(7);
  });

  it('is asked for again by the next screen, unless one was chosen meanwhile', async () => {
    // Two failures come before the usual answer, so it is the third request that brings centre 1.
    byId.mockReturnValueOnce(failure()).mockReturnValueOnce(failure());
    loadFilial();
    await router.navigateByUrl('/a');
    await router.navigateByUrl('/b');
    expect((await state()).cd).toBe(1);
    expect(byId).toHaveBeenCalledTimes(3);

    // This failure would be made good by the next navigation too, had centre 2 not been chosen in
    // between.
    byId.mockReturnValueOnce(failure());
    loadFilial();
    facade.setCentroDistribuicaoSelecionado(cd(2));
    await router.navigateByUrl('/c');
    expect((await state()).cd).toBe(2);
  });

  it.each([
    ['a lost answer', 503, 2],
    ['a refusal', 400, 1],
  ])('moves after %s as far as the store says', async (_, status, expected) => {
    vi.useFakeTimers();
    loadFilial();
    // `defer` calls `enviar` at each subscription, so a repeated attempt is counted and gets the
    // next answer. Returning one fixed observable would fail the same way again.
    const enviar = vi.fn(() => answer(null)).mockReturnValueOnce(failure({}, status) as never);
    migrar.mockReturnValue(defer(enviar));
    void facade.migrarCentroDistribuicao(1, cd(2));
    await vi.runAllTimersAsync();
    expect((await state()).cd).toBe(expected);
    // The expected number serves twice: a 503 is tried again and ends at centre 2 after 2 calls, a
    // 400 is final and leaves centre 1 after 1 call.
    expect(enviar).toHaveBeenCalledTimes(expected);
  });

  it('becomes that of the cart which the server keeps elsewhere', async () => {
    loadFilial();
    const dialog = answerDialog('sim');
    const message = 'Carrinho na loja <Centro>';
    // The customer is at 1 and asks for 2, but the cart is at 8, so 8 is where both end up.
    migrar.mockReturnValue(failure({ message, carrinho: { centro_distribuicao_id: 8 } }));
    await facade.migrarCentroDistribuicao(1, cd(2));
    await eventually(async () => expect((await state()).cd).toBe(8));
    // Following the cart is no choice of the customer's, so it doesn't confirm the centre.
    expect((await state()).confirmado).toBe(false);
    // The text from the back end is escaped before it goes into the dialog.
    expect(dialog.mock.calls[0][0].subTitle).toBe('Carrinho na loja &lt;Centro&gt;');
  });

  it.each([
    [false, 'nao', 4],
    [true, 'sim', 4],
    [true, 'nao', 1],
  ] as const)(
    'moves to an autonomous store (purchase being finalised: %s, answer: %s)',
    async (compra_processo, resposta, expected) => {
      loadFilial();
      const dialog = answerDialog(resposta);
      // The first check fails and the second must still be answered, which shows that a failure
      // doesn't end the effect.
      autonomo.mockReturnValueOnce(failure());
      autonomo.mockReturnValueOnce(of({ compra_processo, cd: cd(4) }));
      facade.validarCentroDistribuicaoAutonomo(4);
      facade.validarCentroDistribuicaoAutonomo(4);
      // The effect doesn't wait for its own dialog and move, so the pending promises get a turn
      // before the outcome is read.
      await new Promise((resolve) => setTimeout(resolve));
      expect((await state()).cd).toBe(expected);
      expect(dialog).toHaveBeenCalledTimes(compra_processo ? 1 : 0);
    },
  );

  // Kind 1 shows street and number, kind 2 the centre's own remark, and kind 3 gives no title.
  it.each([
    [1, 'Rua A, 7'],
    [2, 'No balcão'],
    [3, undefined],
  ] as const)('as a pickup address of kind %i shows "%s"', async (tipo, titulo) => {
    const more = { tipo_exibicao_retirada: tipo, observacao_retirada: 'No balcão' };
    facade.setCentroDistribuicaoSelecionado(cd(1, more));
    const endereco = await firstValueFrom(facade.enderecoRetiradaCdSelecionado$);
    expect(endereco?.titulo).toBe(titulo);
  });
});
