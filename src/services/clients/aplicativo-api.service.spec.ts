/*
 * Checks how a theme that lacks some parts is filled up from DEFAULT_THEME. `completed` sends a
 * partial `tema` through the real client, with HttpClient alone replaced, and returns the theme a
 * caller would read.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '@core/settings/environment';
import { DEFAULT_THEME } from '@ui/theme/default-theme';
import { firstValueFrom, of } from 'rxjs';
import { AplicativoApiService } from './aplicativo-api.service';

async function completed(tema: object) {
  // The shape marks a branch's `id` as NEEDED, so the answer carries one branch and differs
  // between tests in its `tema` alone.
  const answer = { success: true, data: { aplicativo: { filiais: [{ id: 5 }], tema } } };
  TestBed.configureTestingModule({
    providers: [
      { provide: ENVIRONMENT, useValue: {} },
      { provide: HttpClient, useValue: { request: () => of(answer) } },
    ],
  });
  const { data } = await firstValueFrom(TestBed.inject(AplicativoApiService).getAplicativo(1));
  return data.aplicativo.tema;
}

it('a theme is completed without tabs and texts that would not go with it', async () => {
  const buttons = { home: true, search: true };
  const tema = await completed({
    color: { complementary: { main: '#111827' }, complementarySecond: { contrast: null } },
    component: { bottomNavigation: { buttons } },
  });
  expect(tema?.component.bottomNavigation).toEqual({ type: 'type_1', buttons });
  // '#111827' is not the built-in ground, so the built-in text colour is not put on it and
  // `contrast` ends as ''. The second colour names no `main`: it gets the built-in one, and the
  // null contrast becomes the built-in contrast with it.
  expect(tema?.color.complementary).toEqual({ main: '#111827', darken: '', contrast: '' });
  expect(tema?.color.complementarySecond).toEqual(DEFAULT_THEME.color.complementarySecond);
});

it('a theme without tabs of its own has the built-in ones', async () => {
  expect(await completed({})).toEqual(DEFAULT_THEME);
});
