/*
 * Checks that a header takes its look from its own theme before the branch's, and that a press on
 * its search is told once. The second half opens the filter bar with made-up filters and reads the
 * texts of its pills. Both parts render real components through TestBed and look at the resulting
 * elements.
 */
import { TestBed } from '@angular/core/testing';
import { FilterType } from '@core/enums';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { SearchEvent } from '../search/search-event';
import { DEFAULT_THEME } from '../theme/default-theme';
import { ThemeService } from '../theme/theme.service';
import { HeaderFilterComponent } from './header-filter.component';
import { HeaderComponent } from './header.component';

it.each([
  ['type_1', undefined, 'type_1'],
  ['type_1', 'type_2', 'type_2'],
  ['', undefined, 'type_1'],
])('theme "%s" and own type %s give %s', async (ofStore, own, expected) => {
  const { color, component } = DEFAULT_THEME;
  // An empty type in the branch's theme counts as none, so the third row falls through to
  // "type_1".
  const header = { ...component.header, type: ofStore };
  TestBed.inject(ThemeService).setupTheme({ color, component: { ...component, header } });
  const fixture = TestBed.createComponent(HeaderComponent);
  // Without a type of its own the input stays undefined, and the branch's theme decides.
  fixture.componentRef.setInput('headerTheme', own && { type: own });
  const searches: SearchEvent[] = [];
  fixture.componentInstance.searchClick.subscribe((event) => searches.push(event));
  await fixture.whenStable();
  const bar: HTMLElement = fixture.nativeElement.querySelector('.orv-header');
  expect(bar.classList).toContain(expected);

  const outside = vi.fn();
  fixture.nativeElement.addEventListener('click', outside);
  bar.querySelector<HTMLElement>('button, orv-search')?.click();
  expect(searches.map(({ type, value }) => [type, value])).toEqual([['SearchEvent.click', '']]);
  // The header stops the click on its way up, so a listener on the host hears nothing and the
  // search is told through the output alone.
  expect(outside).not.toHaveBeenCalled();
});

describe('HeaderFilterComponent', () => {
  const option = (label: string, checked = false) => ({ label, value: label, checked });
  const filter = (type: FilterType, ...options: OpcaoFiltro[]): Filtro => ({
    label: '',
    name: '',
    type,
    multiple: true,
    options,
  });

  function open(...filters: Filtro[]) {
    const fixture = TestBed.createComponent(HeaderFilterComponent);
    fixture.componentRef.setInput('filters', filters);
    fixture.detectChanges();
    const pills = [...fixture.nativeElement.querySelectorAll('orv-tab-item')] as HTMLElement[];
    const texts = pills.map((pill) => pill.textContent.replace(/\s+/g, ' ').trim());
    return { component: fixture.componentInstance, pills, texts };
  }

  it('counts what is checked behind its first pill and offers the first outside filter', () => {
    const { INTERNAL, EXTERNAL } = FilterType;
    const inside = [
      filter(INTERNAL, option('a', true), option('b')),
      filter(INTERNAL, option('c', true), option('d', true)),
    ];
    const sections = filter(EXTERNAL, { ...option('Sucos', true), count: 0 } as OpcaoFiltro);
    const { component, pills, texts } = open(...inside, sections, filter(EXTERNAL, option('x')));
    // One checked option in the first filter and two in the second make 3. The second outside
    // filter, "x", gets no pill.
    expect(texts).toEqual(['Filtros 3', 'Sucos']);
    // Without inside filters there is no counting pill, so the outside one comes first.
    expect(open(sections).texts).toEqual(['Sucos']);

    const chosen: OpcaoFiltro[] = [];
    component.externalFilterClick.subscribe((option) => chosen.push(option));
    pills[1].click();
    // The option that is handed out is a changed copy: it arrives unchecked, while the filter's
    // own option stays checked.
    expect(chosen[0].checked).toBe(false);
    expect(sections.options[0].checked).toBe(true);
  });
});
