import type { SeletorDePeso } from '@core/enums';
import type { CarrinhoItem } from '@core/records/carrinho';
import type { Combo, Produto } from '@core/records/produto';
import type { EventoNoCard, ProdutoAlterado } from '@state/cart/carrinho-itens/mudanca';

/** A product as a card shows it: from a listing, or a line of a cart, a list or an order. */
export type ProdutoCard = Produto &
  Partial<Omit<CarrinhoItem, keyof Produto>> & {
    total_unidade?: number;
    faturamento_unidade?: number;
  };

/** A combo, with the fields of its cart line once it has one. */
export type ComboCard = Combo &
  Partial<Pick<CarrinhoItem, 'item_id' | 'mercadoria_id' | 'tipo' | 'quantidade'>>;

/** The customer wants another quantity, measure or note of what a card shows. */
export interface ProdutoChangedEvent {
  event: EventoNoCard;
  /** The new total; 0 removes the line. */
  quantity: number;
  seletor_medida_id?: SeletorDePeso;
  produto: ProdutoAlterado;
}
