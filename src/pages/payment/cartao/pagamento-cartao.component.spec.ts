/*
 * Checks the fields of a new card against the real store, reducers and effects of the payment
 * methods, while the web services and most facades around them are stubs. open() fills the store,
 * creates the component and returns helpers that type, answer a pending brand search and confirm.
 * Each search waits on its own Subject, so a test decides what happens before the answer comes.
 * The cases cover finding or choosing a brand, expiry dates, changing the card, and what is left
 * after a refusal or on leaving.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { CompraEmProcesso } from '@core/records/compra';
import type { BandeiraCartao, FormaPagamento } from '@core/records/pagamento';
import { ENVIRONMENT } from '@core/settings/environment';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { FormaPagamentosApiService } from '@services/store/forma-pagamentos-api.service';
import { CartoesWsService } from '@services/ws/cartoes-ws.service';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import {
  COMPRA_EM_PROCESSO_KEY,
  compraEmProcessoReducer,
} from '@state/context/compra-em-processo/compra-em-processo.reducer';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { CartaoFacade } from '@state/purchase/cartao/cartao.facade';
import { FormaPagamentosActions } from '@state/purchase/forma-pagamentos/forma-pagamentos.actions';
import { FormaPagamentosEffects } from '@state/purchase/forma-pagamentos/forma-pagamentos.effects';
import {
  FORMA_PAGAMENTOS_KEY,
  formaPagamentosReducer,
} from '@state/purchase/forma-pagamentos/forma-pagamentos.reducer';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { EMPTY, of, Subject } from 'rxjs';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import type { TipoCartao } from '../opcoes/tipos-cartao';
import { PagamentoCartaoComponent } from './pagamento-cartao.component';

/**
 * A 9 stands for each digit in the mask. The cast hides the missing fields: without an adquirente,
 * the offer to save the card stays hidden.
 */
const forma = (id: number, bandeira: string, mascara_cartao = '9999 9999 9999 9999') =>
  ({ id, bandeira, descricao: bandeira, mascara_cartao, pagamento: 'Pre' }) as FormaPagamento;
const VISA = forma(10, 'visa');
/**
 * Groups of 4, 6 and 5 make 15 digits, so a change of brand shows both in the spacing and in the
 * length that is asked for.
 */
const AMEX = forma(11, 'amex', '9999 999999 99999');
const LOJA = forma(14, 'loja');
const VALE = forma(15, 'ticket_restaurante');

/**
 * The inputs are found by their autocomplete attribute, so labels and order in the page don't
 * matter here.
 */
const CAMPOS = {
  numero: 'cc-number',
  validade: 'cc-exp',
  cvv: 'cc-csc',
  nome: 'cc-name',
} as const;
const CARTAO = { numero: '4111111111111111', validade: '0539', cvv: '123', nome: 'ANA SOUZA' };

/**
 * Can be called again in the same test only after TestBed.resetTestingModule(), because providers
 * can't be configured once something was injected.
 */
