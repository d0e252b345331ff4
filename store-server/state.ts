import type { SeletorDePeso } from '../src/core/enums';
import type { Aplicativo } from '../src/core/records/aplicativo';
import type { Notificacao } from '../src/core/records/atendimento';
import type {
  CampanhaIndicacao,
  Cliente,
  Cupom,
  DescontoIndicacao,
  Endereco,
} from '../src/core/records/cliente';
import type { CompraEmProcesso } from '../src/core/records/compra';
import type { Json } from '../src/core/records/comum';
import type { PerguntaResposta } from '../src/core/records/entrega';
import type { ContextoFilial } from '../src/core/records/filial';
import type { CartaoSalvo, ExtratoCashbackLinha } from '../src/core/records/pagamento';
import type { ProdutoComentario } from '../src/core/records/produto';
import { type ResetParameters, seed } from './seed/seed.ts';

/** A customer's record and what the store remembers about them. */
export interface ClienteGuardado {
  cliente: Json<Cliente>;
  senha: string;
  /** The partner shop that registered them; they have not chosen a password here yet. */
  parceiro?: string;
  /** Branches that they buy from. */
  filiais: number[];
  enderecos: Endereco[];
  /** Product ids. */
  favoritos: number[];
  /** Products that the customer wants to hear of when they are back in stock. */
  avisos: number[];
  cupons: Json<Cupom>[];
  descontosIndicacao: Json<DescontoIndicacao>[];
  cartoes: CartaoSalvo[];
  notificacoes: Json<Notificacao>[];
  /** None: the customer takes no part in the cashback programme. */
  saldoCashback?: number;
  /** Besides what their orders have earned and used. */
  movimentosCashback?: ExtratoCashbackLinha[];
  termosAprovados: number;
  telefoneValidado: boolean;
  /** The phone number that a code was sent to, and until when the code is good. */
  pin?: { telefone: string; expira: number };
  /** Delivery types whose slots the customer has asked for. */
  agendas: Set<number>;
}

export interface Linha {
  item_id: number;
  mercadoria_id: number;
  /** 1 for a product, 2 for a combo. */
  tipo: number;
  quantidade: number;
  /** Of a combo: the notes by product id. */
  observacao: string | Record<string, string>;
  seletor_medida_id?: SeletorDePeso;
}

export interface CarrinhoGuardado {
  id: number;
  /** A customer's id, or a visitor's session id. */
  dono: number | string;
  cdId: number;
  linhas: Linha[];
}

export interface CompraGuardada {
  clienteId: number;
  /** What was bought, to put it into a cart again. */
  linhas: Linha[];
  compra: Json<CompraEmProcesso>;
  respostas: PerguntaResposta[];
  /** Online payments that were refused; later, returns. */
  recusas: number;
  /** How often the program has asked whether the digital wallet has paid. */
  consultas: number;
}

export interface ListaGuardada {
  id: number;
  nome: string;
  slug: string;
  donoId: number;
  participantes: number[];
  itens: { produto_id: number; quantidade: number; seletor_medida_id: SeletorDePeso }[];
}

/** Everything that the store remembers; a reset brings back the seed. */
export interface State {
  /** Address under which the pictures are served. */
  readonly address: string;
  aplicativo: Aplicativo;
  contexto: ContextoFilial;
  campanha: CampanhaIndicacao;
  clientes: ClienteGuardado[];
  /** Who is logged in, by token. */
  tokens: Map<string, ClienteGuardado>;
  /** Tokens of the telesales operators. */
  operadores: Set<string>;
  /** Who may choose a new password, by the key in the link of the e-mail. */
  chaves: Map<string, ClienteGuardado>;
  /** What has been sent by e-mail and text message, the latest last. */
  mensagens: string[];
  carrinhos: CarrinhoGuardado[];
  compras: CompraGuardada[];
  listas: ListaGuardada[];
  /** Reviews that nobody has looked through yet: products don't show them. */
  avaliacoes: ProdutoComentario[];
  /** Postcode and e-mail of who wants to hear when the branch delivers there. */
  avisosCep: Set<string>;
  /** The next id of whatever is new; far from the products' ids, which carts mix with line ids. */
  proximoId: number;
}

export const createState = (port: number): State => seed(`http://localhost:${port}`);

export const resetState = (state: State, parameters?: ResetParameters) =>
  Object.assign(state, seed(state.address, parameters));
