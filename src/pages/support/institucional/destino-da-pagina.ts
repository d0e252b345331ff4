import { TipoPaginaInstitucional } from '@core/enums';
import {
  type Ambiente,
  type Destino,
  destinoDigitado,
  isEnderecoWeb,
} from '@core/navigation/endereco-externo';
import type { PaginaInstitucional } from '@core/records/atendimento';
import { path } from '@services/clients/path';
import type { IframeOptions } from '@services/phone/iframe.service';

/** Where a tap on a page leads: within the shop, or outside. */
export type DestinoDaPagina = Destino & { options?: IframeOptions };

type Onde = Ambiente & { isDesktop: boolean };

/** Pages that are more than a text. */
const ROTAS: Partial<Record<string, string>> = {
  'simulador-de-frete': '/institucional/simulador-de-frete',
  'fale-conosco': '/institucional/fale-conosco',
  sobre: '/sobre',
};

/** "loja.com.br/ofertas": people leave out what browsers add. */
const SEM_ESQUEMA = /^[\w-]+(\.[\w-]+)+(?=[:/?#]|$)/;

const DESTINOS: Record<
  TipoPaginaInstitucional,
  (pagina: PaginaInstitucional, onde: Onde) => DestinoDaPagina | undefined
> = {
  interna: ({ slug }) => ({ rota: ROTAS[slug] ?? path`/institucional/pagina/${slug}` }),
  /** The wide storefront shows it in the frame of its neighbours. */
  iframe: ({ injecao_iframe_id: id, injecao_iframe: embutida }, { isDesktop }) => {
    const { url = '', exigir_login = false } = embutida ?? {};
    if (id && isDesktop) return { rota: `/institucional/iframe/${id}` };
    if (!id && !isEnderecoWeb(url)) return undefined;
    return { url, options: { iframeId: id ?? undefined, isLoginRequired: exigir_login } };
  },
  externa: ({ link }, onde) => {
    const endereco = link?.trim().replace(SEM_ESQUEMA, 'https://$&') ?? '';
    if (!endereco.startsWith('/') && !isEnderecoWeb(endereco)) return undefined;
    const destino = destinoDigitado(endereco, onde);
    return destino && { ...destino, options: { navigateHomeOnClose: false } };
  },
};

/** How a page is opened by its kind; nothing for one without an address. */
export const destinoDaPagina = (pagina: PaginaInstitucional, onde: Onde) =>
  (DESTINOS[pagina.tipo] ?? DESTINOS.externa)(pagina, onde);
