/*
 * Checks the code entry through its inputs and DOM events: the countdown, the resend button and
 * the way digits move between the fields. open() renders the component and returns helpers that
 * act on it and read back what is shown, focused or emitted.
 */
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '@core/settings/environment';
import { ValidarCelularComponent } from './validar-celular.component';

describe('the code that has come by SMS', () => {
  // Only the date and the intervals are faked; other timers stay real, so that waiting for
  // whenStable() can still end.
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] }));

  // The validity is in seconds. Without it neither date is set; with 0 both dates are equal.
  async function open(validade?: number) {
    TestBed.configureTestingModule({ providers: [{ provide: ENVIRONMENT, useValue: {} }] });
    const fixture = TestBed.createComponent(ValidarCelularComponent);
    const set = (name: string, value: unknown) => fixture.componentRef.setInput(name, value);
    // The back end's clock is not the phone's.
    const inicio = new Date('2020-01-01T10:00:00Z');
    set('clienteValidacao', { telefone_celular: '11987654321' });
    if (validade !== undefined) {
      set('tempoInicial', inicio);
      set('tempoMaximo', new Date(inicio.getTime() + validade * 1000));
    }
    await fixture.whenStable();
    const host: HTMLElement = fixture.nativeElement;
    // Focus moves only among elements attached to the document, and focused() depends on it.
    document.body.append(host);
    const inputs = [...host.querySelectorAll('input')];
    const codes: string[] = [];
    fixture.componentInstance.confirm.subscribe((code) => codes.push(code));
    const after = async (seconds: number) => {
      vi.advanceTimersByTime(seconds * 1000);
      await fixture.whenStable();
      return host.querySelector('.tempo')?.textContent.trim();
    };
    // What was typed and what the field holds can differ: '9' next to a standing '2' gives '29',
    // and an autofill carries no data at all.
    const type = (index: number, data: string | null, value = data) => {
      Object.assign(inputs[index], { value });
      inputs[index].dispatchEvent(new InputEvent('input', { data }));
    };
    const resend = () => host.querySelector<HTMLButtonElement>('.reenviar button');
    const submit = () => host.querySelector('form')?.dispatchEvent(new Event('submit'));
    const shown = () => inputs.map(({ value }) => value || '-').join('');
    // Gives -1 when none of the fields has the focus.
    const focused = () => inputs.indexOf(document.activeElement as HTMLInputElement);
    return { host, inputs, codes, after, type, resend, submit, shown, focused };
  }

  it('counts towards the moment when it ends, also after a sleep', async () => {
    const { host, after, resend } = await open(300);
    expect(host.textContent).toContain('+55 (11) XXXXX - 4321');
    expect(await after(0)).toBe('Seu código é válido por 5:00');
    expect(await after(1)).toBe('Seu código é válido por 4:59');
    // Moves the clock without firing the interval, as a sleep would. Of 300 seconds, 1 has passed,
    // 289 are skipped and 1 more follows, which leaves 9.
    vi.setSystemTime(Date.now() + 289_000);
    expect(await after(1)).toBe('Seu código é válido por 0:09');
    expect(resend()?.disabled).toBe(true);
    expect(await after(9)).toBe('Tempo de espera esgotado');
    expect(resend()?.disabled).toBe(false);
  });

  it.each([undefined, 0])(
    'can be asked for again at once when none is under way: %s',
    async (s) => {
      const { after, resend } = await open(s);
      expect(await after(0)).toBe('-- : --');
      expect(resend()?.disabled).toBe(false);
    },
  );

  it('goes from field to field, comes whole from the phone or the clipboard, and leaves once', async () => {
    const { inputs, codes, type, submit, shown, focused } = await open(300);
    type(0, '1');
    type(1, '2');
    expect([shown(), focused()]).toEqual(['12----', 2]);
    // The typed '9' wins over the '2' already there; the letter that follows leaves its field
    // empty.
    type(1, '9', '29');
    type(2, 'a');
    expect(shown()).toBe('19----');
    inputs[1].dispatchEvent(new KeyboardEvent('keydown', { key: 'Backspace' }));
    expect([shown(), focused()]).toEqual(['1-----', 0]);

    const paste = Object.assign(new Event('paste'), {
      clipboardData: { getData: () => '12-34 56 78' },
    });
    // The separators are dropped and the eight digits cut to six, whichever field receives the
    // paste.
    inputs[4].dispatchEvent(paste);
    expect([shown(), focused()]).toEqual(['123456', 5]);
    // Null data makes the component read the field's whole value instead.
    type(0, null, '654321');
    submit();
    // The first submit has emptied the fields, so the second finds an invalid form and emits
    // nothing.
    submit();
    expect(codes).toEqual(['654321']);
    expect(shown()).toBe('------');
  });
});
