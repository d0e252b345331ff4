/*
 * Builds a cashback statement of sixteen movements from a fixed table. A row holds an age in days,
 * which movimentos turns into a date when it is called, so the statement keeps its distance from
 * today. TROCA then picks one of two record shapes for the row, and a single statement holds both.
 */
import { subDays } from 'date-fns/subDays';
import { TipoTransacaoCashback as Tipo } from '../../src/core/enums.ts';
import type { ExtratoCashbackLinha } from '../../src/core/records/pagamento';

/** Days ago, kind, description and amount, the newest first. */
const MOVIMENTOS: [number, Tipo, string, number][] = [
  [1, Tipo.CREDITO, 'Compra na loja Jardim das Acácias', 6.42],
  [4, Tipo.DEBITO, 'Usado na compra 48213', -20],
  [9, Tipo.CREDITO, 'Compra na loja Centro Express', 3.17],
  [13, Tipo.COMPRA_CANCELADA, 'Compra 48102', -4.9],
  [18, Tipo.CANCELAMENTO, 'Cashback usado na compra 48102', 12],
  [22, Tipo.RESGATE, 'Transferido para a sua conta', -50],
  [27, Tipo.AJUSTE, 'Campanha de aniversário', 10],
  [31, Tipo.AJUSTE, 'Correção da compra 47655', -3.5],
  [38, Tipo.CREDITO, 'Compra na loja Jardim das Acácias', 8.04],
  [45, Tipo.SALDO_VENCIDO, 'Créditos de janeiro a março', -15.3],
  [52, Tipo.CREDITO, 'Compra na loja Jardim das Acácias', 5.88],
  [60, Tipo.CREDITO, 'Compra na loja Jardim das Acácias', 7.25],
  [74, Tipo.DEBITO, 'Usado na compra 46001', -18.6],
  [101, Tipo.CREDITO, 'Compra na loja Centro Express', 2.36],
  [126, Tipo.CREDITO, 'Compra na loja Jardim das Acácias', 1240],
  [150, Tipo.DEBITO, 'Usado na compra 43377', -9.99],
];

/** The programme has changed its partner, who names the fields in another way. */
const TROCA = 30;

export const movimentos = (): ExtratoCashbackLinha[] =>
  MOVIMENTOS.map(([idade, tipo, descricao, valor], i) => {
    // Falls with the position, so that the newest row has the highest id: 990400 for the first,
    // 990385 for the sixteenth.
    const id = 990_400 - i;
    const data = subDays(new Date(), idade).toISOString();
    // A row of 27 days still takes the first shape and one of 31 the second, where the id is a
    // bare number and the kind a string.
    return idade < TROCA
      ? {
          transactionId: `f3a1-${id}`,
          description: descricao,
          operation: tipo,
          eventDate: data,
          value: valor,
        }
      : {
          des_nsu: id,
          des_obs: descricao,
          tipo_transacao: String(tipo),
          dat_transacao: data,
          vlr_extrato: valor,
        };
  });
