import {
  type Ambiente,
  destinoDigitado,
  destinoDoLink,
  isEnderecoWeb,
} from '@core/navigation/endereco-externo';
import { LinkInternoUtils } from '@core/navigation/link-interno-utils';
import type { Banner, BannerDetalhes } from '@core/records/produto';
import { SlugifyUtils } from '@core/text/slugify-utils';
import { path } from '@services/clients/path';
import type { IframeOptions } from '@services/phone/iframe.service';

/**
 * What a tap on a banner opens: a page of the shop, which may be that of a record (a recipe, a
 * product), or one from outside.
 */
export type BannerDestino =
  { rota: string; isRegistro?: boolean } | { url: string; iframe?: IframeOptions };

const REGISTROS: Partial<Record<Banner['model'], (details: BannerDetalhes) => string>> = {
  Receita: ({ id, slug }) => path`/receita/${id}/${slug}`,
  Colecao: ({ id, slug }) => path`/colecoes/${id}/${slug}`,
  Pagina: ({ slug }) => path`/institucional/pagina/${slug}`,
  Produto: ({ produto_id, descricao }) =>
    path`/produto/${produto_id}/${SlugifyUtils.slugify(descricao)}`,
  Oferta: ({ id }) => path`/ofertas-detalhes/${id}`,
};

/** Nothing for a banner that only informs, or whose target no longer exists. */
export function bannerDestino(
  { model, details }: Banner,
  ambiente: Ambiente & { isDesktop: boolean },
): BannerDestino | undefined {
  if (!details) return undefined;
  const { id, url = '', necessita_login } = details;
  const link = details.link?.trim() ?? '';
  switch (model) {
    case 'Link':
      return destinoDoLink(LinkInternoUtils.getLinkInterno(link, ambiente.isDesktop), ambiente);
    case 'Manual':
      return destinoDigitado(link, ambiente);
    case 'InjecaoIframe':
      return id || isEnderecoWeb(url)
        ? { url, iframe: { isLoginRequired: necessita_login, iframeId: id } }
        : undefined;
    default: {
      const rota = REGISTROS[model]?.(details);
      return rota ? { rota, isRegistro: true } : undefined;
    }
  }
}

/** Milliseconds that a banner stays in a carousel that turns. */
export const bannerPermanencia = ({ seconds }: Pick<Banner, 'seconds'>) =>
  seconds > 1 ? seconds * 1000 : 5000;
