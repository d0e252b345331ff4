/*
 * Runs the retry button against a fake shop opener and sets off each occasion for a new attempt.
 * It counts attempts while the component lives, checks that an opened shop resumes navigation, and
 * counts again after the component is destroyed.
 */
import { TestBed } from '@angular/core/testing';
import { AbrirLoja, ParadaService } from '@core/navigation/parada.service';
import { browserPlugins } from '@services/phone/browser-plugins';
import { PhonePlugins } from '@services/phone/phone-plugins';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { BehaviorSubject } from 'rxjs';
import { pluginEvents } from '../../testing/plugin-events';
import { TentarNovamenteComponent } from './tentar-novamente.component';

it('a shop that stands still tries again on every occasion, as long as that is shown', async () => {
  // setTimeout stays real, since the minimum duration of a press relies on it.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const app = pluginEvents();
  const aberta$ = new BehaviorSubject(false);
  const abrirLoja = vi.fn().mockResolvedValue(undefined);
  const retomar = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: PhonePlugins, useValue: { ...browserPlugins(), app } },
      { provide: FilialFacade, useValue: { aberta$ } },
      { provide: AbrirLoja, useValue: abrirLoja },
      { provide: ParadaService, useValue: { retomar } },
    ],
  });
  const fixture = TestBed.createComponent(TentarNovamenteComponent);
  await fixture.whenStable();
  // The click stands last because it is popped off the list further down.
  const occasions = [
    () => window.dispatchEvent(new Event('online')),
    () => app.send('resume'),
    () => document.dispatchEvent(new Event('visibilitychange')),
    () => vi.advanceTimersByTime(30_000),
    () => fixture.nativeElement.querySelector('button').click(),
  ];
  const attempts = async () => {
    // Drops the calls of the previous round, so that the count covers this one alone.
    abrirLoja.mockClear();
    for (const happen of occasions) {
      happen();
      // Of several at once, one counts.
      happen();
      // Lets the attempt finish; while it is pending, the next occasion would join it and not
      // count.
      await fixture.whenStable();
    }
    return abrirLoja.mock.calls.length;
  };

  // Five occasions happen twice each, ten in all, and make five attempts.
  expect(await attempts()).toBe(occasions.length);
  // The initial false must not resume anything.
  expect(retomar).not.toHaveBeenCalled();
  aberta$.next(true);
  expect(retomar).toHaveBeenCalledOnce();

  fixture.destroy();
  // Destroying ends the subscriptions, but the button's press is no subscription among them, so it
  // is left out.
  occasions.pop();
  expect(await attempts()).toBe(0);
});
