/*
 * Checks the ways back through the history: the `goBack` link, the service behind it, and the
 * handlers that run when the customer returns to a path. Angular's `SpyLocation` stands in for the
 * real location, so that a test can watch `back` and simulate a return without leaving the page.
 */
import { Location } from '@angular/common';
import { SpyLocation } from '@angular/common/testing';
import { Component, output } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { GoBackDirective } from './go-back.directive';
import { LocationChangeService } from './location-change.service';
import { StepBackService } from './step-back.service';

/**
 * Its output shares the name of the directive's selector, so the directive is placed on this
 * element too and has to stay idle there.
 */
@Component({ selector: 'orv-wizard', template: '' })
class WizardComponent {
  readonly goBack = output();
}

@Component({
  imports: [GoBackDirective, WizardComponent],
  template: `<a goBack href="#">Voltar</a><orv-wizard (goBack)="(0)" />`,
})
class HostComponent {}

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [{ provide: Location, useClass: SpyLocation }] });
});

it('a back link goes back; a component that only has an output of that name does not', () => {
  // Adds an entry to the history, so that there is a page to go back to.
  history.pushState(null, '');
  const back = vi.spyOn(TestBed.inject(Location), 'back');
  const host: HTMLElement = TestBed.createComponent(HostComponent).nativeElement;
  host.querySelector<HTMLElement>('orv-wizard')?.click();
  expect(back).not.toHaveBeenCalled();

  // Must be cancelable, since `preventDefault` has no effect on other events and
  // `defaultPrevented` would stay false. The test keeps the event to ask it afterwards.
  const click = new MouseEvent('click', { cancelable: true });
  host.querySelector('a')?.dispatchEvent(click);
  expect(back).toHaveBeenCalledOnce();
  expect(click.defaultPrevented).toBe(true);
});

it('a press again before the page has come is the same press', async () => {
  // Three calls at the same moment count as one; after 1000 ms of simulated time the next call
  // goes back again.
  vi.useFakeTimers();
  history.pushState(null, '');
  const back = vi.spyOn(TestBed.inject(Location), 'back');
  const service = TestBed.inject(StepBackService);
  for (let i = 0; i < 3; i++) service.back();
  expect(back).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(1000);
  service.back();
  expect(back).toHaveBeenCalledTimes(2);
});

it('whoever came by a link steps back to the start of the shop', () => {
  vi.stubGlobal('navigation', { canGoBack: false });
  const back = vi.spyOn(TestBed.inject(Location), 'back');
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl');
  TestBed.inject(StepBackService).back();
  expect(back).not.toHaveBeenCalled();
  expect(navigate).toHaveBeenCalledWith('/', { replaceUrl: true });
});

// The service listens from its construction, so it is injected before the first simulated return.
// Of three returns only the first runs a handler: "/carrinho" has none, and the last comes after
// the removal.
it('a return through the history runs the latest handler of the path, whatever its query', () => {
  const location = TestBed.inject(Location) as SpyLocation;
  const service = TestBed.inject(LocationChangeService);
  const [first, second] = [vi.fn(), vi.fn()];
  service.addRouteHandler('/entrega-retirada', first);
  service.addRouteHandler('/entrega-retirada', second);
  location.simulateUrlPop('/entrega-retirada?cd=3');
  location.simulateUrlPop('/carrinho');
  service.removeRouteHandler('/entrega-retirada');
  location.simulateUrlPop('/entrega-retirada');
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledOnce();
});
