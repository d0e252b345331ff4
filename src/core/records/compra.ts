import type {
  CompraStatus,
  CompraTipo,
  MotivoDesconto,
  TipoDispositivo,
  TipoFiscal,
} from '../enums';
import type { Cupom, Endereco } from './cliente';
import type { Json } from './comum';
import { AgendaEntrega, type Horario, type TipoEntrega } from './entrega';
import type { CentroDistribuicao } from './filial';
import type { Desconto, FormaPagamento } from './pagamento';
import type { Departamento, Produto } from './produto';
import { digits, NEEDED, orNull, type Shape } from './shape';

/** An order. Money is in reais. */
export interface Compra {
  id: number;
  created: Date;
  data_entrega: Date;
  data_entregue: Date | null;
  data_entrega_formatada?: string;
  compra_status_id: CompraStatus;
  status_cliente: string;
  tipo_compra: CompraTipo;
  /** Tracking address. */
  track: string | null;
  total_itens: number;
  produtos: CompraProduto[];
  valor_inicial: number;
  valor_final: number;
  valor_descontos: number;
  valor_acrescimos?: number;
  valor_alteracoes?: number;
  frete: number;
  taxa_de_servico: number;
  compra_pagamentos: CompraPagamento[];
  compra_descontos: CompraDesconto[];
  endereco: Endereco;
  centro_distribuicao?: CentroDistribuicao;
  tipo_entrega: TipoEntrega;
  efetuar_cancelamento: boolean;
  efetuar_troca: boolean;
  efetuar_devolucao: boolean;
  comprar_novamente: boolean;
  concluir_compra?: boolean;
}

export interface CompraProduto extends Pick<
  Produto,
  | 'id'
  | 'produto_id'
  | 'descricao'
  | 'imagem'
  | 'link'
  | 'unidade_sigla'
  | 'possui_unidade_diferente'
  | 'quantidade_unidade_diferente'
  | 'preco'
  | 'disponivel'
> {
  quantidade: number;
  /** Paid per unit. */
  preco_venda: number;
  preco_total: number;
  desconto: number;
  brinde: boolean;
  departamento: Departamento | null;
}

export interface CompraPagamento {
  id: number;
  valor: number;
  juros: number;
  parcelas: number;
  /** Masked. */
  cc_number: string | null;
  carteira_digital: boolean;
  online?: boolean;
  created: string;
  qr_code: string | null;
  qr_code_text: string | null;
  deep_link: string | null;
  forma_pagamento: Partial<FormaPagamento> & Pick<FormaPagamento, 'id' | 'descricao'>;
}

export interface CompraDesconto {
  valor: number;
  motivo: MotivoDesconto;
  string: string;
  codigo: string;
}

/** The purchase that the customer has begun and not yet sent. */
export interface CompraEmProcesso extends Compra {
  filial_id: number;
  centro_distribuicao_id: number;
  loja_autonoma: boolean;
  valor_cashback?: number;
  adwords?: string | boolean;
  /** Card data, added by the program and held in memory only. */
  portador?: Portador;
}

export interface Portador {
  cc_number: string;
  cc_brand: string;
  cc_holder: string;
  cpf_portador: string;
  cc_expire_date?: string;
  cc_expire_month: string;
  cc_expire_year: string;
  cc_cvv: string;
  /** The customer asks to save the card. */
  criar_token: boolean;
  installments: number | string;
  /** Of a saved card. */
  card_id?: number;
}

/** Makes a purchase of the cart. */
export interface CriarCompraPayload {
  carrinho_id: number;
  /** The chosen slot's `key`, or empty. */
  data_entrega: string | null;
  data_original_entrega: string | null;
  endereco_id: number;
  tipo_entrega_id: number | null;
  taxa_de_servico: number | null;
}

export interface TaxaServico {
  valor_taxa: number | null;
  mensagem: string;
}

/** Days allowed for an exchange and for a return. */
export interface PrazoTrocaDevolucao {
  troca: number;
  devolucao: number;
}

/** Sends the purchase as an order. */
export interface FinalizarCompraPayload {
  id: number;
  tipo_fiscal: TipoFiscal;
  /** One line at most; none when nothing is left to pay. */
  compra_pagamentos: PagamentoPayload[];
  portador?: Portador;
  /** With the chosen slot alone. */
  entrega: Omit<TipoEntrega, 'horarios_formatados'> & { horarios_formatados: Horario[] | null };
  cupons: Cupom[];
  codigo: string | null;
  /** Token of the telesales operator who buys for the customer, else empty. */
  televendas: string;
  valor_cashback?: number;
  loja_autonoma: boolean;
  tipo_dispositivo: TipoDispositivo;
  taxa_de_servico: number | null;
  antifraude_session_id?: string;
  /** Promotion code that lowers the delivery fee. */
  codigo_desconto?: Desconto & { tipo_codigo: 'FRETE' };
  captchaToken?: string;
}

/** How the order is paid: on delivery, by wallet or by card. */
export interface PagamentoPayload {
  valor: number;
  parcelas: number | string;
  forma_pagamento_id: number;
  carteira_digital: boolean;
  confirmado: false;
  debito: boolean;
  adicionado?: boolean;
  /** The note that the customer pays with, for change. */
  valor_declarado?: number;
  /** 1 for a payment that is checked before the order is accepted. */
  validar?: 0 | 1;
  online?: true;
  bandeira?: string;
  descricao?: string;
  bin?: string;
  cpf_portador?: string;
  nome_portador?: string;
  validade_cartao?: string;
  intervalo_pagamento?: unknown;
  desativado?: false;
}

export interface FinalizarCompraResposta {
  error?: boolean;
  message?: string;
  pedido?: PedidoFinalizado;
  /** The back end's time, the start of a wallet payment's countdown. */
  current_date?: string;
}

export interface PedidoFinalizado {
  id: number;
  compra_status_id: CompraStatus;
  /** A digital-wallet payment is still due. */
  efetuar_pagamento: boolean;
  adwords?: string | boolean;
}

/** Reason for an exchange or a return. */
export interface MotivoReposicao {
  id: number;
  descricao: string;
}

/** Asks for the exchange or the return of products of a purchase. */
export interface PedidoTrocaDevolucao {
  tipo_compra: CompraTipo;
  /** Of a return: a coupon ("C") or the money back ("D"). */
  tipo_reposicao: 'C' | 'D' | '';
  observacoes_do_cliente: string;
  compra_status_id: CompraStatus;
  frete: number;
  tipo_fiscal: TipoFiscal;
  prevenda: boolean;
  endereco_id: number;
  /** The purchase. */
  parent_id: number;
  tipo_entrega_id: number;
  /** The slot's `key`, under both names. */
  data_entrega: string;
  data_original_entrega: string;
  intervalo: string;
  produtos_formatados: (CompraProduto & {
    quantidade_informada: number;
    compra_reposicao_motivo_id: string;
  })[];
}

export const Compra = {
  id: NEEDED,
  status_cliente: '',
  produtos: [{ descricao: '', unidade_sigla: '', quantidade: 1 }],
  compra_pagamentos: [{ juros: 0, forma_pagamento: { descricao: '', juros: 0 } }],
  compra_descontos: [{ valor: NEEDED }],
  endereco: { cep: digits(8, '') },
  centro_distribuicao: orNull({ endereco: {} }),
  tipo_entrega: AgendaEntrega,
} satisfies Shape<Json<Compra>>;
export const MotivoReposicao: Shape<MotivoReposicao> = { id: NEEDED, descricao: '' };
