/*
 * Prices a quantity of one product under its offer, rounding to cents only at the end.
 */
import { TipoOferta } from '../../src/core/enums.ts';
import type { Produto } from '../../src/core/records/produto';

export const centavos = (valor: number) => Math.round(valor * 100) / 100;

/** What `quantidade` of a product costs together, its offer included. */
export function total({ preco, em_oferta, oferta }: Produto, quantidade: number): number {
  if (!em_oferta || !oferta) return centavos(preco * quantidade);
  const { preco_antigo, preco_oferta, quantidade_minima, quantidade_pagar } = oferta;
  switch (oferta.tipo_oferta_id) {
    case TipoOferta.PRODUTO_COM_DESCONTO:
    case TipoOferta.CATEGORIA_DE_PRODUTOS: {
      // The discount starts with the unit that reaches the minimum: with a minimum of 2, 3 units
      // give 2 cheaper ones. A maximum of 0 or none sets no cap.
      const desde = Math.max(0, quantidade - quantidade_minima + 1);
      const comDesconto = Math.min(desde, oferta.quantidade_maxima || desde);
      return centavos(comDesconto * preco_oferta + (quantidade - comDesconto) * preco_antigo);
    }
    case TipoOferta.LEVE_E_PAGUE: {
      // Only full groups bring free units; the rest are paid in full.
      const gratis = quantidade_minima - quantidade_pagar;
      return centavos(
        (quantidade - Math.floor(quantidade / quantidade_minima) * gratis) * preco_antigo,
      );
    }
    case TipoOferta.OFERTA_ATACAREJO: {
      // Takes the last tier reached, so tiers must be sorted by rising quantity.
      const faixa = oferta.faixas_precos?.filter((f) => quantidade >= f.quantidade).at(-1);
      return centavos((faixa?.valor ?? preco_antigo) * quantidade);
    }
    default:
      return centavos(preco_antigo * quantidade);
  }
}
