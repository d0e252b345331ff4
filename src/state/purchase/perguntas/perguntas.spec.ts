/*
 * Runs the facade, the effects, the reducer and the selectors together against a test server whose
 * replies are given by hand. The tests check what the customer's answers look like in the store
 * and what is sent to the branch. open() has already read three questions, so that read is request
 * 0 and a test's own requests start at 1.
 */
import { TestBed } from '@angular/core/testing';
import { RETRY_PAUSE } from '@core/failures/patience';
import type { Pergunta } from '@core/records/entrega';
import { provideStore } from '@ngrx/store';
import { CompraApiService } from '@services/store/compra-api.service';
import { PerguntasApiService } from '@services/store/perguntas-api.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom, Observable, of } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { PerguntasStoreModule } from './perguntas-store.module';
import { PerguntasFacade } from './perguntas.facade';

/**
 * Carries the fields that the reducer and selectors look at; the cast stands for the rest of a
 * Pergunta.
 */
const pergunta = (id: number, insercao: Pergunta['insercao'], obrigatoria = false) =>
  ({ id, insercao, obrigatoria }) as Pergunta;

function open() {
  const loja = openLoja();
  const openSuccessMessage = vi.fn();
  const api = { getPerguntas: loja.operacao(), salvarRespostas: loja.operacao() };
  TestBed.configureTestingModule({
    imports: [PerguntasStoreModule],
    providers: [
      provideStore(),
      loja.providers,
      { provide: FilialFacade, useValue: { filial$: of({ id: 5 }) } },
      { provide: PerguntasApiService, useValue: api },
      {
        provide: CompraApiService,
        useValue: { getPerguntasCompraComResposta: loja.operacao() },
      },
      { provide: MessageService, useValue: { openSuccessMessage } },
    ],
  });
  const facade = TestBed.inject(PerguntasFacade);
  facade.getPerguntas();
  // Question 1 is the one that must be answered, 2 is optional, and 3 comes after the order.
  loja.responder([pergunta(1, 'pagamento', true), pergunta(2, 'pagamento'), pergunta(3, 'resumo')]);
  const agora = <T>(stream$: Observable<T>) => firstValueFrom(stream$);
  return {
    ...loja,
    facade,
    openSuccessMessage,
    agora,
    // One entry per question in the order of the list, undefined where there is no answer.
    respostas: async () =>
      (await agora(facade.perguntas$)).map((p) => p.cliente_pergunta_resposta?.resposta),
    /** What was sent last. */
    enviado: () => loja.pedido(loja.pedidos().length - 1).argumentos[1],
  };
}

