/*
 * Tests both tab groups from small host pages that log outputs as words in `events`. `open`
 * creates a page, lets the test set its signals before the first drawing and returns functions
 * that read the entries and panels afresh. The tests cover the start, the moves by click and key,
 * and the second start of the side menu after loading. The order of the log matters as much as its
 * content.
 */
import { Component, signal, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TabGroupDesktopComponent } from './tab-group-desktop.component';
import { TabGroupComponent } from './tab-group.component';
import { TabComponent } from './tab.component';

/**
 * State for both host pages. `disabled` is matched to `names` by index, so the two lists have the
 * same length.
 */
class Page {
  readonly names = ['A', 'B', 'C'];
  readonly initialIndex = signal<number | undefined>(undefined);
  readonly isLoading = signal(true);
  readonly disabled = signal([false, false, false]);
  readonly events: string[] = [];
  note = (event: string) => this.events.push(event);
}

@Component({
  imports: [TabComponent, TabGroupComponent],
  template: `<orv-tab-group
    [initialIndex]="initialIndex()"
    (tabChange)="note('change ' + $event)"
    (selectedTabEmitter)="note('start ' + $event.label())"
  >
    @for (name of names; track name) {
      <orv-tab [label]="name" [disabled]="disabled()[$index]">{{ name }}</orv-tab>
    }
  </orv-tab-group>`,
})
class TabsPage extends Page {}

@Component({
  imports: [TabComponent, TabGroupDesktopComponent],
  template: `<orv-tab-group-desktop
    [initialIndex]="initialIndex()"
    [isLoading]="isLoading()"
    [preventEmitTabChangeOnInit]="true"
    (tabChange)="note('change ' + $event)"
  >
    @for (name of names; track name) {
      <orv-tab [label]="name">{{ name }}</orv-tab>
    }
  </orv-tab-group-desktop>`,
})
class MenuPage extends Page {}

async function open<P extends Page>(page: Type<P>, prepare?: (page: P) => void) {
  const fixture = TestBed.createComponent(page);
  // Has to come before `whenStable`, as the group makes its first start during the first drawing.
  prepare?.(fixture.componentInstance);
  await fixture.whenStable();
  const host: HTMLElement = fixture.nativeElement;
  const entries = () => [...host.querySelectorAll<HTMLElement>('[role=tab]')];
  return {
    page: fixture.componentInstance,
    stable: () => fixture.whenStable(),
    entries,
    // Gives -1 when no entry is selected.
    selected: () => entries().findIndex((entry) => entry.ariaSelected === 'true'),
    // Panels that are not shown are inert, so this finds the only one left, or undefined if all
    // are.
    shown: () => host.querySelector('orv-tab:not([inert])')?.textContent,
  };
}

// The third row shows the two steps of a start: the group first takes tab A and tells of it, then
// moves to index 2 and tells of the change.
it.each([
  ['on the first tab', [false, false, false], undefined, 'A', ['start A']],
  ['on the first that can be chosen', [true, false, false], undefined, 'B', ['start B']],
  ['on the one asked for', [false, false, false], 2, 'C', ['start A', 'change 2']],
  ['on none when all are disabled', [true, true, true], undefined, undefined, []],
])('starts %s', async (_, disabled, initialIndex, panel, events) => {
  const { page, shown } = await open(TabsPage, (page) => {
    page.disabled.set(disabled);
    page.initialIndex.set(initialIndex);
  });
  expect(shown()).toBe(panel);
  expect(page.events).toEqual(events);
});

it('follows clicks, keys and a later wish of the page, past disabled tabs', async () => {
  const { page, stable, entries, selected, shown } = await open(TabsPage, (page) =>
    page.disabled.set([false, true, false]),
  );
  const press = async (key: string) => {
    // Sent from the selected entry, where the focus would be, since the group handles keys on the
    // entries themselves.
    entries()[selected()].dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    await stable();
  };
  entries()[0].click();
  // Neither click is logged: tab 0 is already selected and tab 1 is disabled.
  entries()[1].click();
  await press('ArrowRight');
  // The arrow went from 0 to 2 past the disabled tab. Only the selected entry can be reached with
  // Tab, hence the `tabIndex` of 0.
  expect([selected(), shown(), entries()[2].tabIndex]).toEqual([2, 'C', 0]);
  // Wraps from the last tab to the first, which gives 'change 0'; End then leads back to 2.
  await press('ArrowRight');
  await press('End');
  // Restarts the group. The start itself already lands on tab 0, so 'start A' is logged without a
  // 'change 0'.
  page.initialIndex.set(0);
  await stable();
  expect(page.events).toEqual(['start A', 'change 2', 'change 0', 'change 2', 'start A']);
});

it('the side menu starts silently and again, aloud, when its tabs have loaded', async () => {
  const { page, stable, selected } = await open(MenuPage, (page) => page.initialIndex.set(2));
  // The group is on index 2 by now, but `preventEmitTabChangeOnInit` has kept the move quiet.
  expect(page.events).toEqual([]);
  page.isLoading.set(false);
  await stable();
  expect(selected()).toBe(2);
  // The index was 2 before as well; the change is told because the second start goes back to tab 0
  // first.
  expect(page.events).toEqual(['change 2']);
});
