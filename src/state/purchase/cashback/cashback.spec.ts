/*
 * Runs the cashback effects, reducer and facade in a real store and checks what the facade shows
 * after each request. The web service, branch, customer, layout and messages are doubles; branch
 * and customer are subjects, so that a test can change them halfway. Answers made with `of` or
 * `throwError` come at once, which lets a test read the state right after asking. Where the timing
 * matters, a `Subject` holds the answer back.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { StepBackService } from '@core/navigation/step-back.service';
import type { ConfiguracaoFidelidade } from '@core/records/filial';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { CashbackWsService } from '@services/ws/cashback-ws.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialActions } from '@state/context/filial/filial.actions';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import { BehaviorSubject, combineLatest, Observable, of, Subject, throwError } from 'rxjs';
import { CashbackConfigsEffects } from './cashback-configs.effects';
import { CashbackEffects } from './cashback.effects';
import { CashbackFacade } from './cashback.facade';
import { CASHBACK_KEY, cashbackReducer } from './cashback.reducer';

/**
 * The factory runs for each subscription, so every request that uses it fails with an error of its
 * own.
 */
const falha = throwError(() => new Error());
/**
 * One line for each id: `linhas(3, 2)` gives two lines, `linhas()` an empty statement.
 */
const linhas = (...ids: number[]) => of({ extrato: ids.map((des_nsu) => ({ des_nsu })) });

