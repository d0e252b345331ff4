/*
 * Gives Ana and Fábio their past orders. Short rows say how old an order is, its status, products,
 * delivery type and payment; historico turns each row into a cart, lets novaCompra make the order
 * from it as the shop's rules would, and then moves that order on to its status. Ids fall from a
 * fixed start as the rows get older, so the order of the rows matters to whoever names an order by
 * its id.
 */
import { addDays } from 'date-fns/addDays';
import { CompraStatus } from '../../src/core/enums.ts';
import type { FormaPagamento } from '../../src/core/records/pagamento';
import { COMBO, PRODUTO } from '../rules/carrinho.ts';
import { novaCompra, pagamento, situacao } from '../rules/compra.ts';
import { horario, tipoEntrega, tipoPorId } from '../rules/entrega.ts';
import type { ClienteGuardado, CompraGuardada } from '../state.ts';
import { ANA, dias, FABIO } from './clientes.ts';
import { ENTREGA_AGENDADA, RETIRADA } from './entregas.ts';
import { CD_PADRAO } from './filial.ts';
import { CHURRASCO, MES, produtos } from './listas.ts';
import { DINHEIRO, PIX, VISA } from './pagamentos.ts';

const { AGUARDANDO_ATENDIMENTO, EM_ENTREGA, ENTREGUE, CANCELADA, FINALIZADA } = CompraStatus;
const LANCHE = produtos('Pão de Forma; Queijo Muçarela; Mortadela; Néctar');
/** A centre that has what is sold out at the others. */
const CENTRO_EXPRESS = 7;
/**
 * The one id that historico puts in the cart as a COMBO; all others go in as PRODUTO.
 */
const CAFE_DA_MANHA = 501;

/** Days ago, status, products, delivery type and payment method. */
type Passada = [number, CompraStatus, number[], number, FormaPagamento, cdId?: number];

/**
 * Finished orders at even distances, the first 35 days old, so rows written out before them must
 * be younger to keep the newest first. Products alternate between MES and LANCHE, and every third
 * order, from the first on, is a pickup. With 9 and 30 the ages run 35, 65, 95 and so on up to
 * 275.
 */
const antigas = (quantas: number, intervalo: number) =>
  Array.from({ length: quantas }, (_, i): Passada => [
    35 + i * intervalo,
    FINALIZADA,
    i % 2 ? LANCHE : MES,
    i % 3 ? ENTREGA_AGENDADA : RETIRADA,
    VISA,
  ]);

/** A year of a faithful customer's orders, the newest first. */
const DE_ANA: Passada[] = [
  [0, AGUARDANDO_ATENDIMENTO, CHURRASCO, ENTREGA_AGENDADA, VISA],
  [1, EM_ENTREGA, MES, ENTREGA_AGENDADA, DINHEIRO],
  [6, ENTREGUE, LANCHE, RETIRADA, PIX],
  [20, CANCELADA, CHURRASCO.slice(2), ENTREGA_AGENDADA, VISA],
  ...antigas(9, 30),
];

/** An order of each kind, and many more. */
const DE_FABIO: Passada[] = [
  [0, AGUARDANDO_ATENDIMENTO, MES, ENTREGA_AGENDADA, VISA],
  [0, AGUARDANDO_ATENDIMENTO, LANCHE, ENTREGA_AGENDADA, DINHEIRO],
  // Four bottles of wine bring two glasses.
  [1, EM_ENTREGA, [CAFE_DA_MANHA, ...produtos('Vinho Tinto'), MES[9]], ENTREGA_AGENDADA, VISA],
  [3, ENTREGUE, produtos('Bacalhau; Banana Prata'), RETIRADA, PIX, CENTRO_EXPRESS],
  [
    5,
    ENTREGUE,
    produtos('Bacalhau; Extrato; Manteiga sem Sal; Café'),
    RETIRADA,
    PIX,
    CENTRO_EXPRESS,
  ],
  [7, ENTREGUE, produtos('Bacalhau'), RETIRADA, PIX, CENTRO_EXPRESS],
  ...antigas(194, 6),
];

/** What the branch says to a cancellation that comes too late, and with which status. */
export const TARDE_DEMAIS: Readonly<Record<number, number>> = { 7200: 400, 7199: 200 };

/**
 * Customers other than these two get an empty list, which flatMap drops. `address` is the server's
 * own, needed for the tracking link.
 */
export const compras = (clientes: ClienteGuardado[], address: string): CompraGuardada[] =>
  clientes.flatMap((cliente) => {
    if (cliente.cliente.id === ANA) return historico(cliente, DE_ANA, 5000, address);
    if (cliente.cliente.id === FABIO) return historico(cliente, DE_FABIO, 7200, address);
    return [];
  });

const historico = (
  cliente: ClienteGuardado,
  passadas: Passada[],
  ultimoId: number,
  address: string,
) =>
  passadas.map(([idade, status, ids, tipoId, forma, cdId = CD_PADRAO], i) => {
    // The row's age is taken off today; the slot below is the first window of the following day,
    // so the delivery type must have at least one window.
    const criada = addDays(new Date(), -idade);
    const tipo = tipoPorId(tipoId);
    const feita = novaCompra({
      id: ultimoId - i,
      criada,
      carrinho: {
        id: 0,
        dono: cliente.cliente.id,
        cdId,
        linhas: ids.map((mercadoria_id, n) => ({
          item_id: n,
          mercadoria_id,
          tipo: mercadoria_id === CAFE_DA_MANHA ? COMBO : PRODUTO,
          quantidade: 1 + (n % 3),
          observacao: '',
        })),
      },
      endereco: cliente.enderecos[0],
      tipo: tipoEntrega(tipo, cdId, false),
      horario: horario(tipo, addDays(criada, 1), tipo.janelas[0]),
    });
    const { compra } = feita;
    if (cliente.cliente.id === FABIO) {
      feita.respostas = [{ cliente_pergunta_id: 1, resposta: 'Trocar por um similar' }];
    }
    // Comes after novaCompra because the payment needs the order's id and final value. The last
    // object wins over what situacao returns. A delivery falls one day after the order: an age of
    // 6 gives dias(-5).
    Object.assign(compra, situacao(status), {
      data_entregue: status === ENTREGUE || status === FINALIZADA ? dias(1 - idade) : null,
      adwords: idade > 0,
      track: status === EM_ENTREGA ? `${address}/parceiros/rastreio` : null,
      compra_pagamentos: [pagamento(compra.id, forma, compra.valor_final)],
    });
    return feita;
  });
