/*
 * Tests the switch with three options, the last one disabled, by pressing its buttons and reading
 * their classes. Each check waits for the component to settle first, as a press shows in the
 * classes only after the next drawing.
 */
import { TestBed } from '@angular/core/testing';
import { SwitchComponent, SwitchOption } from './switch.component';

describe('SwitchComponent', () => {
  const entrega = { label: 'Entrega', icon: 'icon-local_shipping' };
  const retirada = { label: 'Retirada', icon: 'icon-house' };
  const fechada = { label: 'Autônoma', icon: 'icon-house', disabled: true };

  it('fills the option that is pressed and tells of it each time, not of a disabled one', async () => {
    const fixture = TestBed.createComponent(SwitchComponent<SwitchOption>);
    const told: SwitchOption[] = [];
    fixture.componentInstance.changedItemActive.subscribe((option) => told.push(option));
    fixture.componentRef.setInput('firstOption', entrega);
    fixture.componentRef.setInput('secondOption', retirada);
    fixture.componentRef.setInput('thirdOption', fechada);
    // A copy equals `retirada` in content but is another object. The switch compares by identity,
    // so no option starts filled.
    fixture.componentRef.setInput('optionChecked', { ...retirada });
    const segments = async (): Promise<HTMLButtonElement[]> => {
      await fixture.whenStable();
      return [...fixture.nativeElement.querySelectorAll('button')];
    };
    // The word boundary matters: "inactive" contains "active" too, but not at the start of a word.
    const filled = async () =>
      (await segments()).map(({ className }) => /\bactive/.test(className));

    expect(await filled()).toEqual([false, false, false]);
    // Pressing the first option twice must tell of it twice; the third button is disabled, so its
    // click does nothing.
    for (const i of [0, 0, 2]) (await segments())[i].click();
    expect(told).toEqual([entrega, entrega]);
    expect(await filled()).toEqual([true, false, false]);
  });
});
