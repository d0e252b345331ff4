/*
 * Runs the desktop listing with its real child components and checks what a customer would see:
 * chips, texts and the choices that are emitted. The router, the cart and a few settings are stood
 * in for. The helper that opens the list subscribes to two outputs before the first render and
 * returns functions that read the page anew at each call. Time stands still until a test moves it,
 * since ticks in the side panel are told with a delay.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { FilterType } from '@core/enums';
import type { Filtro, OpcaoFiltro, Produto } from '@core/records/produto';
import { IsApp } from '@core/settings/tokens';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { of } from 'rxjs';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import { ListaProdutosDesktopComponent } from './lista-produtos-desktop.component';

const option = (label: string, checked = false): OpcaoFiltro => ({ label, value: label, checked });
/**
 * Three options are checked at the start, but the order gets no chip: the tests see two chips and
 * the one that clears.
 */
const FILTROS: Filtro[] = [
  {
    label: 'Marcas',
    name: 'marca',
    type: FilterType.INTERNAL,
    multiple: true,
    options: [option('Aveiral', true), option('Brotalma', true), option('Cacaulim')],
  },
  {
    label: 'Ordenar por:',
    name: 'orderby',
    type: FilterType.INTERNAL,
    multiple: false,
    options: [option('Maior Preço', true), option('Menor Preço')],
  },
];
const escolhidas = (filtros: readonly Filtro[]) =>
  filtros.flatMap(({ options }) => options.filter((o) => o.checked).map((o) => o.label));

/** Nothing has a size here. */
class NoObserver {
  observe = vi.fn();
  disconnect = vi.fn();
}

function open(inputs: Record<string, unknown> = {}) {
  // Timers and globals are replaced before the component is created, so that it never starts with
  // the real ones.
  vi.useFakeTimers();
  vi.stubGlobal('innerWidth', 1280);
  vi.stubGlobal('IntersectionObserver', NoObserver);
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: IsApp, useValue: false },
      { provide: CarrinhoItensFacade, useValue: { produtosNoCarrinho$: of({}) } },
      { provide: DestinoDasQuantidades, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(ListaProdutosDesktopComponent);
  const set = (values: Record<string, unknown>) => {
    // All values are set before one change detection, so that inputs given together also take
    // effect together.
    for (const [name, value] of Object.entries(values)) fixture.componentRef.setInput(name, value);
    fixture.detectChanges();
  };
  const sent: string[][] = [];
  const ordered: OpcaoFiltro[] = [];
  fixture.componentInstance.filtersChange.subscribe((filtros) => sent.push(escolhidas(filtros)));
  fixture.componentInstance.externalFilterClick.subscribe((o) => ordered.push(o));
  // A test's own inputs come last and can replace the filters, as the empty list does in the last
  // test.
  set({ filters: FILTROS, ...inputs });

  const host: HTMLElement = fixture.nativeElement;
  // Takes the first match that contains the text. Its callers skip a missing one without an error,
  // so a test has to check the effect of its press.
  const find = (selector: string, text: string) =>
    [...host.querySelectorAll<HTMLElement>(selector)].find((e) => e.textContent.includes(text));
  return {
    sent,
    ordered,
    set,
    text: () => host.textContent,
    chips: () => [...host.querySelectorAll('orv-tab-item')].map((e) => e.textContent.trim()),
    press(selector: string, text: string) {
      find(selector, text)?.click();
      fixture.detectChanges();
    },
    tick(text: string) {
      find('orv-checkbox', text)?.querySelector('input')?.click();
      fixture.detectChanges();
    },
  };
}

it('takes back the choice of a chip, and with the last chip all of them', () => {
  const list = open();
  expect(list.chips()).toEqual(['Aveiral', 'Brotalma', 'Limpar Filtros']);
  list.press('orv-tab-item', 'Aveiral');
  // The order has no chip but is still emitted: taking back one choice leaves the other checked
  // options alone.
  expect(list.sent).toEqual([['Brotalma', 'Maior Preço']]);
  expect(list.chips()).toEqual(['Brotalma', 'Limpar Filtros']);
  list.press('orv-tab-item', 'Limpar');
  expect(list.sent[1]).toEqual([]);
  // The list works on copies, so the filters it was given keep their three checked options.
  expect(escolhidas(FILTROS)).toHaveLength(3);
});

it('tells quick ticks once, and keeps one made while an answer is on its way', () => {
  const list = open();
  list.tick('Cacaulim');
  vi.advanceTimersByTime(300);
  // A clone has a new identity, which makes the list drop its own state for that of the page.
  // Cacaulim is unchecked in it, yet the tick made 300 ms ago has to survive.
  list.set({ filters: structuredClone(FILTROS) });
  list.tick('Aveiral');
  // The wait starts again with the second tick: 499 ms after it nothing is out, at 500 ms both
  // ticks go together. The order is missing from them because the panel sends just its own
  // filters.
  vi.advanceTimersByTime(499);
  expect(list.sent).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(list.sent).toEqual([['Brotalma', 'Cacaulim']]);
});

it('clears a tick that the page has not heard of yet', () => {
  const list = open();
  list.tick('Cacaulim');
  list.press('orv-tab-item', 'Limpar');
  vi.advanceTimersByTime(1000);
  // Only the last message counts, as the waiting tick may be told before the clearing. A full
  // second later it must not have come back.
  expect(list.sent.at(-1)).toEqual([]);
  expect(list.chips()).toEqual([]);
});

it('names the chosen order at once', () => {
  const list = open({ orderingOptions: [option('A - Z')] });
  expect(list.text()).toContain('Ordenar por Maior Preço');
  list.press('orv-dropdown-item', 'Menor Preço');
  expect(list.ordered).toEqual([option('Menor Preço', true)]);
  // No new filters were set in between, so the name comes from the list's own state.
  expect(list.text()).toContain('Ordenar por Menor Preço');
});

it('leads on when nothing was found', () => {
  const produto = { id: 1, colecoes: [] as unknown } as Produto;
  const list = open({ filters: [], isLogged: true, breadcrumbs: [{ label: 'Ofertas', link: '' }] });
  expect(list.text()).toContain('Não conseguimos encontrar nenhum produto');
  expect(list.text()).toContain('Não encontrou o que procurava?');
  expect(list.text()).not.toContain('Ofertas');
  list.set({
    products: [produto],
    orderingOptions: [option('A - Z')],
    paginator: { page: 1, total_pages: 1, total_items: 1 },
  });
  expect(list.text()).toContain('1 Produto');
  expect(list.text()).not.toContain('Não conseguimos');
});
