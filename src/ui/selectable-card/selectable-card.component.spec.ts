/*
 * Presses a card twice under different inputs and compares the emitted values and the final ticked
 * state.
 */
import { TestBed } from '@angular/core/testing';
import { SelectableCardComponent } from './selectable-card.component';

describe('SelectableCardComponent', () => {
  // With `disableAutoToggle` the state stays false, so both presses emit false. A card with an
  // error or a disabled one emits nothing and keeps its tick.
  it.each([
    [{}, [true, false], false],
    [{ disableAutoToggle: true }, [false, false], false],
    [{ error: true }, [], false],
    [{ disabled: true, checked: true }, [], true],
  ])('with %j, two presses tell %j', async (inputs, expected, checked) => {
    const fixture = TestBed.createComponent(SelectableCardComponent);
    const told: boolean[] = [];
    fixture.componentInstance.changed.subscribe((value) => told.push(value));
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    const card = fixture.nativeElement.querySelector('.card');
    card.click();
    card.click();
    expect(told).toEqual(expected);
    expect(fixture.componentInstance.checked()).toBe(checked);
  });
});
