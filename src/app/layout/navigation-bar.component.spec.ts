/*
 * Drives the tab bar through a real router with stub pages and checks which tab is marked and
 * where a click leads. Leaving the page is mocked, so the tests read the calls to navigateRoot,
 * back and logout instead of a new address.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { MENU_ITENS } from '@core/navigation/menu-itens';
import { StepBackService } from '@core/navigation/step-back.service';
import { NavController } from '@ionic/angular/common';
import { AuthService } from '@state/context/cliente/auth.service';
import { NavigationBarComponent } from './navigation-bar.component';

@Component({ selector: 'orv-page', template: '' })
class PageComponent {}

const navigateRoot = vi.fn();
const logout = vi.fn();
const stepBack = { canGoBack: vi.fn(), back: vi.fn() };

async function openAt(address: string) {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'pagamento', component: PageComponent, canActivate: [() => false] },
        { path: '**', component: PageComponent },
      ]),
      { provide: NavController, useValue: { navigateRoot } },
      { provide: AuthService, useValue: { logout } },
      { provide: StepBackService, useValue: stepBack },
    ],
  });
  // The address is reached before the bar exists, so its first tab comes from ngOnInit reading the
  // router's url and not from a navigation event.
  await TestBed.inject(Router).navigateByUrl(address);
  const fixture = TestBed.createComponent(NavigationBarComponent);
  const tabs = ['home', 'loja', 'carrinho', 'favoritos', 'menu', 'logout'];
  fixture.componentRef.setInput(
    'tabItens',
    MENU_ITENS.filter(({ value }) => tabs.includes(value)),
  );
  await fixture.whenStable();
  return fixture;
}

const activeTab = (bar: HTMLElement) =>
  bar.querySelector('[aria-current]')?.getAttribute('data-cy');

// The mocks are shared by all tests here, so calls counted in one would otherwise show up in the
// next.
beforeEach(() => vi.clearAllMocks());

it.each([
  ['the page before it', true],
  ['the menu, when there is none', false],
])('the button in the middle leads from the cart to %s', async (_, hasPageBefore) => {
  stepBack.canGoBack.mockReturnValue(hasPageBefore);
  const { nativeElement } = await openAt('/carrinho');
  nativeElement.querySelector('button.center').click();
  expect(stepBack.back).toHaveBeenCalledTimes(hasPageBefore ? 1 : 0);
  // The bar began on the cart and knows no earlier tab, so its target is 'menu'. It navigates
  // there only when there is no page to step back to.
  expect(navigateRoot.mock.calls.map(([address]) => address)).toEqual(
    hasPageBefore ? [] : ['/menu'],
  );
});

// The guard's false cancels the navigation to '/pagamento' while the router's url stays '/loja',
// so following that url gives the shop tab again.
it('a refused page leaves the tab of the one on screen', async () => {
  const fixture = await openAt('/home');
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/loja');
  await router.navigateByUrl('/pagamento');
  await fixture.whenStable();
  expect(activeTab(fixture.nativeElement)).toBe('tab-shop');
});

// The query is cut off first, then the segment after 'minha-conta' is tried as a tab: 'favoritos'
// has one, 'perfil' has none and falls back to the menu.
it('the frame of the account leaves its pages their tabs', async () => {
  const { nativeElement } = await openAt('/minha-conta/favoritos?origem=email');
  expect(activeTab(nativeElement)).toBe('tab-favorites');
  await TestBed.inject(Router).navigateByUrl('/minha-conta/perfil');
  TestBed.tick();
  expect(activeTab(nativeElement)).toBe('tab-menu');
});

// An item with an action of its own returns before any tab is activated, so the mark stays on
// home.
it('a tab can leave the account, and the page stays', async () => {
  const { nativeElement } = await openAt('/home');
  nativeElement.querySelector('[data-cy=tab-logout]').click();
  expect(logout).toHaveBeenCalledOnce();
  expect(navigateRoot).not.toHaveBeenCalled();
  expect(activeTab(nativeElement)).toBe('tab-home');
});
