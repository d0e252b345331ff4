/*
 * Takes an order through payment. Sending it settles delivery, discounts and amount, then goes one
 * of three ways: nothing to pay or payment at the door concludes it at once, a card is judged at
 * once, and a digital wallet leaves the purchase in process until the program has asked often
 * enough. fechar writes the accounts onto the stored purchase, and concluir then makes them final;
 * that order is required, because concluir reads what fechar wrote. Cancelling is possible only
 * between the two.
 */
import type { FastifyInstance } from 'fastify';
import { CompraStatus, MomentoPagamento, MotivoDesconto } from '../../src/core/enums.ts';
import type {
  CompraPagamento,
  FinalizarCompraPayload,
  FinalizarCompraResposta,
  Portador,
} from '../../src/core/records/compra';
import type { FormaPagamento } from '../../src/core/records/pagamento';
import { refuse } from '../answers.ts';
import { clienteLogado } from '../owner.ts';
import type { Call } from '../routes.ts';
import { digitos } from '../rules/cliente.ts';
import { emProcesso, pagamento, semPagamentoOnline, situacao } from '../rules/compra.ts';
import { reducoes } from '../rules/descontos.ts';
import { horarios, tipoEntrega, tipoPorId } from '../rules/entrega.ts';
import { centavos } from '../rules/precos.ts';
import { qrCode } from '../rules/qr-code.ts';
import { CARTEIRA_SEM_TEMPO, formaPorId } from '../seed/pagamentos.ts';
import type { ClienteGuardado, CompraGuardada, State } from '../state.ts';
import { minhaCompra } from './compras.ts';

const { AGUARDANDO_ATENDIMENTO, EM_PROCESSO_DE_COMPRA } = CompraStatus;
const { POS_PAGO } = MomentoPagamento;

/** Cards with this ending are refused, as by the customer's bank. */
const CARTAO_RECUSADO = /0002$/;
/** How often the program asks in vain before the digital wallet has paid. */
const CONSULTAS = 3;

