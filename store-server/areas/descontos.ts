/*
 * Answers the store's questions about discounts, loyalty offers and the customer's cashback. The
 * discount answer is worked out on each request from the purchase in process or, failing that,
 * from the cart, while the actual sums come from the rules module. The cashback statement merges
 * the movements stored with the customer with others derived from the purchases by movimentos, so
 * a purchase needs no entry of its own. Nothing in these routes changes the shared state.
 */
import type { FastifyInstance } from 'fastify';
import { CompraStatus, MotivoDesconto, TipoTransacaoCashback } from '../../src/core/enums.ts';
import type { Compra } from '../../src/core/records/compra';
import type { Json } from '../../src/core/records/comum';
import type { ExtratoCashbackLinha, SaldoCashback } from '../../src/core/records/pagamento';
import { cliente, clienteLogado } from '../owner.ts';
import type { Call } from '../routes.ts';
import { cabecalho } from '../rules/carrinho.ts';
import { emProcesso } from '../rules/compra.ts';
import {
  descontoDaFilial,
  descontoDaForma,
  ofertasFidelidade,
  promocao,
} from '../rules/descontos.ts';
import { centavos } from '../rules/precos.ts';
import type { State } from '../state.ts';
import { minhaCompra } from './compras.ts';

/** The same digit six times, or one after the other. */
const SENHA_SIMPLES = /^(\d)\1+$|^(012345|123456|234567|345678|456789|654321)$/;

export function descontos(ws: FastifyInstance, state: State) {
  /**
   * Of the purchase that is named; of a code alone; or else of the cart. Some promotion codes take
   * the delivery fee off.
   */
  ws.get<Call>('/loja/descontos/index', (request) => {
    // May stay undefined, since this route does not insist on a customer; the lookups below then
    // run with that undefined id.
    const clienteId = cliente(request, state)?.cliente.id;
    const compra = emProcesso(state, clienteId)?.compra;
    const { codigo = '', compra_id } = request.query;
    // A code is tested against the purchase in process only; with just a cart, valida stays
    // undefined and the code adds nothing.
    const valida = compra && promocao(codigo, compra);
    // A missing parameter becomes NaN here, not 0.
    const formaId = Number(request.query['forma_pagamento_ids[]']);
    const carrinho = state.carrinhos.find(({ dono }) => dono === clienteId);
    // compra_id only selects this case; the figures come from the purchase in process. A code
    // without compra_id gives no automatic discounts, so the answer then holds the code's discount
    // alone.
    const automaticos =
      compra && compra_id
        ? [...descontoDaFilial(compra.valor_inicial), ...descontoDaForma(formaId, compra)]
        : carrinho && !codigo
          ? descontoDaFilial(cabecalho(carrinho).preco)
          : [];
    // A promotion goes into exactly one of the two lists: with frete set it counts against the
    // delivery fee and brings its total, otherwise it follows the automatic discounts.
    return {
      descontos: { descontos: valida && !valida.frete ? [...automaticos, valida] : automaticos },
      frete_descontos: valida?.frete
        ? { descontos: [valida], total: valida.total }
        : { descontos: [], total: 0 },
    };
  });

  ws.get<Call>('/loja/compras/verificarOfertas/:filialId/:compraId', (request) => ({
    desconto: ofertasFidelidade(minhaCompra(request, state, request.params.compraId).compra),
  }));

  ws.get('/loja/cashback/saldo', (request): SaldoCashback => {
    // Only an undefined balance means that the customer has no cashback; a balance of 0 is still a
    // success.
    const saldo = clienteLogado(request, state).saldoCashback;
    return saldo === undefined
      ? { success: false, message: 'Parceiro de Cashback inválido!' }
      : { success: true, saldo: { saldo } };
  });
  /** What purchases have earned, and what was paid with it. */
  ws.get<Call>('/loja/cashback/extrato/:de/:ate', (request) => {
    const { cliente, movimentosCashback = [] } = clienteLogado(request, state);
    const { de, ate } = request.params;
    const compras = state.compras.filter(({ clienteId }) => clienteId === cliente.id);
    const extrato = [...movimentosCashback, ...compras.flatMap(({ compra }) => movimentos(compra))];
    // Dates are compared as text, with the start included and the end left out. From 2030-05-01 to
    // 2030-06-01, a movement of 2030-05-31T23:59 is in and one of 2030-06-01T00:00 is out. A line
    // with no date at all counts as '' and drops out.
    const noPeriodo = (data = '') => data >= de && data < ate;
    return {
      extrato: extrato.filter((linha) => noPeriodo(linha.dat_transacao ?? linha.eventDate)),
    };
  });
  ws.post<Call<{ nova_senha: string }>>('/loja/cashback/alterar-senha', (request) => {
    clienteLogado(request, state);
    if (SENHA_SIMPLES.test(request.body.nova_senha)) {
      return { success: false, message: 'Escolha uma senha mais difícil de adivinhar.' };
    }
    return { success: true, message: 'Senha alterada com sucesso!' };
  });
}

/**
 * Gives none, one or two lines for a purchase. The debit appears as soon as a cashback discount is
 * on it, the credit only once it is FINALIZADA: 2%, so 150.00 earns 3.00. Both amounts are written
 * as they are, and tipo_transacao tells which way the money went.
 */
function movimentos(compra: Json<Compra>): ExtratoCashbackLinha[] {
  const { id, created, compra_status_id, valor_final, compra_descontos } = compra;
  const linha = (tipo_transacao: number, des_obs: string, valor: number) => ({
    des_nsu: `${id}${tipo_transacao}`,
    des_obs: `${des_obs} ${id}`,
    tipo_transacao,
    dat_transacao: created,
    vlr_extrato: centavos(valor),
  });
  const usado = compra_descontos.find(({ motivo }) => motivo === MotivoDesconto.MOTIVO_CASHBACK);
  return [
    ...(usado ? [linha(TipoTransacaoCashback.DEBITO, 'Usado na compra', usado.valor)] : []),
    ...(compra_status_id === CompraStatus.FINALIZADA
      ? [linha(TipoTransacaoCashback.CREDITO, 'Compra', valor_final * 0.02)]
      : []),
  ];
}
