import type { SeletorDePeso } from '@core/enums';

/** The customer has chosen another quantity or measure. */
export interface SpinChangedEvent {
  /** The press, or an event whose type tells what else it was, such as "decrementClick". */
  event: Event;
  /** Always a count, also where a weight is shown. */
  quantity: number;
  seletor_medida_id: SeletorDePeso;
}
