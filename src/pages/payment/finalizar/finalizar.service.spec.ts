/*
 * Drives FinalizarService with a saved card on a phone layout, with the branch, the modals and the
 * stores replaced by small fakes. The fakes for the account and the purchase are live: answering a
 * question changes them, as the service expects to read the answers back through its signals. The
 * tests cover a complete order, questions that are closed, a total that moves during the
 * questions, and following pages that could not be loaded.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { MomentoPagamento, TipoFiscal } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { CompraEmProcesso } from '@core/records/compra';
import type { FormaPagamento } from '@core/records/pagamento';
import { AntifraudeService } from '@services/antifraude/antifraude.service';
import { CaptchaService } from '@services/captcha/captcha.service';
import { LateCodeService } from '@services/program/late-code.service';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { ValidaEntregaService } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { DescontoFacade } from '@state/purchase/desconto/desconto.facade';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { OpcaoFaturamentoFacade } from '@state/purchase/opcao-faturamento/opcao-faturamento.facade';
import type { Conta } from '@state/purchase/pagamento/conta';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { MessageService } from '@ui/message/message.service';
import { ModalService } from '@ui/modal/modal.service';
import { ModalPerguntasService } from '@widgets/checkout/modal-perguntas.service';
import { BehaviorSubject, firstValueFrom, of, Subject } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import { FinalizarService } from './finalizar.service';

/**
 * The two totals differ, 80 against 86.4, so that an order shows which option it was made with.
 */
const parcelas = [
  { value: '1', text: '1 x', info: 80 },
  { value: '4', text: '4 x', info: 86.4 },
];
/**
 * Two or more options are needed here, since the service skips the question when there is just
 * one.
 */
const contaCom = (total: number) =>
  ({ total, parcelas: 1, cashback: 0, taxaServico: 0, opcoesParcelas: parcelas }) as Conta;
const compra = {
  id: 70,
  filial_id: 5,
  loja_autonoma: true,
  tipo_entrega: { id: 31 },
  portador: { card_id: 4001, cc_cvv: '', cc_number: '' },
} as CompraEmProcesso;
const visa = { id: 10, pagamento: MomentoPagamento.PRE_PAGO, carteira_digital: false };

/** A customer pays with a saved card. */
function abrir(respostas: Partial<Record<'selecionarParcela' | 'cvvChange', unknown>>) {
  const conta = signal(contaCom(80));
  // Holds a current value, so the service has a purchase as soon as its signal subscribes.
  const compra$ = new BehaviorSubject(compra);
  // Keeps finalizarCompra pending until a test emits, which leaves time to press again while the
  // order travels.
  const resposta$ = new Subject<boolean>();
  const finalizarCompra = vi.fn((..._pedido: unknown[]) => firstValueFrom(resposta$));
  // Answers by the name of the output waited for; a name left out gives undefined, which is how a
  // closed question looks to the service.
  const perguntar = vi.fn(
    async (_componente, _inputs, saida: keyof typeof respostas) => respostas[saida],
  );
  const opcoes = {
    campos: signal(null),
    forma: signal(visa as FormaPagamento),
    cartaoSelecionadoId: signal(4001),
    escolheuParcelas: signal(false),
  };
  const openInfoMessage = vi.fn();
  // An empty array is truthy, so by default the pages count as loaded and the task runs.
  const paginasSeguintes = vi.fn().mockResolvedValue([]);
  // Runs the task without a modal and hands its result back.
  const mostrarEnquanto = (_component: unknown, _inputs: unknown, task: () => unknown) => task();
  const valores = [
    [AntifraudeService, { getSessionId: () => undefined }],
    [CaptchaService, { isOn: false }],
    [LateCodeService, { ahead: () => paginasSeguintes }],
    [LayoutUtilsService, { isDesktop: () => false }],
    [PagamentoService, { conta }],
    [OpcoesPagamentoService, opcoes],
    [ValidaEntregaService, { startTimer: vi.fn(), stopTimer: vi.fn() }],
    [TipoEntregaFacade, { tipoEntregaSelecionado$: of(null), horarioSelecionado$: of(null) }],
    [CupomFacade, { cuponsSelecionados$: of([]) }],
    [DescontoFacade, { codigoPromocional$: of({ codigo: null, descontoFrete: 0 }) }],
    [FormaPagamentosFacade, { valorTroco$: of(0) }],
    [OpcaoFaturamentoFacade, { opcaoFaturamentoSelecionada$: of(TipoFiscal.CUPOM_FISCAL) }],
    [ModalPerguntasService, { perguntar: async () => true }],
    [ModalService, { perguntar, mostrarEnquanto }],
    [MessageService, { openInfoMessage }],
    [
      CompraEmProcessoFacade,
      {
        compraEmProcesso$: compra$,
        finalizarCompra,
        // Choosing 4 takes index 1 and sets the total to 86.4, any other number sets it to 80; the
        // service compares this total with the chosen option before sending.
        updateParcelas: (quantas: number) =>
          conta.set({ ...contaCom(parcelas[quantas === 4 ? 1 : 0].info), parcelas: quantas }),
        // Emits a new purchase instead of changing the shared constant, so one test's code doesn't
        // leak into the next.
        updateCvv: (cc_cvv: string) =>
          compra$.next({ ...compra, portador: { ...compra.portador, cc_cvv } as never }),
      },
    ],
  ] as const;
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      ...valores.map(([provide, useValue]) => ({ provide, useValue })),
    ],
  });
  // The providers must be in place first, because the service injects and subscribes in its field
  // initializers.
  const service = TestBed.inject(FinalizarService);
  return {
    ...{ service, conta, resposta$, finalizarCompra },
    ...{ perguntar, openInfoMessage, paginasSeguintes },
  };
}

