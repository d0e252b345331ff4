/*
 * Each public method picks an event, and `report` looks up the address that the product itself
 * carries for it.
 */
import { Service } from '@angular/core';
import type { Produto, UrlsEventosAds } from '@core/records/produto';

type Anunciado = Pick<Produto, 'anunciado' | 'urls_eventos_ads'>;

/** Reports to the advertiser that a sponsored product was listed, seen or tapped. */
@Service()
export class CampanhaPatrocinadoService {
  impressao(produtos: Anunciado[]) {
    produtos.forEach((produto) => this.report(produto, 'url_impressao'));
  }

  visualizacao(produto: Anunciado) {
    this.report(produto, 'url_visualizacao');
  }

  clique(produto: Anunciado) {
    this.report(produto, 'url_click');
  }

  private report({ anunciado, urls_eventos_ads }: Anunciado, event: keyof UrlsEventosAds) {
    const url = urls_eventos_ads?.[event];
    // Products that aren't sponsored, or have no address for this event, are passed over silently.
    // The browser still delivers a beacon when the page is left, as a tap may cause.
    if (anunciado && url) navigator.sendBeacon(url);
  }
}
