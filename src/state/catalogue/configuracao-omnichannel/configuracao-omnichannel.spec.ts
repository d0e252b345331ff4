/*
 * Loads the home page through the real facade, effect and reducer, with a mocked API, and checks
 * what a component would receive. A first answer must arrive with its addresses completed, and a
 * failure after it must clear the elements.
 */
import { TestBed } from '@angular/core/testing';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { OmnichannelApiService } from '@services/store/omnichannel-api.service';
import { of, throwError } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { ConfiguracaoOmnichannelStoreModule } from './configuracao-omnichannel-store.module';
import { ConfiguracaoOmnichannelFacade } from './configuracao-omnichannel.facade';

it('the elements of the home have addresses for their pictures and links', () => {
  const getConfiguracoesPorFilialIdECdId = vi.fn();
  TestBed.configureTestingModule({
    imports: [ConfiguracaoOmnichannelStoreModule],
    providers: [
      ...openLoja().providers,
      provideStore(),
      { provide: LayoutUtilsService, useValue: { isDesktop: () => true } },
      { provide: OmnichannelApiService, useValue: { getConfiguracoesPorFilialIdECdId } },
    ],
  });
  const facade = TestBed.inject(ConfiguracaoOmnichannelFacade);
  let elementos: ConfiguracaoHomeOmnichannel[] | null = null;
  facade.configuracoes$.subscribe((atuais) => (elementos = atuais));
  // One element has everything to convert; the other, with an outside link, no icon and no
  // banners, has to come through unchanged. The answer must be set before the call that uses it.
  getConfiguracoesPorFilialIdECdId.mockReturnValueOnce(
    of({
      data: [
        { link: 'pag_favoritos', icone: 'i.png', banners: [{ id: 1, src: 'b.png' }] },
        { link: 'https://x.com', icone: '', banners: [] },
      ],
    }),
  );
  facade.loadConfiguracaoOmnichannel('S');
  // `of` emits at once, so the elements are there when the call returns. The `s:` in front is the
  // bucket.
  expect(elementos).toEqual([
    {
      link: '/minha-conta/favoritos',
      icone: 's:/files/homes_omni_elementos/i.png',
      banners: [{ id: 1, src: 's:/files/banners_homes_omni_imagens/b.png' }],
    },
    { link: 'https://x.com', icone: '', banners: [] },
  ]);

  getConfiguracoesPorFilialIdECdId.mockReturnValueOnce(throwError(() => ({ message: 'Erro' })));
  facade.loadConfiguracaoOmnichannel('S');
  // The elements of the first call are gone, not kept beside the error.
  expect(elementos).toBeNull();
});
