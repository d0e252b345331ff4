import type { SeletorDePeso } from '../enums';
import { NoCard, Produto } from './produto';
import { NEEDED, orNull, type Shape } from './shape';

export interface Carrinho {
  carrinho_id: number;
  quantidade: number;
  preco: number;
  /** Checkout opens only when `preco` is greater. */
  valor_minimo: number;
  peso_total: number;
  loja_autonoma: boolean;
  centro_distribuicao_id?: number;
  itens: CarrinhoItem[];
}

/** A cart line: what identifies it, and the product's fields for display. */
export interface CarrinhoItem extends Omit<Produto, 'quantidade' | 'tipo'> {
  item_id: number;
  /** The product's id, or the offer's id of a combo. */
  mercadoria_id: number;
  quantidade: number;
  observacao: string;
  tipo: number;
  /** What one costs without the offer. */
  preco_base?: number;
  preco_antigo?: number;
  classe_oferta?: string;
  /** A free gift. */
  brinde?: boolean;
  combo?: ComboNoCarrinho | null;
}

export interface ComboNoCarrinho {
  nome: string;
  preco_oferta: number;
  produtos: { produto_id: number; descricao?: string; observacao: string; imagem: string }[];
}

/** A change of one line; `quantidade` is the new total. */
export interface CarrinhoItemPayload {
  mercadoria_id: number;
  quantidade: number;
  /** Of a combo: the notes by product id. */
  observacao: string | Record<string, string>;
  tipo: number;
  item_id?: number;
  seletor_medida_id?: SeletorDePeso;
}

/** An entry of a change of many lines. */
export type CarrinhoVariosItensPayload = Pick<
  CarrinhoItemPayload,
  'mercadoria_id' | 'quantidade' | 'tipo'
>;

/** The visitor's and the customer's carts after a login. */
export interface SituacaoCarrinhoSessao {
  possui_carrinho_cliente: boolean;
  pedido_em_processo: boolean;
  bebida_alcoolica_menor_idade_removida: boolean;
  itensCarrinhoAntigo: CarrinhoItem[];
}

/** Answer of what puts a whole order, list or recipe into the cart. */
export interface ResultadoInclusaoCarrinho {
  carrinho: Carrinho;
  itemAtualizado: CarrinhoItem[];
  itemNaoAtualizados: ItemNaoAtualizado[];
}

export interface ItemNaoAtualizado {
  mercadoria: Produto;
  quantidade: number;
}

export const CarrinhoItem: Shape<CarrinhoItem> = {
  ...NoCard,
  item_id: NEEDED,
  combo: orNull({ produtos: [{}] }),
};
export const Carrinho: Shape<Carrinho> = {
  quantidade: (quantidade, { itens }: Partial<Carrinho>) => quantidade ?? itens?.length,
  itens: [CarrinhoItem],
  // What an empty cart costs is known.
  preco: (preco, { quantidade }: Carrinho) => preco ?? (quantidade ? undefined : 0),
  valor_minimo: 0,
};
export const SituacaoCarrinhoSessao: Shape<SituacaoCarrinhoSessao> = {
  itensCarrinhoAntigo: [CarrinhoItem],
};
export const ResultadoInclusaoCarrinho: Shape<ResultadoInclusaoCarrinho> = {
  carrinho: orNull(Carrinho),
  itemAtualizado: [CarrinhoItem],
  itemNaoAtualizados: [{ mercadoria: Produto }],
};
