import type { CarrinhoItem, CarrinhoItemPayload } from '@core/records/carrinho';
import type { Combo } from '@core/records/produto';

/** A product or combo as a card tells of it, with the fields of its cart line. */
export type ProdutoAlterado = Partial<Omit<CarrinhoItem, 'observacao'> & Combo> & {
  observacao?: CarrinhoItemPayload['observacao'];
};

/** What a card also tells of: it adds nothing, and so is not celebrated. */
const SEM_INCLUSAO = [
  'decrementClick',
  'changeObservacao',
  'pesoSelecionado',
  'unidadeSelecionada',
] as const;
type SemInclusao = (typeof SEM_INCLUSAO)[number];

/** The press that adds, or what else the customer has done. */
export type EventoNoCard = MouseEvent | (Event & { readonly type: SemInclusao });

export const eventoSemInclusao = (type: SemInclusao) => new Event(type) as EventoNoCard;

export const inclui = ({ type }: Pick<Event, 'type'>) =>
  !SEM_INCLUSAO.some((other) => other === type);

export interface MudancaDeItem {
  payload: CarrinhoItemPayload;
  exibirMensagemAdicionado: boolean;
  /** Shows what has no line yet; without it that waits for the answer. */
  produto?: ProdutoAlterado;
}

type Mercadoria = Pick<CarrinhoItemPayload, 'mercadoria_id' | 'observacao'> &
  Partial<Pick<CarrinhoItem, 'combo' | 'brinde'>>;

function tipoDe({ combo, observacao, brinde }: Mercadoria) {
  if (brinde) return 'brinde';
  return combo || typeof observacao === 'object' ? 'combo' : 'produto';
}

/** What a change or a line is about. Combos and gifts may have the number of a product. */
export const mercadoria = (linha: Mercadoria) => `${tipoDe(linha)} ${linha.mercadoria_id}`;
