/*
 * Drives a dropdown through a host component with a trigger, a panel holding one entry, and a
 * paragraph outside. Each press waits for the fixture to settle, since the ARIA state is written
 * after rendering. The host collects the `openChange` values in order, so a missing or doubled
 * announcement fails the comparison.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DropdownButtonDirective } from './dropdown-button.directive';
import { DropdownContentDirective } from './dropdown-content.directive';
import { DropdownDirective } from './dropdown.directive';

@Component({
  imports: [DropdownButtonDirective, DropdownContentDirective, DropdownDirective],
  template: `
    <div
      orvDropdown
      [disableDropdown]="isDisabled()"
      (openChange)="changes.push($event)"
      #menu="orvDropdown"
    >
      <span orvDropdownButton><button>Opções</button></span>
      <div orvDropdownContent><button (click)="menu.close()">Sair</button></div>
    </div>
    <p>Fora</p>
  `,
})
class HostComponent {
  readonly isDisabled = signal(false);
  readonly changes: boolean[] = [];
}

describe('DropdownDirective', () => {
  async function create() {
    const fixture = TestBed.createComponent(HostComponent);
    await fixture.whenStable();
    const [trigger, entry]: HTMLElement[] = fixture.nativeElement.querySelectorAll('button');
    // Sends `pointerdown` before `click`, as a real press would. Both bubble, so listeners on
    // ancestors get them too.
    const press = async (element: Element | null) => {
      element?.dispatchEvent(new Event('pointerdown', { bubbles: true }));
      element?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
      await fixture.whenStable();
    };
    return { fixture, trigger, entry, press, host: fixture.componentInstance };
  }

  it('opens by its button and closes by it, by the page and by a press outside', async () => {
    const { fixture, trigger, entry, press, host } = await create();
    const outside = fixture.nativeElement.querySelector('p');
    await press(outside);
    expect(trigger.getAttribute('aria-expanded')).toBe('false');
    // The trigger opens, closes and opens again; the entry closes through `menu.close()`; the
    // trigger opens once more. The last press lands on the panel itself and changes nothing, hence
    // the expanded state below.
    for (const element of [trigger, trigger, trigger, entry, trigger, entry.parentElement])
      await press(element);
    expect(trigger.getAttribute('aria-expanded')).toBe('true');
    await press(outside);
    // The second press outside finds the menu closed. `setOpen` returns early when the state is
    // unchanged, so only one final `false` is recorded.
    await press(outside);
    expect(host.changes).toEqual([true, false, true, false, true, false]);
  });

  it('stays closed while it is disabled', async () => {
    const { fixture, trigger, press, host } = await create();
    host.isDisabled.set(true);
    await fixture.whenStable();
    await press(trigger);
    expect(host.changes).toEqual([]);
  });
});
