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

interface Ambiente {
  isApp: boolean;
  isDesktop: boolean;
  domainKey?: string;
}

const HAS_SCHEME = /^https?:/i;
const IS_ROUTE = /^\/(?!\/)/;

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
  ambiente: Ambiente,
): BannerDestino | undefined {
  if (!details) return undefined;
  const { id, link = '', url = '', necessita_login } = details;
  switch (model) {
    case 'Link':
      return link ? { rota: LinkInternoUtils.getLinkInterno(link, ambiente.isDesktop) } : undefined;
    case 'Manual':
      return enderecoDigitado(link.trim(), ambiente);
    case 'InjecaoIframe':
      return id || HAS_SCHEME.test(url)
        ? { url, iframe: { isLoginRequired: necessita_login, iframeId: id } }
        : undefined;
    default: {
      const rota = REGISTROS[model]?.(details);
      return rota ? { rota, isRegistro: true } : undefined;
    }
  }
}

/**
 * "/ofertas" is a page of the shop, and so is "loja.com.br/ofertas", whatever the host. With a
 * scheme it is an outside page, except for the app's own store.
 */
function enderecoDigitado(
  endereco: string,
  { isApp, domainKey }: Ambiente,
): BannerDestino | undefined {
  const hasScheme = HAS_SCHEME.test(endereco);
  const completo = hasScheme
    ? endereco
    : `https://${IS_ROUTE.test(endereco) ? 'loja' : ''}${endereco}`;
  if (!endereco || !URL.canParse(completo)) return undefined;

  const { hostname, pathname, search, hash } = new URL(completo);
  const isOwn = isApp && !!domainKey && `.${hostname}`.endsWith(`.${domainKey}`);
  if (hasScheme && !isOwn) return { url: endereco };
  return { rota: (pathname.replace(/\/$/, '') || '/') + search + hash };
}

/** Milliseconds that a banner stays in a carousel that turns. */
export const bannerPermanencia = ({ seconds }: Pick<Banner, 'seconds'>) =>
  seconds > 1 ? seconds * 1000 : 5000;
