import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import type { Banner } from '@core/records/produto';
import { ENVIRONMENT } from '@core/settings/environment';
import { BannerApiService } from '@services/store/banner-api.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { throwError } from 'rxjs';
import { BannerImagemComponent } from './banner-imagem.component';

const BANNER: Banner = {
  id: 7,
  src: 'feira.png',
  description: 'Feira fresquinha',
  seconds: 5,
  model: 'Colecao',
  details: { id: 2, slug: 'feira' },
  nova_janela: false,
};

/**
 * The fields given replace those of BANNER. The control is found by its label and not by its tag,
 * as a banner without a target is a button and one with a target is a link.
 */
async function show(banner: Partial<Banner>, isHomeOmni = false) {
  const refused = () => throwError(() => new Error('not counted'));
  const api = { addClique: vi.fn(refused), addCliqueHomeOmni: vi.fn(refused) };
  const dialog = { perguntar: vi.fn() };
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '**', children: [] }]),
      { provide: ENVIRONMENT, useValue: {} },
      { provide: HttpClient, useValue: {} },
      { provide: BannerApiService, useValue: api },
      { provide: DialogService, useValue: dialog },
    ],
  });
  const fixture = TestBed.createComponent(BannerImagemComponent);
  const redirects = vi.fn();
  fixture.componentInstance.redirectInternal.subscribe(redirects);
  fixture.componentRef.setInput('banner', { ...BANNER, ...banner });
  fixture.componentRef.setInput('isHomeOmni', isHomeOmni);
  await fixture.whenStable();
  const link: HTMLElement = fixture.nativeElement.querySelector('[aria-label="Feira fresquinha"]');
  const press = async (keys: MouseEventInit = {}) => {
    // It must be cancelable, or preventDefault would have no effect on it.
    const click = new MouseEvent('click', { bubbles: true, cancelable: true, ...keys });
    // The browser would leave the page.
    fixture.nativeElement.addEventListener('click', (event: Event) => event.preventDefault());
    link.dispatchEvent(click);
    await fixture.whenStable();
  };
  return { api, dialog, redirects, link, press, router: TestBed.inject(Router) };
}

it('is a link that opens the banner’s page and counts each press', async () => {
  const { api, link, press, redirects, router } = await show({});
  expect(link.getAttribute('href')).toBe('/colecoes/2/feira');

  // With Ctrl held the router stays where it was and no redirect is told, yet the press counts;
  // that is why two counts face a single redirect below.
  await press({ ctrlKey: true });
  expect(router.url).toBe('/');
  await press();
  expect(router.url).toBe('/colecoes/2/feira');
  expect(redirects).toHaveBeenCalledOnce();
  expect(api.addClique.mock.calls).toEqual([[7], [7]]);
  expect(api.addCliqueHomeOmni).not.toHaveBeenCalled();
});

// Without details there is no destination, so the dialog opens and the address stays the same.
it('tells that the page is gone, and counts that on the home too', async () => {
  const { api, dialog, press, router } = await show({ model: 'Oferta', details: null }, true);
  await press();
  expect(dialog.perguntar).toHaveBeenCalledWith({
    title: 'Oferta Indisponível',
    subTitle: 'Infelizmente essa Oferta não está mais disponível no sistema!',
  });
  expect(router.url).toBe('/');
  expect(api.addCliqueHomeOmni).toHaveBeenCalledExactlyOnceWith(7);
  expect(api.addClique).not.toHaveBeenCalled();
});
