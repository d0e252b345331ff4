import type { CarrinhoItem, CarrinhoItemPayload } from '@core/records/carrinho';
import type { Combo } from '@core/records/produto';

/** A product or combo as a card tells of it, with the fields of its cart line. */
export type ProdutoAlterado = Partial<Omit<CarrinhoItem, 'observacao'> & Combo> & {
  observacao?: CarrinhoItemPayload['observacao'];
};

export interface MudancaDeItem {
  payload: CarrinhoItemPayload;
  exibirMensagemAdicionado: boolean;
  /** Shows what has no line yet; without it that waits for the answer. */
  produto?: ProdutoAlterado;
}

type Mercadoria = Pick<CarrinhoItemPayload, 'mercadoria_id' | 'observacao'> &
  Partial<Pick<CarrinhoItem, 'combo'>>;

const isCombo = ({ combo, observacao }: Mercadoria) => !!combo || typeof observacao === 'object';

/** What a change or a line is about. A combo may have the number of a product. */
export const mercadoria = (linha: Mercadoria) =>
  `${isCombo(linha) ? 'combo' : 'produto'} ${linha.mercadoria_id}`;