it('a saved card is asked for its parts and its code, and one press makes one order', async () => {
  const loja = abrir({ selecionarParcela: parcelas[1], cvvChange: '123' });
  const fim = loja.service.finalizar();
  // Comes before the first press has got past its first await; the busy flag is already set by
  // then, so this call does nothing.
  void loja.service.finalizar();
  await eventually(() => expect(loja.finalizarCompra).toHaveBeenCalled());
  // The same press again, now with the order on its way.
  void loja.service.finalizar();
  expect(loja.service.isOcupado()).toBe(true);
  // Even a false answer ends the wait, and the busy flag has to drop after it.
  loja.resposta$.next(false);
  await fim;
  expect(loja.service.isOcupado()).toBe(false);
  // Four parts were chosen, so the payload carries 86.4 and not the 80 that the account began
  // with.
  expect(loja.finalizarCompra).toHaveBeenCalledExactlyOnceWith(
    5,
    expect.objectContaining({
      compra_pagamentos: [expect.objectContaining({ valor: 86.4, parcelas: 4 })],
      portador: expect.objectContaining({ card_id: 4001, cc_cvv: '123' }),
    }),
  );
});

// The last column counts the questions: without an answer on the parts the code isn't asked for,
// so 1; with the parts answered the code is the second question, so 2.
it.each([
  ['the parts', { cvvChange: '123' }, 1],
  ['the code', { selecionarParcela: parcelas[0] }, 2],
])('closing the question for %s ends the finish', async (_, respostas, perguntas) => {
  const { service, perguntar, finalizarCompra } = abrir(respostas);
  await service.finalizar();
  expect(perguntar).toHaveBeenCalledTimes(perguntas);
  expect([finalizarCompra.mock.calls, service.isOcupado()]).toEqual([[], false]);
});

it('an amount that has changed since the press is shown, not sent', async () => {
  const loja = abrir({ selecionarParcela: parcelas[0] });
  loja.perguntar.mockImplementation(async (_componente, _inputs, saida) => {
    if (saida === 'selecionarParcela') return parcelas[0];
    // The service keeps 80 from the chosen option, then finds 79.99 in the account when it is
    // about to send.
    loja.conta.set(contaCom(79.99));
    return '123';
  });
  await loja.service.finalizar();
  expect(loja.finalizarCompra).not.toHaveBeenCalled();
  expect(loja.openInfoMessage).toHaveBeenCalledOnce();
});

it('nothing is asked or sent while the confirmation could not open', async () => {
  const loja = abrir({ selecionarParcela: parcelas[0], cvvChange: '123' });
  // Undefined stands for pages that did not load, and the task isn't started at all.
  loja.paginasSeguintes.mockResolvedValue(undefined);
  await loja.service.finalizar();
  expect(loja.perguntar).not.toHaveBeenCalled();
  expect(loja.finalizarCompra).not.toHaveBeenCalled();
  expect(loja.service.isOcupado()).toBe(false);
});
