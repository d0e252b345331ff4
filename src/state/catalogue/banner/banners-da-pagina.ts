import { inject, linkedSignal, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageView } from '@core/navigation/page-view';
import type { CarrosselBanners } from '@core/records/produto';
import type { Observable } from 'rxjs';
import { BannerFacade } from './banner.facade';

type Banners = CarrosselBanners | null;
/** The streams of banners. */
type Lugar = {
  [K in keyof BannerFacade]: BannerFacade[K] extends Observable<Banners> ? K : never;
}[keyof BannerFacade];

/**
 * The banners of a page, asked for at each entry: another page's take their place in the state.
 * Undefined until the first have come.
 */
export function bannersDaPagina(
  lugar: Lugar,
  pedir: (facade: BannerFacade) => void,
): Signal<Banners | undefined> {
  const facade = inject(BannerFacade);
  const isLoading = toSignal(facade.loading$);
  const doEstado = toSignal(facade[lugar]);
  inject(PageView).onEnter(() => pedir(facade));

  return linkedSignal<Banners | undefined, Banners | undefined>({
    source: () => (isLoading() ? undefined : doEstado()),
    computation: (novos, antes) => (novos === undefined ? antes?.value : novos),
  });
}
