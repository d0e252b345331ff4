/*
 * Checks that `navigateAfter` waits for a navigation under way, including one that is redirected,
 * before it starts its own.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { navigateAfter } from './navigation-settled';

@Component({ selector: 'orv-page', template: '' })
class PageComponent {}

it('a page opens on top of the one that is opening, not in its place', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'antiga', redirectTo: 'ofertas' },
        { path: '**', component: PageComponent },
      ]),
    ],
  });
  const router = TestBed.inject(Router);
  const first = router.navigateByUrl('/antiga');
  // Called while the first is still open; a direct `navigateByUrl` would supersede it, and `first`
  // would resolve to false.
  const second = navigateAfter(router, '/termos-uso');
  expect(await first).toBe(true);
  expect(router.url).toBe('/ofertas');
  expect(await second).toBe(true);
  expect(router.url).toBe('/termos-uso');
});
