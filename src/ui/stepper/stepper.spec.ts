/*
 * Tests the stepper page through its inputs, its rendered buttons and its two outputs. `open`
 * builds a page, logs each output as a word in `events` and hands back a way to press the last
 * button. The tests then compare that log, in order, with what the presses and the passing time
 * should have caused.
 */
import { TestBed } from '@angular/core/testing';
import { StepperPageComponent, StepperStep } from './stepper-page.component';

/**
 * Two of the four records have a title, and the ring counts just those: "1 de 2", not "1 de 4".
 * The two without a title show a check icon instead of the ring.
 */
const STEPS: StepperStep[] = [
  { title: 'Dados', backBtnLabel: 'Sair' },
  { title: 'Aceite os termos de uso', nextBtnLabel: 'Seguir' },
  {},
  { nextBtnLabel: 'Comprar' },
];

function open(inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(StepperPageComponent);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();
  const host: HTMLElement = fixture.nativeElement;
  const text = (selector: string) => host.querySelector(selector)?.textContent?.trim();
  const events: string[] = [];
  const { goNext, goFinal } = fixture.componentInstance;
  goNext.subscribe(() => events.push('next'));
  // An end that carries an event is logged apart from one that carries nothing, so expecting plain
  // 'final' also shows that it was not a click that was passed on.
  goFinal.subscribe((event) => events.push(event ? 'final button' : 'final'));
  // Looks the button up at every press, since a new step may draw another one. Without a button
  // nothing happens and `events` stays as it was.
  const press = () => host.querySelector<HTMLElement>('orv-button:last-child button')?.click();
  return { fixture, host, text, events, press };
}

// With a code by phone the total grows by one, from "2 de 2" to "2 de 3". Step 2 says "Concluir"
// although its record has "Seguir", and step 4 keeps its own "Comprar" over the `lastBtnLabel` of
// "Fim".
it.each([
  [1, false, '1 de 2', 'Sair Avançar'],
  [2, false, '2 de 2', 'Voltar Concluir'],
  [2, true, '2 de 3', 'Voltar Concluir'],
  [3, false, undefined, 'Voltar Avançar'],
  [4, false, undefined, 'Comprar'],
])('step %s (with a code by phone: %s) counts %s and offers %s', (step, pin, ring, buttons) => {
  const { host, text } = open({ steps: STEPS, step, pinAtivo: pin, lastBtnLabel: 'Fim' });
  expect(text('orv-progress-circle span')).toBe(ring);
  expect(!!host.querySelector('.icon-check')).toBe(!ring);
  const labels = [...host.querySelectorAll('orv-button')].map((button) =>
    button.textContent.trim(),
  );
  expect(labels.join(' ')).toBe(buttons);
});

describe('the end', () => {
  beforeEach(() => vi.useFakeTimers());

  it('follows the last next button after a while, unless the wizard has gone', () => {
    const { fixture, events, press } = open({ steps: STEPS, step: 3, timeToFinal: 1800 });
    press();
    expect(events).toEqual(['next']);
    vi.advanceTimersByTime(1800);
    expect(events).toEqual(['next', 'final']);
    press();
    // The page goes while the second wait is still running; that no second 'final' follows shows
    // the wait ends with it.
    fixture.destroy();
    vi.advanceTimersByTime(1800);
    expect(events).toEqual(['next', 'final', 'next']);
  });

  it('follows neither an earlier step, nor where it is switched off, nor a disabled button', () => {
    for (const inputs of [{ step: 2 }, { step: 3, timeToFinal: 0 }]) {
      const { events, press } = open({ steps: STEPS, ...inputs });
      press();
      // Runs whatever is waiting, however long, so the test needn't know the default of
      // `timeToFinal`.
      vi.runAllTimers();
      expect(events).toEqual(['next']);
    }
    const { events, press } = open({ steps: STEPS, step: 3, disableBtnNext: true });
    press();
    vi.runAllTimers();
    expect(events).toEqual([]);
  });
});

it('takes one press of its next button for each step that has been on screen', async () => {
  const { fixture, events, press } = open({ steps: STEPS, step: 1 });
  press();
  // Comes before the page has settled after the first press, so it must not count as a second
  // 'next'.
  press();
  expect(events).toEqual(['next']);
  await fixture.whenStable();
  press();
  expect(events).toEqual(['next', 'next']);
});
