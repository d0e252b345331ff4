/*
 * Checks that a checked value set from outside emits nothing, while a click emits the new state.
 * From true, two clicks give false and then true, and a third on the disabled input adds nothing.
 */
import { TestBed } from '@angular/core/testing';
import { ToggleComponent } from './toggle.component';

it('orv-toggle tells of the changes of its user only', async () => {
  const fixture = TestBed.createComponent(ToggleComponent);
  const told: boolean[] = [];
  fixture.componentInstance.toggle.subscribe((value) => told.push(value));
  const input: HTMLInputElement = fixture.nativeElement.querySelector('input');
  const set = async (name: string, value: boolean) => {
    fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
  };

  await set('checked', true);
  expect(input.checked).toBe(true);
  input.click();
  input.click();
  await set('disabled', true);
  input.click();
  expect(told).toEqual([false, true]);
  expect(input.checked).toBe(true);
});
