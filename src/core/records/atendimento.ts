import type { TipoPaginaInstitucional } from '../enums';
import type { Json, Paginator } from './comum';
import { NEEDED, type Shape } from './shape';

export interface TermosUso {
  /** Shown as the version. */
  id: number;
  /** HTML. */
  texto: string;
}

export interface PaginaInstitucional {
  id: number;
  filial_id: number;
  titulo: string;
  /** Its name in the wide storefront's menu. */
  subtitulo?: string;
  slug: string;
  /** HTML. */
  conteudo: string;
  exibir_aplicativo: boolean;
  /** "todos" and "site" make it a page of the web storefront. */
  aplicacao?: string;
  tipo: TipoPaginaInstitucional;
  link?: string;
  injecao_iframe_id?: number | null;
  injecao_iframe?: { url: string; exigir_login: boolean } | null;
}

export interface Notificacao {
  id: number;
  titulo: string;
  descricao: string;
  created: Date;
  modified: Date;
  data_envio: Date;
  data_final: Date;
  cliente_notificacoes: { visualizada: boolean }[];
  /** What the notification opens. */
  model: string;
  foreign_key: number | string | null;
  produto?: { id: number; link: string } | null;
  colecao?: { id: number; slug: string; data_final: string } | null;
  oferta?: { tag: string; tipo_oferta_id: number; oferta_id: number; data_final: string } | null;
}

export interface Assunto {
  id: number;
  descricao: string;
}

/** Message to the branch's staff. */
export interface MensagemContato {
  assunto_id: number;
  mensagem: string;
  /** The purchase that it is about. */
  compra_id: number | null;
  nome: string;
  email: string;
  telefone: string | null;
  /** Absent for a visitor. */
  cliente_id?: number;
  realizado: 'C';
  tipo_painel_mensagem_id: 1;
}

/** Answer of the telesales operator's login; `operador` is kept as it came. */
export interface OperadorTelevendas {
  token: string;
  operador: Record<string, unknown>;
}

/** A branch that the operator may sell for. */
export interface FilialTelevendas {
  nome: string;
  orvalis_filial_id: number;
  /** Comes under this name or as `filial_id`. */
  id: number;
  filial_id?: number;
}

export interface ClienteTelevendas {
  id: number;
  nome: string;
  sobrenome: string;
  cpf_formatado: string;
  filiais: { _joinData: { filial_id: number } }[];
}

export interface ClientesTelevendasResposta {
  clientes: ClienteTelevendas[];
  paging?: Partial<Paginator>;
}

export const Notificacao: Shape<Json<Notificacao>> = { id: NEEDED, cliente_notificacoes: [{}] };
export const PaginaInstitucional: Shape<PaginaInstitucional> = {
  id: NEEDED,
  titulo: '',
  slug: '',
  conteudo: '',
};
export const FilialTelevendas: Shape<FilialTelevendas> = {
  orvalis_filial_id: NEEDED,
  id: (id, { filial_id }: FilialTelevendas) => filial_id ?? id,
};
export const ClienteTelevendas: Shape<ClienteTelevendas> = {
  id: NEEDED,
  filiais: [{ _joinData: { filial_id: NEEDED } }],
};
