/*
 * Checks how a coupon words its end, fills its bar and answers a press, with the clock held at one
 * moment. Dates are given in hours from that moment, so the expected texts and bar values can be
 * worked out by hand.
 */
import { TestBed } from '@angular/core/testing';
import { timeToEnd } from '@core/format/cupom';
import { CupomComponent } from './cupom.component';

const AGORA = new Date('2027-01-10T12:00:00Z');
/**
 * 36e5 is the milliseconds of an hour; negative hours lie in the past, and 1.5 means 90 minutes
 * ahead.
 */
const daqui = (horas: number) => new Date(AGORA.getTime() + horas * 36e5);

describe('CupomComponent', () => {
  // Only `Date` is faked. Timers stay real, so that `whenStable` isn't left waiting on a frozen
  // one.
  beforeEach(() => vi.useFakeTimers({ now: AGORA, toFake: ['Date'] }));

  it("tells the last day by the customer's own calendar", () => {
    // Dates built from parts are in local time, so both fall on the same day in whatever zone the
    // test runs.
    const fins = [new Date(2027, 0, 12, 0, 1), new Date(2027, 0, 12, 23, 59)];
    expect(fins.map(timeToEnd)).toEqual(['12/01/2027', '12/01/2027']);
  });

  // Each row holds the end, the text, the bar and whether it can be chosen. The coupon began 192
  // hours ago, so an end in 48 hours gives 192 / 240 = 0.8. An end 2 hours ago gives 192 / 190,
  // above 1, and the bar must still stop at 1.
  it.each([
    [daqui(48), 'Termina em 12/01/2027', 0.8, true],
    [daqui(24), 'Termina em 11/01/2027', 0.889, true],
    [daqui(1.5), 'Termina em 1h30min', 0.992, true],
    [daqui(-2), 'Expirado', 1, false],
    // Offered by the back end: the device's clock is fast.
    [daqui(-2), undefined, 1, true],
    [new Date(NaN), 'Termina em --h--min', 1, true],
  ])('%s: %s', async (validade, texto, barra, podeEscolher) => {
    const fixture = TestBed.createComponent(CupomComponent);
    const changed = vi.fn();
    fixture.componentInstance.changed.subscribe(changed);
    fixture.componentRef.setInput('created', daqui(-192));
    fixture.componentRef.setInput('validade', validade);
    fixture.componentRef.setInput('clickable', podeEscolher);
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;

    expect(element.querySelector('.fim')?.textContent).toBe(texto);
    const transform = element.querySelector<HTMLElement>('orv-progress-bar div')?.style.transform;
    // Cuts the number out of a transform such as `scaleX(0.8)`, whose opening is seven characters
    // long.
    expect(Number(transform?.slice(7, -1))).toBeCloseTo(barra, 2);
    // The text lies inside the label, so pressing it toggles the hidden checkbox; a disabled one
    // emits nothing.
    element.querySelector<HTMLElement>('.texto')?.click();
    expect(changed.mock.calls).toEqual(podeEscolher ? [[true]] : []);
  });

  it('what the back end offers has not ended by the device’s clock', async () => {
    const fixture = TestBed.createComponent(CupomComponent);
    fixture.componentRef.setInput('created', daqui(-192));
    fixture.componentRef.setInput('validade', daqui(-2));
    fixture.componentRef.setInput('disponivel', true);
    await fixture.whenStable();
    expect(fixture.nativeElement.textContent).not.toContain('Expirado');
  });
});
