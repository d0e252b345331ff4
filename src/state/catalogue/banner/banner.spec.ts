/*
 * Drives the facade, effects and reducer together with a simulated shop and API, and watches two
 * places at once. It follows them through a change of centre, a change of window form, an unusable
 * answer and failing clicks.
 */
import { TestBed } from '@angular/core/testing';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { CarrosselBanners } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { BannerApiService } from '@services/store/banner-api.service';
import { BehaviorSubject, combineLatest, Observable, of, throwError } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { BannerStoreModule } from './banner-store.module';
import { BannerFacade } from './banner.facade';

it('each place keeps its own banners; another shop renews those asked for last, another form all', () => {
  const loja = openLoja();
  const isDesktop$ = new BehaviorSubject(true);
  // Names each picture after the place and centre asked for, so the state shows which request
  // filled it.
  const getPorLocalizacao = vi.fn((_, cdId: number, local: string): Observable<unknown> =>
    of({ slides: [{ src: `${local}-${cdId}.png` }] }),
  );
  const addClique = vi.fn(() => throwError(() => new Error()));
  TestBed.configureTestingModule({
    imports: [BannerStoreModule],
    providers: [
      ...loja.providers,
      provideStore(),
      { provide: LayoutUtilsService, useValue: { isDesktop$ } },
      { provide: BannerApiService, useValue: { getPorLocalizacao, addClique } },
    ],
  });
  const facade = TestBed.inject(BannerFacade);
  let banners: (string | undefined)[] = [];
  // Cuts off the bucket and folder; a place without banners gives undefined.
  const src = (carrossel: CarrosselBanners | null) => carrossel?.slides[0].src.split('/').pop();
  combineLatest([facade.bannersVitrine$, facade.bannersDepartamentos$]).subscribe(
    (carrosseis) => (banners = carrosseis.map(src)),
  );

  facade.getBannersVitrineSuperior();
  facade.getBannersDepartamentos(12);
  loja.selecionar(2);
  // The new centre repeats the last request alone, so the showcase still has the banners of centre
  // 1.
  expect(banners).toEqual(['vitrine-superior-1.png', 'classificacao-mercadologica-2.png']);
  expect(getPorLocalizacao).toHaveBeenLastCalledWith(
    5,
    2,
    'classificacao-mercadologica',
    'cm.id=12',
  );

  // Each resize tells; only another form of the window brings other banners.
  isDesktop$.next(true);
  // Three calls so far: one for each place with centre 1, and the departments again with centre 2.
  // The repeated true adds none.
  expect(getPorLocalizacao).toHaveBeenCalledTimes(3);
  isDesktop$.next(false);
  // The showcase was asked for under centre 1, but its renewal takes the centre selected now.
  expect(banners).toEqual(['vitrine-superior-2.png', 'classificacao-mercadologica-2.png']);

  // Adding the picture addresses to null throws, which counts as a failed load and empties this
  // place alone.
  getPorLocalizacao.mockReturnValueOnce(of(null));
  facade.getBannersDepartamentos(13);
  expect(banners).toEqual(['vitrine-superior-2.png', undefined]);

  facade.addClique(3);
  facade.addClique(4);
  // The second click still arrives although the first one failed.
  expect(addClique).toHaveBeenCalledTimes(2);
});
