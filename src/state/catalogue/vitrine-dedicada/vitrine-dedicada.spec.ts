/*
 * Runs the facade, reducer and effects of the dedicated showcases together against a mocked API.
 * One test goes through a first load, a change of centre and a failure, and collects what the
 * streams emit on the way.
 */
import { TestBed } from '@angular/core/testing';
import type { VitrineDedicada } from '@core/records/produto';
import { provideStore } from '@ngrx/store';
import { VitrineApiService } from '@services/store/vitrine-api.service';
import { of, throwError } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { VitrineDedicadaStoreModule } from './vitrine-dedicada-store.module';
import { VitrineDedicadaFacade } from './vitrine-dedicada.facade';

it('the dedicated showcases are those of the selected shop', () => {
  const loja = openLoja();
  const getVitrines = vi.fn();
  TestBed.configureTestingModule({
    imports: [VitrineDedicadaStoreModule],
    providers: [
      ...loja.providers,
      provideStore(),
      { provide: VitrineApiService, useValue: { getVitrines } },
    ],
  });
  const facade = TestBed.inject(VitrineDedicadaFacade);
  const vitrine = (id: number, ...perfil_ids: number[]) => ({ id, descricao: '', perfil_ids });
  const ids: string[] = [];
  let sete: VitrineDedicada | undefined;
  let comPerfil: VitrineDedicada[] = [];
  facade.vitrines$.subscribe((vitrines) => ids.push(vitrines.map(({ id }) => id).join()));
  facade.vitrinesComPerfil$.subscribe((vitrines) => (comPerfil = vitrines));
  facade.getVitrineById('7').subscribe((vitrine) => (sete = vitrine));

  loja.selecionar(2);
  // Selecting a centre doesn't load anything by itself; the first load must be asked for.
  expect(getVitrines).not.toHaveBeenCalled();
  // Set before the dispatch, because the effect calls the API and `of` answers while getVitrines
  // is still running.
  getVitrines.mockReturnValueOnce(of([vitrine(6), vitrine(7, 1, 2)]));
  facade.getVitrines();
  // Finding by id and filtering by profile hand out the same object from the store, no copies.
  expect(sete).toBe(comPerfil[0]);

  getVitrines.mockReturnValueOnce(of([vitrine(8)]));
  loja.selecionar(3);
  expect(sete).toBeUndefined();

  getVitrines.mockReturnValueOnce(throwError(() => ({ error: 'Fora do ar' })));
  facade.getVitrines();
  // Empty at first, 6 and 7 from the first load, empty when centre 3 is selected, 8 from its
  // answer, empty after the failure. The last load adds no entry of its own, since loading keeps
  // the list.
  expect(ids).toEqual(['', '6,7', '', '8', '']);
  expect(getVitrines.mock.calls).toEqual([
    [5, 2],
    [5, 3],
    [5, 3],
  ]);
});
