import type { InsercaoPergunta, PerguntaTipo, TipoIntervalo } from '../enums';
import { NEEDED, orNull, type Shape } from './shape';

/** A way of receiving the purchase, with its fee and slots. */
export interface TipoEntrega {
  id: number;
  tipo_entrega_id: number;
  descricao: string;
  resumo: string;
  /** Empty while the branch can't say. */
  frete: number | null;
  /** Off the fee. */
  desconto: number;
  retirada: boolean;
  retirada_loja: boolean;
  /** Lists show these first. */
  alocar: boolean;
  /** Empty or 0 means no limit. */
  quantidade_maxima_itens: number | null;
  /** Why the type can't be chosen now. */
  bloqueios: { mensagem: string }[] | null;
  tipo_intervalo: TipoIntervalo;
  exclusivo_televendas: boolean;
  horarios_formatados: Horario[];
  horarios_formatados_calendario: Horario[];
  /** Added by the program: the slots come with the agenda, which is asked for anew each time. */
  porAgenda?: boolean;
  endereco_retirada?: string | { endereco_formatado: string } | null;
  data_entrega?: string;
  intervalo?: string;
  /** In an order: the chosen slot. */
  horario_selecionado?: Horario | null;
}

/** One bookable slot. */
export interface Horario {
  /** The same slot keeps its key from one answer to the next. */
  key: string;
  /** ISO day. */
  date: string;
  label: string;
  labelCalendario: string;
  labelMobile: string;
  /** "De 08:00 às 10:00", or "Até às 18:00". */
  labelMobileCalendario: string;
  intervalo: string;
}

export type AgendaEntrega = Pick<
  TipoEntrega,
  'horarios_formatados' | 'horarios_formatados_calendario'
>;

/** A question that the branch asks with a purchase. */
export interface Pergunta {
  id: number;
  pergunta: string;
  tipo: PerguntaTipo;
  insercao: InsercaoPergunta;
  obrigatoria: boolean;
  cliente_pergunta_opcoes: PerguntaOpcao[];
  cliente_pergunta_resposta?: PerguntaResposta | null;
}

export interface PerguntaOpcao {
  valor: string;
}

export interface PerguntaResposta {
  cliente_pergunta_id: number;
  resposta: string;
  compra_id?: number | string;
}

export const AgendaEntrega = {
  horarios_formatados: [{ key: NEEDED, date: NEEDED, labelMobileCalendario: '' }],
  horarios_formatados_calendario: [{}],
} satisfies Shape<AgendaEntrega>;
export const TipoEntrega: Shape<TipoEntrega> = {
  id: NEEDED,
  descricao: '',
  bloqueios: orNull([{ mensagem: '' }]),
  ...AgendaEntrega,
};
export const Pergunta: Shape<Pergunta> = { id: NEEDED, cliente_pergunta_opcoes: [{}] };