async function open(tipo: TipoCartao = 'Pre') {
  const buscas: { bin: string; resposta: Subject<BandeiraCartao> }[] = [];
  // Nothing is answered by itself: the search stays open until responder() emits, which leaves
  // room to type or confirm meanwhile.
  const buscarBandeiraCartao = (_cd: number, bin: string) => {
    const resposta = new Subject<BandeiraCartao>();
    buscas.push({ bin, resposta });
    return resposta;
  };
  // The customer agrees at once to give another card, which empties the number.
  const perguntar = vi.fn().mockResolvedValue('sim');
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideState(COMPRA_EM_PROCESSO_KEY, compraEmProcessoReducer),
      provideState(FORMA_PAGAMENTOS_KEY, formaPagamentosReducer),
      provideEffects(FormaPagamentosEffects),
      { provide: ENVIRONMENT, useValue: { isApp: true } },
      { provide: AnalyticsFacade, useValue: {} },
      { provide: BucketsFacade, useValue: { bucketS3$: EMPTY } },
      {
        provide: CartaoFacade,
        useValue: {
          cartoes$: of([]),
          cartaoSelecionadoId$: of(null),
          loading$: of(false),
          hasError$: of(false),
        },
      },
      { provide: CartoesWsService, useValue: { buscarBandeiraCartao } },
      { provide: CdFacade, useValue: { cd$: of({ id: 12 }) } },
      { provide: CompraEmProcessoProviderFacade, useValue: { compraEmProcesso$: EMPTY } },
      { provide: DialogService, useValue: { perguntar } },
      {
        provide: FilialFacade,
        useValue: { permitirSalvarCartao$: of(true), permitirBandeiraAutomatica$: of(true) },
      },
      { provide: FormaPagamentosApiService, useValue: {} },
      { provide: PagamentoService, useValue: { conta: signal(null) } },
      { provide: TipoEntregaFacade, useValue: { tipoEntregaIdSelecionado$: EMPTY } },
    ],
  });
  const store = TestBed.inject(Store);
  const compra = { id: 1 } as CompraEmProcesso;
  store.dispatch(CompraEmProcessoActions.getCompraEmProcessoSuccess({ compra }));
  // One title for each kind under test: 'Pre' finds the two credit brands, 'privateLabel' the card
  // of the store and 'ref' the voucher.
  const tipos = [
    { titulo: 'credito' as const, disponiveis: [VISA, AMEX] },
    { titulo: 'cartao_da_loja' as const, disponiveis: [LOJA] },
    { titulo: 'voucher' as const, disponiveis: [VALE] },
  ];
  const resposta = {
    formas_pagamento: [],
    remover_prepagos: false,
    pagamentos_online: { ativo: true, tipos },
    pagamentos_na_entrega: { ativo: false, tipos: [] },
  };
  // Dispatched before the component exists, so that the brands are on offer from its first
  // rendering.
  store.dispatch(FormaPagamentosActions.getFormaPagamentosSuccess({ resposta }));

  const fixture = TestBed.createComponent(PagamentoCartaoComponent);
  fixture.componentRef.setInput('tipo', tipo);
  await fixture.whenStable();
  const opcoes = TestBed.inject(OpcoesPagamentoService);
  const page: HTMLElement = fixture.nativeElement;
  const campo = (seletor: string) => page.querySelector<HTMLInputElement>(seletor);
  const digitarEm = async (seletor: string, texto: string) => {
    const input = campo(seletor);
    // A field that is hidden is not in the page; typing into it fails loudly instead of doing
    // nothing.
    if (!input) throw new Error(seletor);
    input.value = texto;
    // Setting the value alone tells the form nothing; it listens to the event.
    input.dispatchEvent(new Event('input'));
    await fixture.whenStable();
  };
  return {
    buscas,
    fixture,
    opcoes,
    perguntar,
    store,
    // Types in the order of the keys. In CARTAO the number comes first, so the other fields are
    // filled after the component has noted what stood there before.
    async digitar(dados: Partial<typeof CARTAO>) {
      for (const [nome, texto] of Object.entries(dados)) {
        await digitarEm(`[autocomplete=${CAMPOS[nome as keyof typeof CAMPOS]}]`, texto);
      }
    },
    // The CPF has no autocomplete of its own, so it is the telephone input of the last group that
    // isn't marked as part of a card.
    digitarCpf: () =>
      digitarEm('orv-form-fields:last-child [type=tel]:not([autocomplete^=cc])', '39053344705'),
    // Three answers are possible: a method is the brand found, null is a success that leaves the
    // choice to the customer, and no argument is a failure with the message.
    async responder(data?: FormaPagamento | null, message?: string) {
      const resposta =
        data === undefined
          ? { success: false, message }
          : { success: true, data: { formaPagamento: data, permite_selecao_manual: !data } };
      // Answers the latest search; those before it stay without an answer.
      buscas.at(-1)?.resposta.next(resposta);
      await fixture.whenStable();
    },
    async confirmar() {
      // Goes through the service, which also proves that the component has registered itself
      // there.
      const feito = opcoes.campos()?.confirmar();
      await fixture.whenStable();
      return feito;
    },
    // A field that is not in the page gives undefined, an empty one gives ''.
    valores: () => Object.values(CAMPOS).map((nome) => campo(`[autocomplete=${nome}]`)?.value),
    mensagens: () =>
      [...page.querySelectorAll('.messages-container:not(.hide) p')].map((p) => p.textContent),
    temBandeiras: () => !!page.querySelector('orv-select'),
  };
}

