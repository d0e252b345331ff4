/** Where an address leads that people have typed: to a page of the shop, or outside. */
export type Destino = { rota: string } | { url: string };

export interface Ambiente {
  isApp: boolean;
  /** Host of the branch's own storefront. */
  domainKey?: string;
}

const HAS_SCHEME = /^https?:/i;
const IS_ROUTE = /^\/(?!\/)/;

/** Nothing else is opened: a script, a file, or no address at all. */
export const isEnderecoWeb = (url: string | null | undefined): url is string =>
  !!url && /^https?:\/\//i.test(url) && URL.canParse(url);

/**
 * "/ofertas" is a page of the shop, and so is "loja.com.br/ofertas", whatever the host. With a
 * scheme it is an outside page, except for the app's own store.
 */
export function destinoDigitado(
  endereco: string,
  { isApp, domainKey }: Ambiente,
): Destino | undefined {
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

/** A scheme, or a dot where a page of the shop has its name. */
const FORA_DA_LOJA = /^([a-z][a-z\d+.-]*:|[^/?#]*\.)/i;

/** A link that the branch has given to a part of its home: a page of the shop, or an outside one. */
export function destinoDoLink(link: string, ambiente: Ambiente): Destino | undefined {
  if (FORA_DA_LOJA.test(link)) return destinoDigitado(link, ambiente);
  return link ? { rota: link } : undefined;
}
