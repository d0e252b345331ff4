/*
 * Drives the notifications through their facade, with the reducer and the effects registered and
 * the two services that they call replaced by mocks. Subscriptions made before each test copy the
 * unread count and the list into variables, so a test can read the newest value right after a
 * synchronous answer. Covered are loading, marking as read, a change of branch and a logout.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import type { Notificacao } from '@core/records/atendimento';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore } from '@ngrx/store';
import { PushNotificationService } from '@services/phone/push-notification.service';
import { NotificacaoWsService } from '@services/ws/notificacao-ws.service';
import { BehaviorSubject, of, Subject, throwError } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { FilialFacade } from '../filial/filial.facade';
import { NotificacaoEffects } from './notificacao.effects';
import { NotificacaoFacade } from './notificacao.facade';
import { NOTIFICACAO_KEY, notificacaoReducer } from './notificacao.reducer';

/**
 * Without receipts the array is empty, which stands for a notification that went to everybody.
 */
const notificacao = (id: number, ...recibos: object[]) =>
  ({ id, cliente_notificacoes: recibos }) as Notificacao;

describe("the customer's notifications", () => {
  const getNotificacoes = vi.fn();
  const setNotificationRead = vi.fn();
  // Shared by the tests and not made anew, so its value outlives a test.
  const filialId$ = new BehaviorSubject(5);
  let loja: ReturnType<typeof openLoja>;
  let facade: NotificacaoFacade;
  let naoLidas: number | undefined;
  let lista: Notificacao[];

  beforeEach(() => {
    // Also drops queued one-time answers, which would otherwise reach the next test.
    vi.resetAllMocks();
    loja = openLoja();
    loja.entrar(7);
    TestBed.configureTestingModule({
      providers: [
        ...loja.providers,
        provideStore(),
        provideState(NOTIFICACAO_KEY, notificacaoReducer),
        provideEffects(NotificacaoEffects),
        { provide: FilialFacade, useValue: { filialId$ } },
        { provide: NotificacaoWsService, useValue: { getNotificacoes } },
        { provide: PushNotificationService, useValue: { setNotificationRead } },
      ],
    });
    facade = TestBed.inject(NotificacaoFacade);
    facade.quantidadeNaoLidas$.subscribe((quantidade) => (naoLidas = quantidade));
    facade.notificacoes$.subscribe((notificacoes) => (lista = notificacoes));
  });

  it('are unread until the back end has taken the receipt', () => {
    // Two of these count as unread, 9 and 5. An empty receipt is unread, 2 is judged by its first
    // receipt alone, and 1 has none. The ids are unsorted on purpose of the order check below.
    const notificacoes = [
      notificacao(9, { visualizada: false }),
      notificacao(2, { visualizada: true }, { visualizada: false }),
      notificacao(5, {}),
      notificacao(1),
    ];
    const falha = throwError(() => new HttpErrorResponse({ status: 500 }));
    // The first call fails and each later one succeeds.
    getNotificacoes.mockReturnValueOnce(falha).mockReturnValue(of({ notificacoes }));
    facade.getNotificacoes();
    // After a failure the count is still unknown, not 0.
    expect(naoLidas).toBeUndefined();
    facade.getNotificacoes();
    expect(lista.map(({ id }) => id)).toEqual([9, 2, 5, 1]);
    expect(naoLidas).toBe(2);

    setNotificationRead.mockReturnValueOnce(falha);
    facade.registrarNotificacaoVisualizada(9);
    // The refused receipt leaves 9 unread.
    expect(naoLidas).toBe(2);
    setNotificationRead.mockReturnValue(of({ success: true }));
    facade.registrarNotificacaoVisualizada(9);
    // No entry has this id, so neither the count nor the length changes.
    facade.registrarNotificacaoVisualizada(404);
    expect(naoLidas).toBe(1);
    expect(lista).toHaveLength(4);
  });

  it('follow the branch, and are forgotten with the customer', () => {
    // Subjects stay open until told otherwise, so `observed` shows whether a request is still
    // being waited for.
    const respostas = [new Subject(), new Subject()];
    respostas.forEach((resposta) => getNotificacoes.mockReturnValueOnce(resposta));
    facade.getNotificacoes();
    // The new branch alone causes the second request.
    filialId$.next(6);
    expect(getNotificacoes.mock.calls).toEqual([[5], [6]]);
    loja.sair();
    expect(respostas.some(({ observed }) => observed)).toBe(false);
    // With the customer gone, another branch asks for nothing, and the calls stay at two.
    filialId$.next(5);
    expect(getNotificacoes).toHaveBeenCalledTimes(2);
  });
});
