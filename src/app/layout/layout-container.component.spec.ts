/*
 * Checks that the page container turns `inert` while loading or a lost connection covers it, and
 * is free again after loading. Loading is switched through a subject in a fake facade, the network
 * through the browser's own property and event.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { provideStore } from '@ngrx/store';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { BehaviorSubject, of } from 'rxjs';
import { LayoutContainerComponent } from './layout-container.component';

it('a covered page is out of the reach of the keyboard', async () => {
  const isLoading$ = new BehaviorSubject(false);
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      provideStore(),
      { provide: IsApp, useValue: true },
      { provide: CarrinhoFacade, useValue: { qtdItensCarrinho$: of(0) } },
      { provide: LoadingFacade, useValue: { isLoading$, textLoading$: of('') } },
    ],
  });
  const fixture = TestBed.createComponent(LayoutContainerComponent);
  await fixture.whenStable();
  const page = fixture.nativeElement.querySelector('.orv-container');
  // A changed signal reaches the page only when it is rendered again, so each reading waits for
  // that first.
  const covered = async () => {
    await fixture.whenStable();
    return page.inert;
  };

  expect(await covered()).toBe(false);
  isLoading$.next(true);
  expect(await covered()).toBe(true);
  isLoading$.next(false);
  expect(await covered()).toBe(false);
  // The event carries no status, so `onLine` is made false before it is sent. Loading is already
  // off, which leaves the connection as the only cover.
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  window.dispatchEvent(new Event('offline'));
  expect(await covered()).toBe(true);
});
