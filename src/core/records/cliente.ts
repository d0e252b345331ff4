import type { SexoCliente, TipoCliente, TipoDispositivo } from '../enums';
import type { Json } from './comum';
import { digits, NEEDED, type Shape } from './shape';

export interface Cliente {
  id: number;
  nome: string;
  sobrenome: string;
  nome_completo: string;
  email: string;
  tipo_cliente: TipoCliente;
  cpf: string;
  cpf_formatado: string;
  cnpj: string | null;
  cnpj_formatado: string | null;
  razao_social: string | null;
  nome_fantasia: string | null;
  inscricao_estadual: string | null;
  sexo: SexoCliente | null;
  /** A date in the answers of sign-up and profile edit, ISO text elsewhere. */
  data_nascimento: Date | string | null;
  data_nascimento_formatada: string | null;
  /** Digits only. */
  telefone_celular: string | null;
  telefone_celular_formatado: string | null;
  telefone_fixo: string | null;
  telefone_fixo_formatado: string | null;
  comunicacao_email: boolean;
  comunicacao_sms: boolean;
  /** Referral code and its link. */
  codigo: string;
  url_codigo: string;
  informacoes_cashback?: string;
}

export interface LoginRequest {
  /** E-mail, CPF or CNPJ. */
  usuario: string;
  password: string;
  captchaToken?: string;
}

export interface AlteracaoSenha {
  password: string;
  password_new: string;
  password_confirm: string;
}

/** Asks for the e-mail with the link to a new password. */
export interface RecuperarSenhaRequest {
  contato: string;
  documento: string;
  captchaToken?: string;
}

/** Sets the new password behind that link. */
export interface RedefinirSenhaParams extends AlteracaoSenha {
  captchaToken?: string;
  /** The customer's, as the check of the link's key told it. */
  id: number;
}

/** Whom the key of a password link belongs to; without `cliente` the link has expired. */
export interface ChaveAcessoResposta {
  cliente?: { id: number; email: string; chave_acesso: string };
}

export interface RedefinirSenhaResposta {
  /** Absent when the new password was refused; its captcha answer is good for the next login. */
  cliente?: { captchaToken: string };
  message?: string;
}

/** The fields of the forms as typed, masks kept, and the password that confirms the change. */
export type EditClienteRequest = Partial<Cliente> & { password: string };

/** Grows from one step of the sign-up to the next. */
export interface AddClienteRequest extends Partial<Cliente> {
  tipo_dispositivo?: TipoDispositivo;
  aplicativo_em_revisao?: boolean;
  /** With the state's full name in `uf`. */
  endereco?: NovoEndereco & { uf?: string };
  codigo_indicacao?: string;
  termos_aceite?: boolean;
  password?: string;
  password_new?: string;
  password_confirm?: string;
  recaptcha?: string;
  captchaToken?: string;
  /** Whether the customer agrees to be known to each loyalty partner. */
  userExport?: Record<string, boolean>;
}

/** Course of a phone validation by code. */
export interface SolicitacaoPin {
  telefone_celular?: string;
  telefone_celular_validado: boolean;
  expire_at: string;
  /** The back end's time of the answer, the start of the countdown. */
  current_time: string;
}

export interface Endereco {
  id: number;
  titulo: string;
  /** 8 digits. */
  cep: string;
  logradouro: string;
  numero: string;
  complemento: string;
  bairro: string;
  cidade: string;
  sigla: string;
  referencia: string;
  principal: boolean;
  desativado: boolean;
  endereco_formatado: string;
}

/** An address as the customer fills it in. */
export type NovoEndereco = Omit<Endereco, 'id' | 'desativado' | 'endereco_formatado'>;

/** Credit coupon. */
export interface Cupom {
  id: number;
  valor: number;
  /** None: it never ends. */
  validade: Date | null;
  created: Date;
  /** The order that used it up. */
  compra_id: number | null;
  cupom_motivo: { descricao: string };
  observacoes: string;
  codigo: string;
  /** Chosen for the purchase in progress. */
  utilizado?: boolean;
}

export interface CampanhaIndicacao {
  titulo: string;
  /** HTML. */
  mensagem: string;
  valor_desconto_indicado: number;
  data_limite: string;
  data_final: string;
  /** Copied by the program from the customer's record. */
  codigo?: string;
  url_codigo?: string;
}

export interface DescontoIndicacao {
  valor_desconto: number;
  motivo: string;
  validade: Date;
  created: Date;
}

export const Cliente = {
  id: NEEDED,
  nome: '',
  sobrenome: '',
  codigo: '',
  cpf: digits(11),
  cnpj: digits(14),
  telefone_celular: digits(11),
  telefone_fixo: digits(10),
} satisfies Shape<Cliente>;
export const Endereco: Shape<Endereco> = {
  id: NEEDED,
  titulo: '',
  cep: digits(8, ''),
  logradouro: '',
  numero: '',
  bairro: '',
  cidade: '',
  sigla: '',
};
export const Cupom: Shape<Json<Cupom>> = { id: NEEDED, cupom_motivo: {} };
