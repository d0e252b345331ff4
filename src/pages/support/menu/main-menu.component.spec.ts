/*
 * Renders the menu with given inputs and compares the text a customer would read: the age and
 * amount of the cashback balance, and the day a purchase is due.
 */
import { TestBed } from '@angular/core/testing';
import type { Compra } from '@core/records/compra';
import { MainMenuComponent } from './main-menu.component';
import { linhasDoMenu } from './linhas-do-menu';

// Stands still at 14:07 on 13 March 2024, as months count from 0. Only Date is faked; real timers
// keep running, so that whenStable can settle.
beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 13, 14, 7), toFake: ['Date'] }));

// A balance read the same day shows its time, an older one its date. A failed one shows dashes, so
// it can't be taken for R$ 0,00.
it.each([
  [
    { cashbackValue: 37.5, lastUpdate: new Date(2024, 2, 13, 9, 5) },
    'Atualizado às 09:05 R$ 37,50',
  ],
  [{ lastUpdate: new Date(2024, 1, 28, 22, 30) }, 'Atualizado em 28/02/2024 R$ 0,00'],
  [{ cashbackFalhou: true }, 'R$ --,--'],
])('tells of the balance: %j', async (inputs, expected) => {
  const cashback = linhasDoMenu([]).filter(({ key }) => key === 'cashback');
  expect(await textOf({ menuItens: cashback, logged: true, ...inputs })).toContain(
    `Cashback ${expected}`,
  );
});

// The second row is the telling one: 23:00 at -04:00 is already midnight of the 14th at -03:00,
// yet it must read 'Hoje' in MT.
it.each([
  ['2024-03-13T23:00-03:00', 'SP', 'Hoje, 13/03 às 23:00'],
  ['2024-03-13T23:00-04:00', 'MT', 'Hoje, 13/03 às 23:00'],
  ['2024-03-14T09:30-03:00', 'SP', 'Amanhã, 14/03 às 09:30'],
  ['2024-03-18T08:00-03:00', 'SP', 'Segunda-feira, 18/03 às 08:00'],
])('tells by its own clocks when a purchase comes: %s in %s', async (data, sigla, expected) => {
  const compra = {
    id: 452,
    status_cliente: 'Em separação',
    data_entrega: new Date(data),
    endereco: { sigla },
  } as Compra;
  expect(await textOf({ menuItens: [], logged: true, compras: [compra] })).toContain(
    `Compra n° 452 Em separação Entrega prevista: ${expected}`,
  );
});

/**
 * Joins the text nodes with blanks, so that words of neighbouring elements don't run together,
 * then shrinks all white space, non-breaking included, and removes the blank this leaves before
 * commas.
 */
async function textOf(inputs: object) {
  const fixture = TestBed.createComponent(MainMenuComponent);
  // The inputs are set before the first rendering, because menuItens is required and reading it
  // unset throws.
  Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  await fixture.whenStable();
  const texts: string[] = [];
  const walker = document.createTreeWalker(fixture.nativeElement, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) texts.push(walker.currentNode.textContent ?? '');
  return texts.join(' ').replace(/\s+/g, ' ').replace(/ ,/g, ',');
}
