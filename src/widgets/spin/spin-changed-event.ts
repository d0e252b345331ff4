import type { SeletorDePeso } from '@core/enums';
import type { EventoNoCard } from '@state/cart/carrinho-itens/mudanca';

/** The customer has chosen another quantity or measure. */
export interface SpinChangedEvent {
  event: EventoNoCard;
  /** Always a count, also where a weight is shown. */
  quantity: number;
  seletor_medida_id: SeletorDePeso;
}
