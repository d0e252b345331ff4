import type { ExtratoCashbackLinha } from '@core/records/pagamento';

/** A statement line, whichever partner it comes from. */
export interface ExtratoCashbackItem {
  id?: string | number;
  descricao?: string;
  /** `TipoTransacaoCashback`, numbers also as text; partners add kinds of their own. */
  tipo_transacao?: string | number;
  data?: string;
  /** In reais, signed. */
  valor?: number;
}

export const itemDoExtrato = (linha: ExtratoCashbackLinha): ExtratoCashbackItem => ({
  id: linha.des_nsu ?? linha.transactionId ?? undefined,
  descricao: linha.des_obs ?? linha.description,
  tipo_transacao: linha.tipo_transacao ?? linha.operation,
  data: linha.dat_transacao ?? linha.eventDate,
  valor: linha.value ?? linha.vlr_extrato ?? undefined,
});
