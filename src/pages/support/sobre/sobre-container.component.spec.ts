/*
 * Renders the about page through its container with a replaced environment, phone plugin and
 * branch, then compares its paragraphs with a table of cases.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { ENVIRONMENT } from '@core/settings/environment';
import { browserPlugins } from '@services/phone/browser-plugins';
import { PhonePlugins } from '@services/phone/phone-plugins';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { of } from 'rxjs';
import { SobreContainerComponent } from './sobre-container.component';

const diretorioUrl = 'https://lojas.exemplo';
const info = { version: '2.1.0', build: '41' };
const DIRETORIO = `Esse site também pode ser encontrado pelo ${diretorioUrl}`;

// The directory line needs both an address in the environment and a participating branch: the
// second case lacks the address, the fourth the participation. The storefront has version details
// at hand and still expects no version line.
it.each([
  ['the app', { isApp: true, diretorioUrl }, true, info, [DIRETORIO, 'Versão: 2.1.0 (41)']],
  ['an app that tells nothing', { isApp: true }, true, null, ['Versão: Versão não disponível']],
  ['the storefront', { isApp: false, diretorioUrl }, true, info, [DIRETORIO]],
  ['a store that is not in the directory', { isApp: false, diretorioUrl }, false, info, []],
])('about %s', async (_, environment, participa_quitandix, info, expected) => {
  // A case without info rejects, which drives the container into its fallback text.
  const getInfo = () => (info ? Promise.resolve(info) : Promise.reject(new Error('no bridge')));
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: ENVIRONMENT, useValue: environment },
      { provide: PhonePlugins, useValue: { ...browserPlugins(), app: { getInfo } } },
      {
        provide: FilialFacade,
        useValue: { filial$: of({ texto_rodape: '', participa_quitandix }) },
      },
    ],
  });
  const fixture = TestBed.createComponent(SobreContainerComponent);
  // The version arrives through a promise, so the text is complete only after this wait.
  await fixture.whenStable();
  const lines: HTMLElement[] = [...fixture.nativeElement.querySelectorAll('p')];
  // The template breaks its sentence over several lines, hence the collapsed whitespace. The whole
  // list is compared, so a surplus paragraph fails too.
  expect(lines.map(({ textContent }) => textContent.replace(/\s+/g, ' ').trim())).toEqual(expected);
});
