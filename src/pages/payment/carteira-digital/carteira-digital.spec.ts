/*
 * Drives the wallet's payment page with a fake clock and fake services, and checks how long it
 * waits, what it asks the branch and where it leads the customer. A test opens the page through
 * abrir, moves time on with passar, then looks at the seconds on screen or at the calls noted in
 * chamadas, perguntar and navigate. The branch's answers sit in shared variables which the fakes
 * read only when called, so a test can change them while the page is open; beforeEach puts them
 * back.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { CompraEmProcesso } from '@core/records/compra';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { ValidaEntregaService } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { RelogioDaCompraService } from '@state/purchase/compra-em-processo/relogio-da-compra.service';
import {
  SituacaoDaCompra,
  SituacaoDaCompraService,
} from '@state/purchase/compra-em-processo/situacao-da-compra.service';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { DialogService, Resposta } from '@ui/dialog/dialog.service';
import { BehaviorSubject, Observable, of, Subject, throwError } from 'rxjs';
import { PagamentoCarteiraDigitalContainerComponent } from './pagamento-carteira-digital-container.component';

const AGORA = Date.parse('2027-01-01T12:00:00Z');
const linha = {
  id: 70,
  carteira_digital: true,
  valor: 10,
  forma_pagamento: { id: 1, descricao: 'PIX', bandeira: 'pix' },
};
/**
 * The payments begin so many seconds before AGORA: 50 gives 11:59:10Z. Without lines the purchase
 * has no payment at all.
 */
const compraDe = (segundos: number, ...linhas: object[]) =>
  ({
    id: 7,
    filial_id: 5,
    compra_descontos: [],
    compra_pagamentos: linhas.map((outra) => ({
      created: new Date(AGORA - segundos * 1000).toISOString(),
      ...outra,
    })),
  }) as unknown as CompraEmProcesso;

/**
 * The page tells these two apart by efetuar_pagamento: false means the order is settled, true that
 * its payment is still due.
 */
const pedido = { id: 7, compra_status_id: 9, efetuar_pagamento: false } as const;
const devido = { ...pedido, compra_status_id: 16, efetuar_pagamento: true } as const;

