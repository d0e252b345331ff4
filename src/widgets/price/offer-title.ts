import { TipoOferta } from '@core/enums';
import type { Oferta } from '@core/records/produto';

/** What an offer of each kind promises. The kinds left out are told by the offer's name alone. */
const TITLES: Partial<Record<TipoOferta, (oferta: Oferta, long: boolean) => string>> = {
  [TipoOferta.PRODUTO_COM_DESCONTO]: discount,
  [TipoOferta.CATEGORIA_DE_PRODUTOS]: discount,
  [TipoOferta.COMBO_DE_PRODUTOS]: (_, long) => (long ? 'No combo, pague:' : 'No combo'),
  [TipoOferta.LEVE_E_PAGUE]: ({ quantidade_minima, quantidade_pagar }) =>
    quantidade_pagar && quantidade_pagar < quantidade_minima
      ? `Leve ${quantidade_minima}, pague ${quantidade_pagar}`
      : '',
  [TipoOferta.OFERTA_ATACAREJO]: ({ faixas_precos }, long) => {
    const [faixa, ...others] = faixas_precos ?? [];
    if (!faixa || others.length) return '';
    return long ? `A partir de ${faixa.quantidade}` : `a cada ${faixa.quantidade} por`;
  },
};

export const offerTitle = (oferta?: Oferta | null, long = false) =>
  (oferta && TITLES[oferta.tipo_oferta_id]?.(oferta, long)) ?? '';

function discount({ preco_antigo, preco_oferta, quantidade_minima }: Oferta) {
  const share = (100 * (preco_antigo - preco_oferta)) / preco_antigo;
  // Decimals may put an exact half a hair below itself.
  const percent = Math.round(Number(share.toFixed(6)));
  if (!(percent > 0)) return '';
  return quantidade_minima === 1
    ? `${percent}% OFF`
    : `${percent}% a partir da ${quantidade_minima}ª unidade`;
}
