import { inject, linkedSignal, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageView } from '@core/navigation/page-view';
import type { CarrosselBanners } from '@core/records/produto';
import { BannerFacade } from '@state/catalogue/banner/banner.facade';

/**
 * The banners above a page; undefined until they have come. Another page's take their place in the
 * state, so they are asked for whenever the page comes into view.
 */
export function bannersDaPagina(slug: string): Signal<CarrosselBanners | null | undefined> {
  const facade = inject(BannerFacade);
  const isLoading = toSignal(facade.loading$);
  const doEstado = toSignal(facade.bannersInstitucionais$);
  inject(PageView).onEnter(() => facade.getBannersInstitucionais(slug));

  return linkedSignal<CarrosselBanners | null | undefined, CarrosselBanners | null | undefined>({
    source: () => (isLoading() ? undefined : doEstado()),
    computation: (novos, antes) => (novos === undefined ? antes?.value : novos),
  });
}
