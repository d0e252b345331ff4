/*
 * Seeds one customer's purchases for trying out returns: three that were delivered and two that
 * are already going back. The inner helper dados describes a purchase from its id, age in days,
 * delivery type and products. Then entregue turns it into a delivered and paid one, and voltando
 * into an exchange or a return. Dates are counted back from now, so the purchases keep their age
 * whenever the seed runs.
 */
import { addDays } from 'date-fns/addDays';
import { CompraStatus, CompraTipo } from '../../src/core/enums.ts';
import { PRODUTO } from '../rules/carrinho.ts';
import { type NovaCompra, novaCompra, pagamento, situacao } from '../rules/compra.ts';
import { horario, horarios, tipoEntrega, tipoPorId } from '../rules/entrega.ts';
import { novaTroca } from '../rules/trocas.ts';
import type { ClienteGuardado, CompraGuardada } from '../state.ts';
import { dias, ELISA } from './clientes.ts';
import { ENTREGA_AGENDADA, ENTREGA_NOTURNA } from './entregas.ts';
import { CD_PADRAO } from './filial.ts';
import { CHURRASCO, MES } from './listas.ts';
import { VISA } from './pagamentos.ts';

/** Its first return is refused, the next one accepted. */
export const RECUSADA_UMA_VEZ = 5102;

/** Purchases that a customer may send back, and what is on its way back already. */
export function trocas(clientes: ClienteGuardado[]): CompraGuardada[] {
  // Falls back to the first customer, so the list must not be empty.
  const elisa = clientes.find(({ cliente }) => cliente.id === ELISA) ?? clientes[0];
  // The second address, so whoever is chosen above needs two.
  const casa = elisa.enderecos[1];

  /** Products, each with its quantity. */
  const dados = (
    id: number,
    idade: number,
    tipoId: number,
    itens: [id: number, quantidade: number][],
  ): NovaCompra => {
    const tipo = tipoPorId(tipoId);
    const criada = addDays(new Date(), -idade);
    // The slot lies on the day after the purchase, in the delivery type's first window, or in [0,
    // 6] if it has none. The lines are numbered from 0 by their position.
    return {
      id,
      criada,
      carrinho: {
        id: 0,
        dono: elisa.cliente.id,
        cdId: CD_PADRAO,
        linhas: itens.map(([mercadoria_id, quantidade], item_id) => ({
          item_id,
          mercadoria_id,
          tipo: PRODUTO,
          quantidade,
          observacao: '',
        })),
      },
      endereco: casa,
      tipo: tipoEntrega(tipo, CD_PADRAO, false),
      horario: horario(tipo, addDays(criada, 1), tipo.janelas[0] ?? [0, 6]),
    };
  };
  const entregue = (...partes: Parameters<typeof dados>) => {
    const feita = novaCompra(dados(...partes));
    const { id, valor_final } = feita.compra;
    // For an age of 3, dias gets 1 - 3 = -2, the same day offset as the slot in dados. The payment
    // covers the total that novaCompra worked out.
    Object.assign(feita.compra, situacao(CompraStatus.ENTREGUE), {
      data_entregue: dias(1 - partes[1]),
      compra_pagamentos: [pagamento(id, VISA, valor_final)],
    });
    return feita;
  };
  // Replaces the slot from dados, which counts from the day of purchase: for an age of 2 it would
  // lie on yesterday. A collection takes the first slot on offer instead.
  const voltando = (tipo: CompraTipo, ...partes: Parameters<typeof dados>) =>
    novaTroca(tipo, { ...dados(...partes), horario: horarios(tipoPorId(partes[2]))[0] });

  // Newest first, with ids falling as the age rises. The quantities of MES run 1, 2, 3, 1 and so
  // on.
  return [
    voltando(CompraTipo.TROCA, 5105, 1, ENTREGA_AGENDADA, [[MES[3], 1]]),
    voltando(CompraTipo.DEVOLUCAO, 5104, 2, ENTREGA_AGENDADA, [[CHURRASCO[4], 6]]),
    // The first one was weighed at the counter.
    entregue(5103, 3, ENTREGA_AGENDADA, [
      [CHURRASCO[0], 1.35],
      ...MES.map((id, i): [number, number] => [id, 1 + (i % 3)]),
    ]),
    entregue(RECUSADA_UMA_VEZ, 4, ENTREGA_AGENDADA, [[MES[4], 12]]),
    // Nobody collects at night.
    entregue(5101, 5, ENTREGA_NOTURNA, [[MES[0], 2]]),
  ];
}