describe('the questions of a purchase', () => {
  it('are answered here, and sent once there is a purchase', async () => {
    const shop = open();
    expect(await shop.agora(shop.facade.temPerguntaObrigatoriaSemResposta$)).toBe(true);
    // Question 9 doesn't exist, so its answer leaves no trace.
    shop.facade.responderPerguntas({ 1: 'Sim', 2: 'Portão azul', 9: 'x' });
    // The empty text takes back the answer to 2; question 1 isn't mentioned and keeps 'Sim'.
    shop.facade.responderPerguntas({ 2: '' });
    expect(await shop.respostas()).toEqual(['Sim', undefined, undefined]);
    expect(await shop.agora(shop.facade.temPerguntaObrigatoriaSemResposta$)).toBe(false);
    expect(shop.openSuccessMessage).toHaveBeenLastCalledWith('Respostas salvas', 1.5);

    shop.facade.salvarRespostas(70);
    // Question 2 has no answer and is left out instead of being sent empty.
    expect(shop.enviado()).toEqual([{ cliente_pergunta_id: 1, resposta: 'Sim', compra_id: 70 }]);
    shop.falhar();
    expect(await shop.respostas()).toEqual(['Sim', undefined, undefined]);
    // The failed save left the answer unmarked, so it goes out for the next purchase, 71.
    shop.facade.salvarRespostas(71);
    shop.responder(true);
    expect(await shop.agora(shop.facade.temRespostas$)).toBe(true);
    // The answer now carries 71: a second save for 71 must add no request.
    const enviados = shop.pedidos().length;
    shop.facade.salvarRespostas(71);
    expect(shop.pedidos()).toHaveLength(enviados);
  });

  it('are sent until the branch has them, and what was changed meanwhile once more', async () => {
    // Set before the save, so that the pause between two tries runs on the fake clock.
    vi.useFakeTimers();
    const shop = open();
    shop.facade.responderPerguntas({ 1: 'Sim' });
    shop.facade.salvarRespostas(70);
    shop.semResposta();
    // The first try has had no reply and the next one is pending while the customer changes the
    // answer.
    shop.facade.limparRespostas();
    shop.facade.responderPerguntas({ 1: 'Não' });
    await vi.advanceTimersByTimeAsync(RETRY_PAUSE);
    // The repeated try still sends what was read at the command, not the newer text.
    expect(shop.enviado()).toMatchObject([{ resposta: 'Sim' }]);
    // The branch confirms 'Sim', but the store holds another object by now, so 'Não' isn't marked
    // and the next save takes it along.
    shop.responder(true);
    shop.facade.salvarRespostas(70);
    expect(shop.enviado()).toMatchObject([{ resposta: 'Não' }]);
  });

  it('that were answered on another device are neither open nor sent again', async () => {
    const shop = open();
    const leitura = shop.facade.lerPerguntas(70);
    // lerPerguntas(70) asks twice: request 1 for the questions, request 2 for the answers of the
    // purchase.
    const [perguntas, respondidas] = [shop.pedido(1), shop.pedido(2)];
    const aberta = pergunta(1, 'pagamento', true);
    const resposta = { cliente_pergunta_id: 1, resposta: 'Sim' };
    shop.responder([aberta], {}, perguntas);
    // The answer arrives without a compra_id; the effect adds 70 when it joins the two replies.
    shop.responder([{ ...aberta, cliente_pergunta_resposta: resposta }], {}, respondidas);
    expect(await leitura).toBe(true);
    expect(await shop.agora(shop.facade.temPerguntaObrigatoriaSemResposta$)).toBe(false);
    shop.facade.salvarRespostas(70);
    // One request from open() and two from the reading: the save found nothing left to send.
    expect(shop.pedidos()).toHaveLength(3);
  });

  it('hold nobody back whose purchase another device has ended', async () => {
    const shop = open();
    const leitura = shop.facade.lerPerguntas(70);
    // Fails the read of the purchase's answers; the questions themselves are still to be answered
    // by request 1.
    shop.falhar('Compra não encontrada.');
    shop.responder([pergunta(2, 'pagamento')], {}, shop.pedido(1));
    // The unknown purchase counts as one without answers, so the reading as a whole succeeds.
    expect(await leitura).toBe(true);
  });

  it('that come after the order are sent by themselves, and stay answered', async () => {
    const shop = open();
    shop.facade.responderPerguntas({ 1: 'Sim' });
    shop.facade.responderPerguntasResumo({ 3: 'Amigos' }, '70');
    // 'Sim' belongs to a question asked before the order and stays behind; the order's id goes out
    // as the text it was given as.
    expect(shop.enviado()).toEqual([
      { cliente_pergunta_id: 3, resposta: 'Amigos', compra_id: '70' },
    ]);
    shop.responder(true);
    expect(await shop.respostas()).toEqual(['Sim', undefined, 'Amigos']);
  });

  it('keep their answers when they are read again', async () => {
    const shop = open();
    shop.facade.responderPerguntas({ 2: 'Portão azul' });
    shop.facade.getPerguntas();
    // The new reading has question 2 alone and without an answer: the list shrinks to one, and the
    // answer comes from the old state.
    shop.responder([pergunta(2, 'pagamento')]);
    expect(await shop.respostas()).toEqual(['Portão azul']);
  });
});
