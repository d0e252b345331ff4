/*
 * Renders the vertical stepper in a small host with two steps and follows it from no status at
 * all, through the second step and the end, back to the first. The statuses come from statusOf.
 * After each change it compares texts, buttons and check icons, and at the end it makes sure that
 * the first step's input is still the same element.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { statusOf } from '@ui/stepper/step-status';
import type { StepperStep } from '@ui/stepper/stepper-page.component';
import { StepComponent } from './step.component';
import { StepperVerticalComponent } from './stepper-vertical.component';

/**
 * No status is given here, so the first render tests the stepper's own choice of an active step.
 */
const STEPS = [
  { title: 'Um', subtitle: 'Faça um', msgCompleted: 'Um feito' },
  { title: 'Dois', subtitle: 'Faça dois', msgCompleted: 'Dois feito' },
];

@Component({
  imports: [StepComponent, StepperVerticalComponent],
  template: `
    <orv-stepper-vertical lastBtnLabel="Fim" [steps]="steps()" [disableBtnNext]="true">
      <orv-step><input /></orv-step>
      <orv-step>segundo</orv-step>
    </orv-stepper-vertical>
  `,
})
class HostComponent {
  readonly steps = signal<StepperStep[]>(STEPS);
}

it('shows the content and the buttons of the active step alone, and keeps what was typed', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([])] });
  const fixture = TestBed.createComponent(HostComponent);
  const host: HTMLElement = fixture.nativeElement;
  const texts = (selector: string) =>
    [...host.querySelectorAll(selector)].map((element) => element.textContent?.trim());
  // Steps count from 1: with 2 the entries are compared as 1 and 2 against 2, giving one completed
  // and one active. The wait lets the new statuses reach the DOM before it is read.
  const show = async (active: number) => {
    fixture.componentInstance.steps.set(
      STEPS.map((step, i) => ({ ...step, status: statusOf(i + 1, active) })),
    );
    await fixture.whenStable();
    return [texts('.text'), texts('orv-button'), host.querySelectorAll('.icon-check').length];
  };

  await fixture.whenStable();
  expect(texts('orv-button'), 'without statuses the first step is active').toEqual([
    'Cancelar',
    'Avançar',
  ]);
  // Taken while step 1 is shown, to be compared after the step has been away and back.
  const campo = host.querySelector('input');
  expect(await show(2)).toEqual([['Um feito', 'Faça dois'], ['Voltar', 'Avançar', 'Fim'], 1]);
  expect(host.querySelectorAll('button:disabled').length).toBe(2);
  // A number past the last step completes both, so no buttons are left.
  expect(await show(3)).toEqual([['Um feito', 'Dois feito'], [], 2]);
  expect(await show(1)).toEqual([['Faça um', 'Faça dois'], ['Cancelar', 'Avançar'], 0]);
  // Identity matters here: an equal but newly created input would have lost what was typed.
  expect(host.querySelector('input')).toBe(campo);
});
