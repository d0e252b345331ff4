import type { MomentoPagamento, TipoCupom, TipoFiscal, TituloPagamento } from '../enums';
import { NEEDED, type Shape } from './shape';

export interface FormaPagamento {
  id: number;
  descricao: string;
  bandeira: string;
  logomarca: string;
  /** HTML, shown when the method is chosen. */
  mensagem: string;
  pagamento: MomentoPagamento;
  tipo_pagamento: TituloPagamento;
  carteira_digital: boolean;
  adquirente_id: number | null;
  adquirente: { permitir_cofre_cartoes: boolean } | null;
  mascara_cartao: string;
  parcelas: number;
  parcelas_sem_juros: number;
  /** Percent a month. */
  juros: number;
  valor_minimo_parcela: number;
  /** Goes back unchanged with the payment. */
  intervalo_pagamento: unknown;
  /** In an order's payment: the logo's file name. */
  logo?: string;
}

export interface FormasPagamentoResposta {
  formas_pagamento: FormaPagamento[];
  /** Paying online is blocked for this purchase. */
  remover_prepagos: boolean;
  pagamentos_online: GrupoPagamentos;
  pagamentos_na_entrega: GrupoPagamentos;
}

export interface GrupoPagamentos {
  ativo: boolean;
  tipos: { titulo: TituloPagamento; label?: string; disponiveis: FormaPagamento[] }[];
}

export interface OpcaoFaturamento {
  valorFormaFaturamento: TipoFiscal;
  /** Preselected when the customer chooses. */
  valorFaturamentoPadrao: TipoFiscal;
}

export interface Desconto {
  id: number;
  codigo: string;
  /** The percentage of kind "P", the amount of kind "V". */
  valor: number;
  desconto: TipoCupom;
  /** What a percentage comes to in reais. */
  total: number;
  tipo_desconto?: unknown;
  cupom_motivo?: { descricao: string };
  motivo?: number;
}

export interface DescontosResposta {
  descontos: { descontos: Desconto[] };
  descontosFrete: { descontos: Desconto[]; total: number };
}

export interface DescontoFidelidade {
  descontos: { valor: number }[];
  produtos: {
    id: number;
    descricao: string;
    preco: number;
    imagem: string;
    quantidade: number;
    descontos: { descontoUnitario: number; quantidade: number }[];
  }[];
}

export interface CartaoSalvo {
  id: number;
  /** Masked. */
  numero_cartao: string;
  bandeira: string;
  adquirente_id: number;
  /** Added by the program. */
  logomarca?: string;
}

export interface BandeiraCartao {
  success: boolean;
  message?: string;
  data?: { formaPagamento: FormaPagamento | null; permite_selecao_manual: boolean };
}

export interface SaldoCashback {
  /** False hides the balance. */
  success: boolean;
  saldo?: { saldo: number };
  message?: string;
}

/** A statement line; the cashback partners name the fields in two ways. */
export interface ExtratoCashbackLinha {
  des_nsu?: string | number;
  transactionId?: string | number;
  des_obs?: string;
  description?: string;
  tipo_transacao?: string | number;
  operation?: string | number;
  dat_transacao?: string;
  eventDate?: string;
  vlr_extrato?: number;
  value?: number;
}

const FormaPagamento: Shape<FormaPagamento> = { id: NEEDED, descricao: '', bandeira: '', juros: 0 };
const GrupoPagamentos: Shape<GrupoPagamentos> = { tipos: [{ disponiveis: [FormaPagamento] }] };
export const FormasPagamentoResposta: Shape<FormasPagamentoResposta> = {
  formas_pagamento: [FormaPagamento],
  pagamentos_online: GrupoPagamentos,
  pagamentos_na_entrega: GrupoPagamentos,
};
export const Desconto: Shape<Desconto> = { codigo: '' };
export const DescontoFidelidade: Shape<DescontoFidelidade> = {
  descontos: [{}],
  produtos: [{ id: NEEDED, descontos: [{}] }],
};
export const CartaoSalvo: Shape<CartaoSalvo> = { id: NEEDED, numero_cartao: '', bandeira: '' };
