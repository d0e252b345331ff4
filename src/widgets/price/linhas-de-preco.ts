import { TipoOferta } from '@core/enums';
import {
  isOfertaComDescontoSimples,
  mostraPrecoUnidadeProduto,
  unidadePreco,
} from '@core/format/produto';
import type { FaixaPreco, Produto } from '@core/records/produto';
import { offerTitle } from './offer-title';

/** One of the prices that a product has at the same time. */
export interface LinhaDePreco {
  preco: number;
  /** By the common measure that products are compared by. */
  precoUnidade: number | null;
  /** This price counts now; beside it may stand what one costs without the offer. */
  atual: boolean;
  /** From this quantity on. */
  faixa?: FaixaPreco;
}

/**
 * All prices of a product, what the first piece costs before all others; of a wholesale offer those
 * of its first tiers.
 */
export function linhasDePreco(produto: Produto, faixas: number): LinhaDePreco[] {
  const { oferta } = produto;
  const isSimple = isOfertaComDescontoSimples(oferta);
  const isAtacado = oferta?.tipo_oferta_id === TipoOferta.OFERTA_ATACAREJO;
  const [faixa, outra] = (isAtacado && oferta.faixas_precos) || [];
  const faixaUnica = outra ? undefined : faixa;
  const atual: LinhaDePreco = {
    preco: oferta ? oferta.menor_preco : produto.preco,
    precoUnidade: mostraPrecoUnidadeProduto(produto, produto.em_oferta && !isSimple)
      ? unidadePreco(produto, false, faixaUnica, true)
      : null,
    atual: true,
  };
  if (!oferta || isSimple) return [atual];

  const semOferta: LinhaDePreco = {
    preco:
      (oferta.classe_oferta === 'oferta-atacarejo' ? oferta.preco_oferta : oferta.preco_antigo) ||
      produto.preco,
    precoUnidade: mostraPrecoUnidadeProduto(produto) ? unidadePreco(produto, true) : null,
    atual: false,
  };
  if (!isAtacado || faixaUnica) {
    // Nobody can tell how to get a lower price of which no condition is told.
    if (!offerTitle(oferta)) return [{ ...semOferta, atual: true }];
    return semOferta.preco > atual.preco ? [semOferta, atual] : [atual];
  }
  // The first tier begins at one and says the same as the price without the offer.
  const outras = oferta.faixas_precos?.slice(1, faixas) ?? [];
  return [
    semOferta,
    ...outras.map((faixa) => ({
      preco: faixa.valor,
      precoUnidade: produto.unidade_fracao && unidadePreco(produto, false, faixa),
      atual: true,
      faixa,
    })),
  ];
}