/** The sending of an order, and the wait for a digital wallet. */
export function pagamentos(ws: FastifyInstance, state: State) {
  ws.post<Call<FinalizarCompraPayload>>(
    '/loja/compras/processo/:filialId',
    (request): FinalizarCompraResposta => {
      const pedido = request.body;
      const quem = clienteLogado(request, state);
      const guardada = emProcesso(state, quem.cliente.id);
      // With no purchase in process the left side is undefined, which also differs from any
      // number, so this one test covers both a missing purchase and a wrong id. Past it, guardada
      // is certain to exist.
      if (guardada?.compra.id !== Number(pedido.id)) return recusa('Esta compra já foi enviada.');

      const { compra } = guardada;
      // Has to come before the sums, since a new delivery changes the fee and valor_final that
      // they are based on.
      remarcar(compra, pedido.entrega);
      const compra_descontos = reducoes(quem, compra, pedido);
      const soma = centavos(compra_descontos.reduce((total, { valor }) => total + valor, 0));
      // Discounts never exceed the purchase: 30.00 off a purchase of 25.00 counts as 25.00 and
      // leaves 0 to pay.
      const valor_descontos = Math.min(soma, compra.valor_final);
      const aPagar = centavos(compra.valor_final - valor_descontos);
      // Writes the accounts but leaves valor_final alone, so a wallet payment can be given up and
      // the order sent again from the same amount. The surcharge is the interest of the first
      // payment, or 0 without one.
      const fechar = (...compra_pagamentos: CompraPagamento[]) => {
        const valor_acrescimos = compra_pagamentos[0]?.juros ?? 0;
        const conta = { compra_descontos, valor_descontos, valor_acrescimos, compra_pagamentos };
        Object.assign(compra, conta);
      };
      // Fully covered by discounts: no form of payment is asked for, and the purchase is closed
      // with an empty list of payments.
      if (!aPagar) {
        fechar();
        return concluir(quem, guardada);
      }

      const [linha] = pedido.compra_pagamentos;
      const forma = formaPorId(linha?.forma_pagamento_id);
      if (!forma) return recusa('Escolha uma forma de pagamento.');
      // An order entered by a known telesales operator is treated as paid at the door whatever the
      // form, so it skips interest, the online limit and the card check.
      const isNaEntrega = forma.pagamento === POS_PAGO || state.operadores.has(pedido.televendas);
      const parcelas = Number(linha.parcelas);
      // Only cards paid online bear interest, compounded over all parts once there are more than
      // the free ones. With 2% and two free parts, 100.00 in three parts gives 100 × 1.02³ − 100,
      // so 6.12.
      const juros = isNaEntrega || forma.carteira_digital ? 0 : acrescimo(forma, parcelas, aPagar);
      // The program sends the total it has shown. Both sides are amounts in whole cents, so an
      // exact comparison serves; with 100.00 to pay and 6.12 of interest, only 106.12 passes.
      if (linha.valor !== centavos(aPagar + juros)) {
        return recusa('O valor da compra mudou. Confira o valor e tente novamente.');
      }
      if (isNaEntrega) {
        fechar(pagamento(compra.id, forma, aPagar, { online: false }));
        return concluir(quem, guardada);
      }
      // Stands after the branch for payment at the door, so a customer who is past the limit can
      // still pay that way. It relies on refuse not returning.
      if (semPagamentoOnline(state, guardada)) refuse(401, { message: LIMITE_DE_TENTATIVAS });
      if (forma.carteira_digital) {
        const qr_code_text = `00020126580014br.gov.bcb.pix0136${compra.id}5204000053039865802BR`;
        const qr_code = qrCode(qr_code_text);
        const deep_link = `${state.address}/parceiros/carteira`;
        const isSemTempo = forma.id === CARTEIRA_SEM_TEMPO.id;
        // For the form CARTEIRA_SEM_TEMPO, the payment is dated 4 minutes and 40 seconds back, as
        // if most of its waiting time had already gone by.
        const created = new Date(Date.now() - (isSemTempo ? 280_000 : 0)).toISOString();
        const carteira = { qr_code, qr_code_text, deep_link, created };
        // A payment that was given up may be followed by another of the same purchase.
        fechar(pagamento(state.proximoId++, forma, aPagar, carteira));
        // Each new wallet payment starts its count afresh. -Infinity stays the same however often
        // it is raised by one, so that form is never confirmed.
        guardada.consultas = isSemTempo ? -Infinity : 0;
        // Returns without concluir: the purchase stays in process and the cart remains until the
        // payment check finishes the job.
        return enviada(guardada, true);
      }

      const { portador } = pedido;
      const salvo = quem.cartoes.find(({ id }) => id === portador?.card_id);
      // A saved card is judged by its stored number, which is masked but keeps the last four
      // digits, so the test of the ending works for it too.
      const numero = salvo?.numero_cartao ?? portador?.cc_number;
      if (!portador || !numero || CARTAO_RECUSADO.test(numero)) {
        // The count lives on the stored purchase, so it carries over from one attempt to the next.
        guardada.recusas++;
        return recusa('Pagamento não autorizado. Confira os dados do cartão ou use outro.');
      }
      const cc_number = guardarCartao(quem, forma, portador);
      fechar(pagamento(compra.id, forma, aPagar, { parcelas, juros, cc_number }));
      return concluir(quem, guardada);
    },
  );

  /** The customer may choose anew, while paying, how and when the purchase arrives. */
  function remarcar(
    compra: CompraGuardada['compra'],
    entrega?: Partial<FinalizarCompraPayload['entrega']>,
  ) {
    const tipo = tipoPorId(entrega?.id);
    const horario = horarios(tipo).find(({ key }) => key === entrega?.data_entrega);
    // Without a slot that matches the chosen key, the purchase keeps its delivery, fee and total.
    if (!horario) return;
    const frete = centavos((tipo.frete ?? 0) - tipo.desconto);
    // The new values are all worked out before any is assigned, so compra.frete below is still the
    // old fee. A total of 112.00 with a fee of 12.00 becomes 115.00 with a fee of 15.00.
    Object.assign(compra, {
      frete,
      valor_final: centavos(compra.valor_final - compra.frete + frete),
      data_entrega: new Date(
        `${horario.date}T${horario.intervalo.slice(0, 5)}:00-03:00`,
      ).toISOString(),
      data_entrega_formatada: horario.label,
      tipo_entrega: {
        ...tipoEntrega(tipo, compra.centro_distribuicao_id, false),
        horarios_formatados: [],
        horarios_formatados_calendario: [],
        horario_selecionado: horario,
      },
    });
  }

  /** The card's masked number; the card itself is kept only if the customer asks for it. */
  function guardarCartao(quem: ClienteGuardado, forma: FormaPagamento, portador: Portador): string {
    // A card already saved gives its own masked number and is not saved a second time, even if
    // criar_token is set.
    const salvo = quem.cartoes.find(({ id }) => id === portador.card_id);
    if (salvo) return salvo.numero_cartao;
    const numero_cartao = `**** **** **** ${digitos(portador.cc_number).slice(-4)}`;
    if (portador.criar_token) {
      const { bandeira, adquirente_id } = forma;
      const id = state.proximoId++;
      quem.cartoes.push({ id, numero_cartao, bandeira, adquirente_id: adquirente_id ?? 0 });
    }
    return numero_cartao;
  }

  /** The order is paid for, or will be at the door: the cart has served. */
  function concluir(quem: ClienteGuardado, guardada: CompraGuardada): FinalizarCompraResposta {
    const { compra } = guardada;
    const { valor_final, valor_descontos, valor_acrescimos = 0, compra_descontos } = compra;
    compra.valor_final = centavos(valor_final - valor_descontos + valor_acrescimos);
    Object.assign(compra, situacao(AGUARDANDO_ATENDIMENTO));
    state.carrinhos = state.carrinhos.filter(({ dono }) => dono !== quem.cliente.id);
    // Coupons and cashback are spent only now, not when the accounts are written, so a wallet
    // payment that is cancelled has nothing to give back.
    for (const { motivo, valor, codigo } of compra_descontos) {
      const cupom = quem.cupons.find((cupom) => cupom.codigo === codigo);
      if (motivo === MotivoDesconto.MOTIVO_CUPOM && cupom) cupom.compra_id = compra.id;
      if (motivo === MotivoDesconto.MOTIVO_CASHBACK) {
        quem.saldoCashback = centavos((quem.saldoCashback ?? 0) - valor);
      }
    }
    return enviada(guardada, false);
  }

  ws.post<Call>('/loja/compras/verificar-pagamento/:filialId/:compraId', (request) => {
    const guardada = minhaCompra(request, state, request.params.compraId);
    const { compra } = guardada;
    // The order of the conditions matters: the count goes up only while a payment is pending. With
    // CONSULTAS at 3, the first three questions after sending are in vain and the fourth concludes
    // the purchase.
    if (
      compra.compra_status_id === EM_PROCESSO_DE_COMPRA &&
      compra.compra_pagamentos.length &&
      ++guardada.consultas > CONSULTAS
    ) {
      concluir(clienteLogado(request, state), guardada);
    }
    // concluir changes the same object, so the status read here is the one after it, and the
    // question that completes the payment can already report it.
    return compra.compra_status_id === AGUARDANDO_ATENDIMENTO
      ? { success: true, message: 'Pagamento confirmado' }
      : { success: false, message: 'Aguardando pagamento' };
  });
  ws.post<Call>('/loja/compras/cancelar-pagamento/:filialId/:compraId', (request) => {
    const { compra } = minhaCompra(request, state, request.params.compraId);
    if (compra.compra_status_id !== EM_PROCESSO_DE_COMPRA) {
      return { success: false, ...recusa('Este pagamento não pode mais ser cancelado.') };
    }
    // Drops payment and discounts together. valor_final still holds the amount before discounts,
    // so the purchase can be sent anew with another form.
    Object.assign(compra, { compra_pagamentos: [], compra_descontos: [], valor_descontos: 0 });
    return { success: true, message: 'Pagamento cancelado' };
  });
  ws.get<Call>('/loja/compras/view/:filialId/:compraId', (request) => {
    const { compra } = minhaCompra(request, state, request.params.compraId);
    // A purchase in process that already has a payment is one waiting for its wallet. The flag is
    // added to a copy for the answer and not stored.
    const efetuar_pagamento =
      compra.compra_status_id === EM_PROCESSO_DE_COMPRA && compra.compra_pagamentos.length > 0;
    return { pedido: { ...compra, efetuar_pagamento } };
  });
}

const LIMITE_DE_TENTATIVAS =
  'Você excedeu o número de tentativas. Por favor, utilize uma forma de pagamento na entrega ou ' +
  'entre em contato com o nosso atendimento.';

/**
 * A refusal of this kind is an ordinary answer with error set, which the program can show while
 * the customer stays at the payment step.
 */
const recusa = (message: string): FinalizarCompraResposta => ({ error: true, message });

const enviada = ({ compra }: CompraGuardada, efetuar_pagamento: boolean) => ({
  pedido: {
    id: compra.id,
    compra_status_id: compra.compra_status_id,
    efetuar_pagamento,
    adwords: compra.adwords,
  },
  current_date: new Date().toISOString(),
});

/** Interest of what is paid in more parts than are free of it. */
const acrescimo = (
  { juros, parcelas_sem_juros }: FormaPagamento,
  parcelas: number,
  valor: number,
) => (parcelas > parcelas_sem_juros ? centavos(valor * (1 + juros / 100) ** parcelas - valor) : 0);
