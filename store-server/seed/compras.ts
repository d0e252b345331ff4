import { addDays } from 'date-fns';
import { CompraStatus } from '../../src/core/enums.ts';
import type { FormaPagamento } from '../../src/core/records/pagamento';
import { PRODUTO } from '../rules/carrinho.ts';
import { novaCompra, pagamento, situacao } from '../rules/compra.ts';
import { horario, tipoEntrega, tipoPorId } from '../rules/entrega.ts';
import type { ClienteGuardado, CompraGuardada } from '../state.ts';
import { dias } from './clientes.ts';
import { ENTREGA_AGENDADA, RETIRADA } from './entregas.ts';
import { CD_PADRAO } from './filial.ts';
import { CHURRASCO, MES, produtos } from './listas.ts';
import { DINHEIRO, PIX, VISA } from './pagamentos.ts';

const { AGUARDANDO_ATENDIMENTO, EM_ENTREGA, ENTREGUE, CANCELADA, FINALIZADA } = CompraStatus;
const LANCHE = produtos('Pão de Forma; Queijo Muçarela; Mortadela; Néctar');

/** Days ago, status, products, delivery type and payment method. */
type Passada = [number, CompraStatus, number[], number, FormaPagamento];

const HISTORICO: Passada[] = [
  [0, AGUARDANDO_ATENDIMENTO, CHURRASCO, ENTREGA_AGENDADA, VISA],
  [1, EM_ENTREGA, MES, ENTREGA_AGENDADA, DINHEIRO],
  [6, ENTREGUE, LANCHE, RETIRADA, PIX],
  [20, CANCELADA, CHURRASCO.slice(2), ENTREGA_AGENDADA, VISA],
  ...Array.from({ length: 9 }, (_, i): Passada => [
    35 + i * 30,
    FINALIZADA,
    i % 2 ? LANCHE : MES,
    i % 3 ? ENTREGA_AGENDADA : RETIRADA,
    VISA,
  ]),
];

/** A year of a faithful customer's orders, the newest first. */
export const compras = (cliente: ClienteGuardado, address: string): CompraGuardada[] =>
  HISTORICO.map(([idade, status, ids, tipoId, forma], i) => {
    const criada = addDays(new Date(), -idade);
    const tipo = tipoPorId(tipoId);
    const feita = novaCompra({
      id: 5000 - i,
      criada,
      carrinho: {
        id: 0,
        dono: cliente.cliente.id,
        cdId: CD_PADRAO,
        linhas: ids.map((mercadoria_id, n) => ({
          item_id: n,
          mercadoria_id,
          tipo: PRODUTO,
          quantidade: 1 + (n % 3),
          observacao: '',
        })),
      },
      endereco: cliente.enderecos[0],
      tipo: tipoEntrega(tipo, CD_PADRAO, false),
      horario: horario(tipo, addDays(criada, 1), tipo.janelas[0]),
    });
    const { compra } = feita;
    Object.assign(compra, situacao(status), {
      data_entregue: status === ENTREGUE || status === FINALIZADA ? dias(1 - idade) : null,
      adwords: idade > 0,
      track: status === EM_ENTREGA ? `${address}/parceiros/rastreio` : null,
      compra_pagamentos: [pagamento(compra.id, forma, compra.valor_final)],
    });
    return feita;
  });
