/*
 * Checks the phone listing at its two edges: which controls remain when there are no products, and
 * when scrolling may ask for more. Each test renders the component with its inputs already set and
 * only the cart replaced.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { FilterType } from '@core/enums';
import type { Filtro } from '@core/records/produto';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { of } from 'rxjs';
import { GridCardComponent } from '../carousel/grid-card.component';
import { ListaProdutosComponent } from './lista-produtos.component';

function open(inputs: Record<string, unknown>) {
  TestBed.configureTestingModule({
    providers: [{ provide: CarrinhoItensFacade, useValue: { produtosNoCarrinho$: of({}) } }],
  });
  const fixture = TestBed.createComponent(ListaProdutosComponent);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();
  return fixture;
}

// Option 0 stands for all departments, so it leaves nothing to take back and the filters go.
// Option 7 narrows the list and keeps them in view.
it.each([
  ['0', false],
  ['7', true],
])('without products and with option %s chosen, shows the filters: %s', (value, isShown) => {
  const options = [{ label: 'Bebidas', value, checked: true }];
  const filtro: Filtro = {
    label: '',
    name: 'departamento',
    type: FilterType.EXTERNAL,
    multiple: false,
    options,
  };
  const host: HTMLElement = open({ loaded: true, filters: [filtro] }).nativeElement;
  expect(host.textContent).toContain('Nenhum produto encontrado');
  expect(!!host.querySelector('orv-header-filter')).toBe(isShown);
});

it.each([true, false])('asks for more only once it has loaded: %s', (loaded) => {
  const { componentInstance, debugElement } = open({ loaded });
  const asked = vi.fn();
  componentInstance.loadMore.subscribe(asked);
  // The grid's own event is fired directly, as nothing can be scrolled here.
  debugElement.query(By.directive(GridCardComponent)).componentInstance.loadMore.emit();
  // As a number, true expects one call and false none.
  expect(asked).toHaveBeenCalledTimes(Number(loaded));
});
