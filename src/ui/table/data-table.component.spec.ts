/*
 * Tests the table from a host page with two fruits, two text columns, a link column and two
 * possible actions. Row clicks and menu actions both write to `events` of the host, so one list
 * shows what a click caused and what it did not. The cells are reached by their place in the row:
 * name, price, link, menu.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Column, RowAction } from './data-table';
import { DataTableComponent } from './data-table.component';

interface Fruit {
  name: string;
  price: number;
  page?: string;
}

@Component({
  imports: [DataTableComponent],
  template: `
    <orv-data-table
      [rows]="rows()"
      [trackBy]="byName"
      [columns]="columns"
      [actions]="actions"
      (rowClick)="events.push('open ' + $event.name)"
    />
  `,
})
class Host {
  /**
   * The two rows are opposites: Uva has a price and a page, Kiwi has neither, so it shows the
   * dimmed link and the menu with nothing in it.
   */
  readonly rows = signal<Fruit[]>([
    { name: 'Uva', price: 9, page: 'https://uva.example/' },
    { name: 'Kiwi', price: 0 },
  ]);
  readonly byName = ({ name }: Fruit) => name;
  readonly events: string[] = [];
  readonly columns: Column<Fruit>[] = [
    { title: 'Fruta', text: ({ name }) => name },
    { title: 'Preço', text: ({ price }) => price, tone: ({ price }) => (price ? 'info' : 'error') },
    { title: 'Site', icon: 'icon-location_on', link: ({ page }) => page ?? null },
  ];
  readonly actions: RowAction<Fruit>[] = ['Comprar', 'Vender'].map((label) => ({
    label,
    icon: 'icon-check',
    // "Vender" is offered on no row, and "Comprar" only above a price of 0. Uva therefore gets one
    // entry and Kiwi none.
    isOffered: ({ price }) => label === 'Comprar' && price > 0,
    run: ({ name }) => this.events.push(`${label} ${name}`),
  }));
}

async function open() {
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  const table: HTMLElement = fixture.nativeElement;
  // Reads the table anew at each call. The header row has `th` cells only and sits outside
  // `tbody`, so index 0 is the first fruit.
  const cells = () =>
    [...table.querySelectorAll('tbody tr, tr:has(td)')].map((row) => [
      ...row.querySelectorAll<HTMLElement>('td'),
    ]);
  return { fixture, table, cells, host: fixture.componentInstance };
}

describe('DataTableComponent', () => {
  it('opens a row by its texts, not by its links and menus', async () => {
    const { cells, host } = await open();
    const [[name, price, site, menu]] = cells();
    name.querySelector('button')?.click();
    price.click();
    // Keeps the test from following the link; the click still bubbles up to the row, which has to
    // ignore it.
    site.querySelector('a')?.addEventListener('click', (event) => event.preventDefault());
    site.querySelector('a')?.click();
    menu.querySelector('button')?.click();
    // Four clicks, two events: those on the name and the price.
    expect(host.events).toEqual(['open Uva', 'open Uva']);
    expect(price.className).toContain('text-info');
    expect(cells()[1][2].querySelector('a')).toBeNull();
  });

  it('builds a menu when it opens, of what the row offers', async () => {
    const { fixture, table, cells, host } = await open();
    const [uva, kiwi] = cells().map((row) => row[3].querySelector('button'));
    // A row that offers nothing keeps its menu button, but disabled.
    expect([uva?.disabled, kiwi?.disabled]).toEqual([false, true]);
    // Entries exist only while a menu is open, which spares a long table from building them for
    // every row.
    expect(table.querySelector('orv-dropdown-item')).toBeNull();
    uva?.click();
    await fixture.whenStable();
    const entries = table.querySelectorAll<HTMLElement>('orv-dropdown-item');
    expect([...entries].map((entry) => entry.textContent.trim())).toEqual(['Comprar']);
    entries[0].click();
    await fixture.whenStable();
    expect(host.events).toEqual(['Comprar Uva']);
    // Choosing an entry closes the menu and takes its entries away again.
    expect(table.querySelector('orv-dropdown-item')).toBeNull();
  });
});
