/*
 * Drives the guard through a real router with both error streams quiet and no branch, so that only
 * the navigation's info can keep the maintenance screen open.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { of } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { AplicativoFacade } from './aplicativo.facade';
import { ManutencaoGuard, START_FAILED } from './manutencao.guard';

@Component({ selector: 'orv-page', template: '' })
class PageComponent {}

// Both rows send the same state. A guard that judged by it could not tell a fresh failure from a
// reload.
it.each([
  ['a start that has just failed', START_FAILED, '/manutencao'],
  ['a reload after such a start', undefined, '/'],
])('the maintenance screen: %s', async (_, info, expected) => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'manutencao', component: PageComponent, canActivate: [ManutencaoGuard] },
        { path: '', component: PageComponent },
      ]),
      { provide: AplicativoFacade, useValue: { hasError$: of(false) } },
      { provide: FilialFacade, useValue: { hasError$: of(false), filial: null } },
    ],
  });
  // Injecting the router starts no navigation, so the one below is the first.
  const router = TestBed.inject(Router);
  // The browser gives the state back with the address.
  await router.navigateByUrl('/manutencao', { info, state: { rota: 'filial', error: 500 } });
  expect(router.url).toBe(expected);
});