describe('the fields of a new card', () => {
  beforeEach(() => {
    // Only Date is faked; the timers stay real, so that whenStable() can still settle.
    vi.useFakeTimers({ toFake: ['Date'] });
    // Months count from 0: this is the 31st of May 2027, the last day of a card that expires in
    // 05/27.
    vi.setSystemTime(new Date(2027, 4, 31));
  });

  it('give a card whose brand was found by its number', async () => {
    const { buscas, confirmar, digitar, digitarCpf, fixture, opcoes, responder, valores } =
      await open();
    // Thirteen digits are one short of MENOR_NUMERO, so no search goes out yet.
    await digitar({ numero: CARTAO.numero.slice(0, 13) });
    expect(buscas).toEqual([]);
    await digitar(CARTAO);
    await digitarCpf();
    await responder(VISA);
    // One search for the whole number: writing it back with its spaces, once the brand is known,
    // doesn't start a second.
    expect(buscas.map(({ bin }) => bin)).toEqual([CARTAO.numero]);
    expect(valores()).toEqual(['4111 1111 1111 1111', '05/39', '123', 'ANA SOUZA']);
    expect(opcoes.campos()?.isValid()).toBe(true);
    expect(await confirmar()).toBe(true);
    expect(opcoes.forma()?.id).toBe(VISA.id);
    // The year is typed with two digits, stored with four in the date and with two in its own
    // field.
    expect(opcoes.portador()).toMatchObject({
      cc_number: '4111 1111 1111 1111',
      cc_expire_date: '05/2039',
      cc_expire_month: '05',
      cc_expire_year: '39',
      cpf_portador: '390.533.447-05',
    });

    // Whoever comes back finds it.
    fixture.destroy();
    // A new component in the same injector finds the card that the first one left in the service.
    const outra = TestBed.createComponent(PagamentoCartaoComponent);
    await outra.whenStable();
    const numero = outra.nativeElement.querySelector('[autocomplete=cc-number]');
    expect([numero.value, opcoes.campos()?.isValid()]).toEqual(['4111 1111 1111 1111', true]);
  });

  // In May 2027 getMonth() is 4. For 0427 the sum is 0 * 12 + 4 = 4, which is not greater, so it
  // has expired; 0527 gives 5 and passes. Months 13 and 00 and a year of three digits don't fit
  // the pattern at all.
  it.each([
    ['0427', 'Data inválida'],
    ['0527', undefined],
    ['042027', 'Data inválida'],
    ['052027', undefined],
    ['1330', 'Data inválida'],
    ['0030', 'Data inválida'],
    ['05202', 'Data inválida'],
    ['', 'Campo obrigatório'],
  ])('an expiry date of "%s" shows %s', async (validade, mensagem) => {
    const { confirmar, digitar, digitarCpf, mensagens, responder } = await open();
    await digitar({ ...CARTAO, validade });
    await digitarCpf();
    await responder(VISA);
    expect(await confirmar()).toBe(!mensagem);
    expect(mensagens()).toEqual(mensagem ? [mensagem] : []);
  });

  it('let the customer choose a brand that is not known, or not yet', async () => {
    const { confirmar, digitar, responder, temBandeiras, fixture } = await open();
    await digitar(CARTAO);
    expect(temBandeiras()).toBe(false);
    // Confirming with a complete number but no brand makes the choice urgent, so the list appears
    // though the search is still open.
    await confirmar();
    expect(temBandeiras()).toBe(true);
    // Another number takes the urgency back, and the list goes until its own search has ended.
    await digitar({ numero: '5111111111111111' });
    expect(temBandeiras()).toBe(false);
    await responder(null);
    expect(temBandeiras()).toBe(true);
    expect(fixture.nativeElement.textContent).toContain('selecione-a manualmente');
  });

  it('let the customer choose where the branch names a brand that is not on offer, or none in time', async () => {
    // RxJS schedules its delays with setInterval, so this has to be faked too for the waiting time
    // to pass at once.
    vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] });
    const { digitar, fixture, responder, temBandeiras } = await open();
    await digitar(CARTAO);
    // Id 99 is not among the brands on offer, so it can't become the method of the purchase.
    await responder(forma(99, 'outra'));
    expect(temBandeiras()).toBe(true);
    await digitar({ numero: '5111111111111111' });
    expect(temBandeiras()).toBe(false);
    // The second search is never answered; after five seconds without a brand the list has to be
    // there.
    vi.advanceTimersByTime(5000);
    await fixture.whenStable();
    expect(temBandeiras()).toBe(true);
  });

  it('keep what was typed while the answer was on its way, and drop what was of another card', async () => {
    const { digitar, responder, valores } = await open();
    await digitar(CARTAO);
    await responder(VISA);
    await digitar({ numero: '378282246310005' });
    // Typed before the answer, so it differs from the 123 noted when the number changed. Date and
    // name still equal what was noted, and are dropped when AMEX replaces VISA.
    await digitar({ cvv: '9876' });
    await responder(AMEX);
    expect(valores()).toEqual(['3782 822463 10005', '', '9876', '']);
  });

  it('ask for another card where the brand is refused', async () => {
    const { digitar, opcoes, perguntar, responder, valores } = await open();
    await digitar(CARTAO);
    await responder(undefined, 'Bandeira não aceita para esta loja. Favor informar outro cartão!');
    expect(perguntar).toHaveBeenCalledOnce();
    // The stubbed dialog said 'sim', which resets the number, and the refusal is forgotten with
    // it.
    expect(valores()[0]).toBe('');
    expect(opcoes.bandeiraNaoAtendida()).toBe(false);
  });

  it('take the only card of the store without asking, and vouchers without a date', async () => {
    const loja = await open('privateLabel');
    // One digit is enough where the branch has a single card: it is chosen without any search, and
    // given up when the number is emptied.
    await loja.digitar({ numero: '6' });
    expect([loja.opcoes.forma()?.id, loja.temBandeiras()]).toEqual([LOJA.id, false]);
    await loja.digitar({ numero: '' });
    expect([loja.opcoes.forma(), loja.buscas]).toEqual([null, []]);
    TestBed.resetTestingModule();

    const vale = await open('ref');
    // No brand is known yet, but the date is missing already, because none of the vouchers on
    // offer has one.
    expect(vale.valores()[1]).toBeUndefined();
    // The date is left out on purpose: its input is not in the page, and typing there would throw.
    await vale.digitar({ numero: CARTAO.numero, cvv: CARTAO.cvv, nome: CARTAO.nome });
    await vale.digitarCpf();
    await vale.responder(VALE);
    expect(await vale.confirmar()).toBe(true);
    expect(vale.opcoes.portador()).toMatchObject({ cc_expire_date: '', cc_expire_month: '' });
  });

  it('leave no brand without a card behind, and are emptied by a refused order alone', async () => {
    const { confirmar, digitar, digitarCpf, fixture, opcoes, responder, store, valores } =
      await open();
    await digitar(CARTAO);
    await digitarCpf();
    await responder(VISA);
    await confirmar();
    const falha = { error: new Error() as never };
    // A failure without compra_pagamentos is no refusal of the card, so what was typed stays for
    // another attempt.
    store.dispatch(CompraEmProcessoActions.finalizarCompraFailure(falha));
    await fixture.whenStable();
    expect(valores()[2]).toBe('123');
    // With compra_pagamentos, even an empty list, the order counts as refused: the fields and the
    // stored card go.
    store.dispatch(
      CompraEmProcessoActions.finalizarCompraFailure({ ...falha, compra_pagamentos: [] }),
    );
    await fixture.whenStable();
    expect(valores()).toEqual(['', '', '', '']);
    expect(opcoes.portador()).toBeUndefined();

    await digitar(CARTAO);
    await responder(VISA);
    // This card had its brand but was not confirmed, so leaving takes the brand away and
    // unregisters the fields.
    fixture.destroy();
    expect([opcoes.forma(), opcoes.campos()]).toEqual([null, null]);
  });
});