describe('the wait for a digital wallet', () => {
  const compra$ = new BehaviorSubject<CompraEmProcesso | null>(null);
  /** What the branch answers: yes, no, or nothing at all. */
  let pago: boolean | undefined;
  // The answer to a cancelling: true for done, false for refused, undefined for none.
  let cancela: boolean | undefined;
  let situacao$: Observable<SituacaoDaCompra>;
  const chamadas: string[] = [];
  const perguntar = vi.fn<(config: { title: string }) => Promise<Resposta>>();
  const navigate = vi.fn<Router['navigate']>();

  // To be called once in a test, as TestBed can't be configured again after the page exists. The
  // second argument is in milliseconds and is added to the time passed since the payment began;
  // without it the page doesn't know how far its clock is off.
  function abrir(compra: CompraEmProcesso, adiantamento?: number) {
    compra$.next(compra);
    const efetuado$ = new Subject();
    const facade = {
      compraEmProcesso$: compra$,
      loading$: of(false),
      error$: of(null),
      pagamentoDigitalEfetuado$: efetuado$,
      getCompraEmProcesso: () => chamadas.push('ler'),
      concluirPagamentoDigital: (id: number) => {
        chamadas.push(`pago ${id}`);
        efetuado$.next(null);
      },
      avisarCancelamento: () => chamadas.push('cancelada'),
      verificarPagamentoDigital: async (...ids: number[]) => {
        chamadas.push(`verificar ${ids}`);
        // A payment is told twice: the subject makes the page stop asking and close its dialog,
        // the return value answers the one who asked.
        if (pago) efetuado$.next(null);
        return pago;
      },
      cancelarPagamentoDigital: async () => {
        chamadas.push('cancelar');
        return cancela;
      },
    };
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        { provide: CompraEmProcessoFacade, useValue: facade },
        { provide: RelogioDaCompraService, useValue: { getAdiantamento: () => adiantamento } },
        { provide: LayoutUtilsService, useValue: { isDesktop: () => false } },
        { provide: FormaPagamentosFacade, useValue: { resetFormaPagamentoSelecionada: vi.fn() } },
        { provide: ValidaEntregaService, useValue: { stopTimer: vi.fn() } },
        { provide: DialogService, useValue: { perguntar, clearDialog: vi.fn() } },
        { provide: SituacaoDaCompraService, useValue: { consultar: () => situacao$ } },
      ],
    });
    // With nothing but the seconds in the template, the whole text of the page can be read as a
    // number, and no child component is needed.
    TestBed.overrideComponent(PagamentoCarteiraDigitalContainerComponent, {
      set: { template: '{{ tempoRestante() }}', imports: [] },
    });
    vi.spyOn(TestBed.inject(Router), 'navigate').mockImplementation(navigate);
    const fixture = TestBed.createComponent(PagamentoCarteiraDigitalContainerComponent);
    fixture.detectChanges();
    // The first step runs the timers, detectChanges draws the new time, and the step of zero lets
    // promises that are still open finish.
    const passar = async (segundos: number) => {
      await vi.advanceTimersByTimeAsync(segundos * 1000);
      fixture.detectChanges();
      await vi.advanceTimersByTimeAsync(0);
      return Number(fixture.nativeElement.textContent);
    };
    return { pagina: fixture.componentInstance, passar };
  }

  beforeEach(() => {
    vi.useFakeTimers({ now: AGORA });
    // The reset also drops what the mocks answer, so the defaults have to be set after it.
    vi.resetAllMocks();
    perguntar.mockResolvedValue('nao');
    navigate.mockResolvedValue(true);
    chamadas.length = 0;
    pago = false;
    cancela = true;
    situacao$ = of(devido);
  });

  // 50 seconds since the payment began and 20 of correction make 70, which leaves 230 of 300.
  it('goes by the clock of the store, also while the phone sleeps', async () => {
    const { passar } = abrir(compraDe(50, linha), 20_000);
    expect(await passar(0)).toBe(230);
    expect(await passar(1)).toBe(229);
    // The clock jumps without a timer firing, as on a sleeping phone. One tick later 102 seconds
    // have passed since AGORA: 300 - 70 - 102 = 128.
    vi.setSystemTime(AGORA + 101_000);
    expect(await passar(1)).toBe(128);
  });

  // The first line is no wallet's, so payment 70 is asked about and not 60. Four seconds hold two
  // questions, one every two seconds.
  it('follows and gives up the wallet’s own line', async () => {
    const { passar } = abrir(compraDe(0, { id: 60, carteira_digital: false }, linha));
    await passar(4);
    expect(chamadas).toEqual(['ler', 'verificar 5,7,70', 'verificar 5,7,70']);
  });

  // A question every two seconds makes 30 a minute. With the page hidden or the time up only one
  // in ten is asked, which makes 3.
  it('asks seldom while another app is in front, and once the time is up', async () => {
    const { passar } = abrir(compraDe(0, linha), 0);
    const perguntasEm = async (segundos: number) => {
      chamadas.length = 0;
      await passar(segundos);
      return chamadas.filter((chamada) => chamada.startsWith('verificar')).length;
    };
    expect(await perguntasEm(60)).toBe(30);
    const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
    expect(await perguntasEm(60)).toBe(3);
    hidden.mockReturnValue(false);
    expect(await perguntasEm(60)).toBe(30);
    await passar(300);
    expect(await perguntasEm(60)).toBe(3);
  });

  const CANCELAR = 'Cancelar pagamento';
  const EXCEDEU = 'Você excedeu o tempo limite para finalizar a compra';
  // The columns are the payment's age, the customer's answer, the branch's answers to the
  // cancelling and to the check after it, the dialog's title, and whether the page leads back.
  // Once late, the check decides: a refused cancelling still leads back if the payment hasn't
  // arrived, while a missing answer to either keeps the customer here.
  it.each([
    ['in time, stays', 0, 'nao', true, false, CANCELAR, false],
    ['in time, cancelled', 0, 'sim', true, false, CANCELAR, true],
    ['in time, refused', 0, 'sim', false, false, CANCELAR, false],
    ['late, unpaid', 300, 'sim', true, false, EXCEDEU, true],
    ['late, refused and unpaid', 300, 'sim', false, false, EXCEDEU, true],
    ['late, paid after all', 300, 'sim', false, true, EXCEDEU, false],
    ['late, no answer to the cancelling', 300, 'sim', undefined, false, EXCEDEU, false],
    ['late, no answer to the check', 300, 'sim', true, undefined, EXCEDEU, false],
  ] as const)('%s', async (_, idade, resposta, cancelou, pagou, pergunta, sai) => {
    cancela = cancelou;
    // The check that comes before the dialog still hears "not paid"; the row's own answer counts
    // from the customer's reply on.
    perguntar.mockImplementation(async () => {
      pago = pagou;
      return resposta;
    });
    const { pagina, passar } = abrir(compraDe(idade, linha), 0);
    // In time the dialog opens only because someone tries to leave. A payment 300 seconds old
    // brings it up by itself at the first question.
    if (!idade) expect(pagina.podeSair()).toBe(false);
    await passar(2);
    expect(perguntar.mock.calls.map(([{ title }]) => title)).toEqual([pergunta]);
    expect(navigate.mock.calls.map(([page]) => page)).toEqual(sai ? [['/pagamento']] : []);
  });

  // One reading on opening, two more at 2 and 4 seconds, and the fourth at 6 seconds as the page
  // gives up and leaves. The question at 8 seconds finds the matter settled and does nothing.
  it('reads a purchase without its payment again, then lets the customer choose anew', async () => {
    const { passar } = abrir(compraDe(0));
    await passar(8);
    expect(chamadas.filter((chamada) => chamada === 'ler')).toHaveLength(4);
    expect(navigate).toHaveBeenCalledOnce();
  });

  // The purchase vanishes while the page is open. The page still holds the last one it showed, and
  // asks about that; a failed question must not be taken for either outcome.
  it.each<[string, Observable<SituacaoDaCompra>, string | undefined]>([
    ['has been paid', of(pedido), 'pago 7'],
    ['has been cancelled', of('cancelada'), 'cancelada'],
    ['can’t be asked about', throwError(() => ({ status: 0 })), undefined],
  ])('tells of a purchase that is gone that it %s', async (_, resposta$, expected) => {
    const { passar } = abrir(compraDe(0, linha));
    situacao$ = resposta$;
    compra$.next(null);
    await passar(2);
    expect(chamadas.filter((chamada) => /^(pago|cancelada)/.test(chamada))).toEqual(
      expected ? [expected] : [],
    );
  });

  // By its own clock the payment is 600 seconds old, but without a correction that proves nothing.
  // As the branch still calls it due, the limit starts afresh at the first question, and only when
  // those 300 seconds are over does the dialog come.
  it('does not believe a clock of which the branch has told nothing', async () => {
    const { passar } = abrir(compraDe(600, linha));
    expect(await passar(2)).toBeGreaterThan(290);
    expect(perguntar).not.toHaveBeenCalled();
    await passar(310);
    expect(perguntar.mock.calls[0][0].title).toBe(EXCEDEU);
  });
});
