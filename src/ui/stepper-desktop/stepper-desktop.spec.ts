/*
 * Shows the bar without its header and checks the class of each step, along with the header state
 * that is switched on at creation and off at destruction.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { HeaderScrollState } from '@core/layout/header-scroll-state';
import { StepperDesktopComponent } from './stepper-desktop.component';

it('marks the steps around the active one, and tells while it is shown', () => {
  // Collects false on subscribing, true from the constructor and false again after `destroy`.
  const smallest: boolean[] = [];
  const listening = HeaderScrollState.isSmallestHeader$.subscribe((is) => smallest.push(is));
  TestBed.configureTestingModule({ providers: [provideRouter([])] });
  const fixture = TestBed.createComponent(StepperDesktopComponent);
  const titles = ['Produtos', 'Motivo', 'Retirada', 'Resumo'];
  fixture.componentRef.setInput('mostrarHeader', false);
  fixture.componentRef.setInput(
    'stepsWithoutLink',
    titles.map((title) => ({ title })),
  );
  const steps = () => {
    fixture.detectChanges();
    return [...fixture.nativeElement.querySelectorAll('li')].map((step) => step.className);
  };
  // Without an active step no steps are shown, although their titles are set.
  expect(steps()).toEqual([]);
  fixture.componentRef.setInput('stepActive', 3);
  // With 3 active, steps 1 and 2 lie before it and step 4 after it.
  expect(steps()).toEqual(['completed', 'completed', 'active', 'pending']);

  fixture.destroy();
  expect(smallest).toEqual([false, true, false]);
  listening.unsubscribe();
});