describe("the customer's cashback", () => {
  const api = {
    getSaldoCashback: vi.fn<() => Observable<unknown>>(),
    getExtratoCashback: vi.fn<(...pedido: unknown[]) => Observable<unknown>>(),
    alterarSenhaCashback: vi.fn<() => Observable<unknown>>(),
  };
  const openSuccessMessage = vi.fn();
  // The layout double reads this at each call, so a test can change from phone to desktop after
  // the setup.
  let isDesktop: boolean;
  // Has a value from the start, so a request doesn't have to wait for its branch.
  let filialId$: BehaviorSubject<number>;
  // Null stands for a customer who has left.
  let cliente$: BehaviorSubject<{ id: number } | null>;
  let facade: CashbackFacade;

  beforeEach(() => {
    // The mocks are shared by the tests: without a reset, calls and queued answers would carry
    // over to the next one.
    vi.resetAllMocks();
    isDesktop = false;
    filialId$ = new BehaviorSubject(5);
    cliente$ = new BehaviorSubject<{ id: number } | null>({ id: 1 });
    TestBed.configureTestingModule({
      providers: [
        provideStore(),
        provideState(CASHBACK_KEY, cashbackReducer),
        provideEffects(CashbackConfigsEffects, CashbackEffects),
        provideRouter([{ path: '**', children: [] }]),
        { provide: FilialFacade, useValue: { filialId$ } },
        { provide: ClienteFacade, useValue: { cliente$ } },
        { provide: LayoutUtilsService, useValue: { isDesktop: () => isDesktop } },
        { provide: CashbackWsService, useValue: api },
        { provide: MessageService, useValue: { openSuccessMessage } },
      ],
    });
    // The first `inject` builds the module, so the providers have to be complete by now.
    facade = TestBed.inject(CashbackFacade);
  });

  // The current values of the streams, in the order given. Each has to emit on subscription: if
  // one stays silent, `combineLatest` does too and the result is undefined.
  const agora = <T extends readonly unknown[]>(
    ...streams: { [K in keyof T]: Observable<T[K]> }
  ) => {
    let valores: unknown;
    combineLatest(streams).subscribe((ultimos) => (valores = ultimos));
    return valores;
  };

  // The steps build on each other: the failure and the desktop's refusal are expected to leave the
  // 37.5 of the first answer, so their order matters.
  it('is shown as long as the partner knows the customer', () => {
    const pedir = (resposta: Observable<unknown>) => {
      // One answer for the one request that follows; the next step has to bring its own.
      api.getSaldoCashback.mockReturnValueOnce(resposta);
      facade.getSaldoCashback();
      return agora(facade.exibeCashback$, facade.saldoCashback$, facade.saldoCashbackError$);
    };
    expect(pedir(of({ success: true, saldo: { saldo: 37.5 } }))).toEqual([true, 37.5, null]);
    expect(pedir(falha)).toEqual([true, 37.5, new Error()]);
    isDesktop = true;
    // On a desktop the message becomes the error, and the balance stays visible.
    expect(pedir(of({ success: false, message: 'Inválido' }))).toEqual([true, 37.5, 'Inválido']);
    isDesktop = false;
    // The same refusal on a phone is stored as a success without a balance: hidden, 0 and no
    // error.
    expect(pedir(of({ success: false }))).toEqual([false, 0, null]);
  });

  it('is read again for another branch, and no longer for a customer who has left', () => {
    // Stays open, so the request for branch 5 has no answer yet when branch 6 comes.
    const resposta = new Subject();
    api.getSaldoCashback.mockReturnValue(resposta);
    facade.getSaldoCashback();
    filialId$.next(6);
    // There was one action only; the second call comes from the change of branch.
    expect(api.getSaldoCashback.mock.calls).toEqual([[5], [6]]);

    // From here on neither branch 7 nor the late answer may have an effect: still two calls, and
    // the balance stays at its initial 0.
    cliente$.next(null);
    filialId$.next(7);
    resposta.next({ success: true, saldo: { saldo: 9 } });
    expect(api.getSaldoCashback).toHaveBeenCalledTimes(2);
    expect(agora(facade.saldoCashback$)).toEqual([0]);
  });

  it('has a statement that grows by older days until some are empty; a failure leaves it', () => {
    // The ids of the lines, then the number of periods and whether the statement is complete.
    const estado = () => {
      let extrato: unknown;
      facade.extratoCashback$.subscribe((itens) => (extrato = itens.map(({ id }) => id)));
      return [extrato, agora(facade.periodosExtrato$, facade.extratoCompleto$)];
    };
    // Asks for an older period and returns the state after it. The dates are mere placeholders, as
    // the mock doesn't look at them.
    const mais = (resposta: Observable<unknown>) => {
      api.getExtratoCashback.mockReturnValueOnce(resposta);
      facade.carregarMaisExtratoCashback('a', 'b');
      return estado();
    };
    api.getExtratoCashback.mockReturnValueOnce(linhas(3, 2));
    facade.getExtratoCashback('b', 'c');
    expect(estado()).toEqual([
      [3, 2],
      [1, false],
    ]);
    // A failure counts neither as a period nor as the end.
    expect(mais(falha)).toEqual([
      [3, 2],
      [1, false],
    ]);
    expect(mais(linhas(1))).toEqual([
      [3, 2, 1],
      [2, false],
    ]);
    // An empty period adds no line but still counts, from 2 to 3, and marks the end.
    expect(mais(linhas())).toEqual([
      [3, 2, 1],
      [3, true],
    ]);

    // Older days that arrive after a new statement was asked for don't belong to it.
    const atrasada = new Subject();
    // Leaves a request for older days open while the next lines ask for a new statement.
    mais(atrasada);
    api.getExtratoCashback.mockReturnValueOnce(linhas(4));
    facade.getExtratoCashback('c', 'd');
    atrasada.next({ extrato: [{ des_nsu: 1 }] });
    expect(estado()).toEqual([[4], [1, false]]);
  });

  it('has statement lines of two partners, of which zero and empty texts count', () => {
    // Fields of both partners in one line show which goes first: `des_nsu` 1 before
    // `transactionId` 2, the empty text before 'x', 0 before 3. Only null or undefined gives way,
    // as `des_nsu` does in the second line.
    const extrato = [
      { des_nsu: 1, transactionId: 2, des_obs: '', description: 'x', value: 0, vlr_extrato: 3 },
      { transactionId: 2, operation: 'R', eventDate: '2026-05-07', des_nsu: null, vlr_extrato: -3 },
    ];
    api.getExtratoCashback.mockReturnValueOnce(of({ extrato }));
    facade.getExtratoCashback('a', 'b');
    // `toEqual` overlooks undefined properties, so what a line lacks isn't listed.
    expect(agora(facade.extratoCashback$)).toEqual([
      [
        { id: 1, descricao: '', valor: 0 },
        { id: 2, tipo_transacao: 'R', data: '2026-05-07', valor: -3 },
      ],
    ]);
  });

  it('has a password; once it is stored, the page that asked is left, and no other', async () => {
    // Replaces the real method, so the test counts the calls without leaving the page.
    const back = vi.spyOn(TestBed.inject(StepBackService), 'back').mockReturnValue();
    const resposta = new Subject();
    api.alterarSenhaCashback.mockReturnValueOnce(of({ message: 'Feito' }));
    facade.alterarSenhaCashback('135790');
    expect(openSuccessMessage).toHaveBeenLastCalledWith('Feito', 1.5);
    expect(back).toHaveBeenCalledOnce();

    // Queued in this order: the next attempt fails, and the one after it waits for `resposta`.
    api.alterarSenhaCashback.mockReturnValueOnce(falha).mockReturnValueOnce(resposta);
    facade.alterarSenhaCashback('135790');
    // A failure counts as loaded too, so nothing keeps waiting.
    expect(agora(facade.loading$, facade.loaded$)).toEqual([false, true]);
    facade.alterarSenhaCashback('135790');
    // The customer leaves while the answer is awaited: the message still appears, as the second
    // one, but `back` stays at one call.
    await TestBed.inject(Router).navigateByUrl('/carrinho');
    resposta.next({ message: 'Feito' });
    expect(openSuccessMessage).toHaveBeenCalledTimes(2);
    expect(back).toHaveBeenCalledOnce();
  });

  // Settings, least amount, and whether the password can be changed. Only an active `vortice` with
  // cashback '1' changes the two values; the other rows keep those of the initial state.
  it.each<[ConfiguracaoFidelidade['configuracoes'], number, boolean]>([
    [{ vortice: { ativo: true, cashback: '1' } }, 1, false],
    [{ vortice: { ativo: false, cashback: '1' } }, 0.01, true],
    [{ vortice: { ativo: true, cashback: '0' } }, 0.01, true],
    [{}, 0.01, true],
  ])('in a branch with %j takes at least %d', (configuracoes, minimo, alteraSenha) => {
    // The facade has no method for the settings: they follow from the branch's own action, so the
    // test dispatches that.
    TestBed.inject(Store).dispatch(
      FilialActions.getFilialPorOrvalisFilialIdSuccess({
        filial: { id: 5 } as never,
        fidelidade: { configuracoes },
        possui_loja_autonoma: false,
      }),
    );
    expect(agora(facade.valorMinimo$, facade.isAlterarSenhaAtivo$)).toEqual([minimo, alteraSenha]);
  });
});
