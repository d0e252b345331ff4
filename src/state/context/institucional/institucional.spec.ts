/*
 * Runs the real slice, effects and facade with a fake branch and a fake service, and walks through
 * one sequence: asked without a branch, branch 5 loads, branch 7 fails, branch 5 loads again. Each
 * step relies on the state that the one before it left.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import type { PaginaInstitucional } from '@core/records/atendimento';
import { provideStore } from '@ngrx/store';
import { InstitucionalWsService } from '@services/ws/institucional-ws.service';
import { firstValueFrom, of, Subject, throwError } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { InstitucionalStoreModule } from './institucional-store.module';
import { InstitucionalFacade } from './institucional.facade';

const pagina = (slug: string, aplicacao: string) => ({ slug, aplicacao }) as PaginaInstitucional;

it("the branch's pages follow the branch, and outlast a failure", async () => {
  // A Subject replays nothing, so the pages have to be asked for before the first branch is sent.
  const filial$ = new Subject<{ id: number; texto_rodape: string }>();
  // Branch 7 fails with a server error; any other id gets the same three pages.
  const getPaginasInstitucionais = vi.fn((filialId: number) =>
    filialId === 7
      ? throwError(() => new HttpErrorResponse({ status: 500 }))
      : of({
          paginas: [
            pagina('cookies', 'aplicativo'),
            pagina('politica-de-privacidade-2024', 'site'),
            pagina('politica-de-privacidade', 'todos'),
          ],
        }),
  );
  TestBed.configureTestingModule({
    imports: [InstitucionalStoreModule],
    providers: [
      provideStore(),
      { provide: FilialFacade, useValue: { filial$ } },
      { provide: InstitucionalWsService, useValue: { getPaginasInstitucionais } },
    ],
  });
  const facade = TestBed.inject(InstitucionalFacade);
  const slugs = async (lista: 'paginas$' | 'paginasSite$') =>
    (await firstValueFrom(facade[lista])).map(({ slug }) => slug);

  facade.getPaginasInstitucionais();
  // Without a branch there is nothing to call with, so the list is still the initial one.
  expect(await slugs('paginas$')).toEqual([]);
  filial$.next({ id: 5, texto_rodape: '<p>Desde 1982</p>' });
  // cookies is for the app alone and sobre has no aplicacao, so neither is in the site's list.
  const site = ['politica-de-privacidade-2024', 'politica-de-privacidade'];
  expect(await slugs('paginas$')).toEqual(['sobre', 'cookies', ...site]);
  expect(await slugs('paginasSite$')).toEqual(site);
  expect(await firstValueFrom(facade.paginas$)).toMatchObject([
    { filial_id: 5, conteudo: '<p>Desde 1982</p>' },
    {},
    {},
    {},
  ]);
  // Both slugs share the prefix; the one listed first wins.
  expect((await firstValueFrom(facade.paginaPoliticaDePrivacidade$))?.slug).toBe(site[0]);

  filial$.next({ id: 7, texto_rodape: '' });
  expect(await firstValueFrom(facade.hasError$)).toBe(true);
  // The pages of branch 5 are still there after the failure for 7.
  expect(await slugs('paginasSite$')).toEqual(site);
  filial$.next({ id: 5, texto_rodape: '' });
  expect(await firstValueFrom(facade.hasError$)).toBe(false);
  // One call for each branch sent, 5, 7 and 5: coming back to a branch reads it anew.
  expect(getPaginasInstitucionais).toHaveBeenCalledTimes(3);
});
