import { TipoOferta } from './enums';
import type { Oferta } from './records/produto';

/** The one offer tag of a product that belongs to a combo. */
export const COMBO_OFERTA_TAG = {
  oferta_id: 666,
  nome: 'Combo ORV',
  classe_oferta: 'combo-orv',
  tag: 'combo-orv',
  tipo_oferta_id: TipoOferta.COMBO_DE_PRODUTOS,
  quantidade_minima: 2,
} satisfies Partial<Oferta>;

/** What the cashback entry says of a partner that doesn't exist; menus leave the entry out. */
export const PARCEIRO_CASHBACK_INVALIDO = 'Parceiro de Cashback inválido!';
