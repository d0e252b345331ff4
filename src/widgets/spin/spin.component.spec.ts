/*
 * Tests the spinner as its host sees it: presses go in through the buttons, quantities come back
 * through the inputs, and what is told is collected. Most cases turn on the time between a press
 * and its event, so the clock is faked and moved by hand. The create helper plays the host, which
 * by default takes each change at once and on request leaves it unanswered. Message and dialog
 * services are mocks shared by all the tests.
 */
import { TestBed } from '@angular/core/testing';
import { SeletorDePeso } from '@core/enums';
import { DialogService, type Resposta } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { SpinComponent } from './spin.component';

describe('SpinComponent', () => {
  const openInfoMessage = vi.fn();
  const perguntar = vi.fn<(config: unknown) => Promise<Resposta>>();

  beforeEach(() => {
    vi.useFakeTimers();
    // The mocks live as long as the whole suite; without this, a check of the first message could
    // see one from an earlier test.
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        { provide: MessageService, useValue: { openInfoMessage } },
        { provide: DialogService, useValue: { perguntar } },
      ],
    });
  });

  /** A spinner whose host takes every change at once, unless `refuses`. */
  function create(inputs: Record<string, unknown> = {}, refuses = false) {
    const fixture = TestBed.createComponent(SpinComponent);
    const set = (values: Record<string, unknown>) => {
      for (const [name, value] of Object.entries(values))
        fixture.componentRef.setInput(name, value);
      fixture.detectChanges();
    };
    // Tuples keep the expectations short: kind of event, quantity, measure.
    const told: [type: string, quantity: number, medida: SeletorDePeso][] = [];
    fixture.componentInstance.changed.subscribe(({ event, quantity, seletor_medida_id }) => {
      told.push([event.type, quantity, seletor_medida_id]);
      // Plays the cart's answer: the new total comes back as the input. Without it the spinner
      // goes on waiting for its host.
      if (!refuses) set({ quantity });
    });
    // The given inputs come last, so a case can replace the starting quantity of 0.
    set({ quantity: 0, ...inputs });

    const element: HTMLElement = fixture.nativeElement;
    // Change detection after each click lets the next one find the buttons as they are by then;
    // the first press on an empty spinner may change them.
    const press = (selector: string, times = 1) => {
      for (let i = 0; i < times; i++) {
        element.querySelector<HTMLElement>(selector)?.click();
        fixture.detectChanges();
      }
    };
    // The async form also lets promises settle between timers, which the dialog's answer needs.
    const wait = async (milliseconds: number) => {
      await vi.advanceTimersByTimeAsync(milliseconds);
      fixture.detectChanges();
    };
    // An empty string stands for a spinner that shows no quantity, as it does at 0.
    const shown = () => element.querySelector('output')?.textContent ?? '';
    return { fixture, element, set, told, press, wait, shown };
  }

  it('shows each press at once and tells of a burst together', async () => {
    const { told, press, wait, shown } = create();
    press('.plus', 3);
    expect(shown()).toBe('3');
    // One millisecond short of the default pause of 300, so both sides of the limit are checked.
    await wait(299);
    expect(told).toEqual([]);
    await wait(1);
    expect(told).toEqual([['click', 3, SeletorDePeso.UNIDADE]]);
  });

  it('returns to what the cart holds after a refusal', async () => {
    const { set, told, press, wait, shown } = create();
    press('.plus');
    await wait(300);
    // The host had taken the 1 and now goes back to 0, as after a refusal by the cart.
    set({ quantity: 0 });
    expect(shown()).toBe('');
    press('.plus');
    await wait(300);
    // The second press starts again from 0. Had the refused piece been kept, it would tell 2.
    expect(told.map(([, quantity]) => quantity)).toEqual([1, 1]);
  });

  it('gives up waiting for a host that never takes the change', async () => {
    const { press, wait, shown } = create({ quantity: 2 }, true);
    press('.plus');
    await wait(1000);
    // The event went out long ago, but the chosen 3 stays while an answer may still come. Later
    // the spinner falls back to the 2 that its input has held all along.
    expect(shown()).toBe('3');
    await wait(5000);
    expect(shown()).toBe('2');
  });

  it('keeps a new press when the answer to an older one arrives', async () => {
    const { set, told, press, wait } = create({}, true);
    press('.plus');
    await wait(300);
    press('.plus');
    // The answer to the first press comes while the second is still pending. Taking it over would
    // lose that press, and the event would say 1 instead of 2.
    set({ quantity: 1 });
    await wait(300);
    expect(told.map(([, quantity]) => quantity)).toEqual([1, 2]);
  });

  // All these ways of leaving must tell a pending press without waiting for the pause, since the
  // timer might never get to run. In a browser visibilitychange bubbles from the document up to
  // the window, which is why it can be sent there.
  it.each([
    ['it goes away', (destroy: () => void) => destroy()],
    ['the page is left', () => window.dispatchEvent(new Event('pagehide'))],
    ['the page is put aside', () => window.dispatchEvent(new Event('visibilitychange'))],
    [
      'the customer goes on to something else',
      (_: () => void, element: HTMLElement) => element.dispatchEvent(new FocusEvent('focusout')),
    ],
  ])('tells at once, and once, of a press that it has not told yet when %s', async (_, leave) => {
    const { fixture, element, told, press, wait } = create({}, true);
    press('.plus', 2);
    leave(() => fixture.destroy(), element);
    expect(told).toEqual([['click', 2, SeletorDePeso.UNIDADE]]);
    // A second occasion to tell, and then more than the whole pause, show that neither the
    // listener nor the timer repeats the event.
    window.dispatchEvent(new Event('pagehide'));
    await wait(1000);
    expect(told).toHaveLength(1);
  });

  // A maximum may come as text and works like the number. Both 0 and null mean that there is none,
  // so all 9 presses count and no message appears.
  it.each([
    [5, 9, '5', 'A quantidade máxima é de 5 unidades'],
    ['5', 9, '5', 'A quantidade máxima é de 5 unidades'],
    [0, 9, '9', undefined],
    [null, 9, '9', undefined],
  ])('with a maximum of %s, %i presses show %s', (max, presses, expected, message) => {
    const { element, press, shown } = create({ max });
    press('.plus', presses);
    expect(shown()).toBe(expected);
    expect(openInfoMessage.mock.calls[0]?.[0]).toBe(message);
    // A missing attribute gives null; it becomes undefined to fit the table's column.
    expect(element.querySelector('.plus')?.getAttribute('title') ?? undefined).toBe(message);
  });

  it('says that there is no more of what is sold out, and lets it be taken out', () => {
    const { press, shown } = create({ quantity: 3, disponivel: false });
    press('.plus');
    expect(openInfoMessage.mock.calls).toEqual([['Produto indisponível', 1.5]]);
    press('.minus');
    expect(shown()).toBe('2');
  });

  // The sum has to stay below the maximum: 2 + 6 = 8 is taken where it is 9 or where 0 sets none,
  // but not where it is 8.
  it.each([
    [8, '2'],
    [9, '8'],
    [0, '8'],
  ])('adds a pack of 6 to 2 where the maximum is %i: %s', (max, expected) => {
    const { press, shown } = create({ quantity: 2, max, volumePrincipal: { quantidade: 6 } });
    press('.pack');
    expect(shown()).toBe(expected);
  });

  it('lets no press through to what lies under it, not even on a full "+"', () => {
    // Already at its maximum, so the press on "+" does nothing, and yet it must not reach the card
    // below.
    const { element, press } = create({ quantity: 5, max: 5 });
    const under = vi.fn();
    const card = document.createElement('div');
    card.addEventListener('click', under);
    // Moves the spinner into a parent of its own, so that a click which bubbles would reach the
    // listener.
    card.append(element);
    press('.plus');
    press('output');
    expect(under).not.toHaveBeenCalled();
  });

  it.each<[Resposta, number[]]>([
    ['sim', [0]],
    ['nao', []],
    ['fechou', []],
  ])('asks before the last one goes; the answer "%s" tells %j', async (answer, expected) => {
    perguntar.mockResolvedValue(answer);
    const { told, press, wait, shown } = create({
      quantity: 1,
      confimDeletion: true,
      subTitleModalConfimDeletion: 'Café <b>Forte</b>',
    });
    press('.minus');
    // Long enough for both the dialog's answer and the pause that could follow it.
    await wait(1000);
    expect(perguntar).toHaveBeenLastCalledWith(
      expect.objectContaining({ subTitle: 'Café &lt;b&gt;Forte&lt;/b&gt;' }),
    );
    expect(told.map(([, quantity]) => quantity)).toEqual(expected);
    // After a yes the spinner is empty; after a no or a closed dialog the 1 is still there.
    expect(shown()).toBe(expected.length ? '' : '1');
  });

  it.each(['.plus', '.minus', '.pack', 'orv-seletor-de-peso button:last-child'])(
    'asks at once whether a press on %s may do anything; a no leaves all as it is',
    async (button) => {
      const podeAlterar = vi.fn(() => false);
      // These inputs bring up all the buttons of the table at once, and a quantity of 1 makes the
      // minus one that would otherwise open the dialog.
      const { element, told, press, wait } = create({
        podeAlterar,
        quantity: 1,
        confimDeletion: true,
        volumePrincipal: { quantidade: 6 },
        possuiUnidadeDiferente: true,
        seletorDePesoHabilitado: true,
      });
      const before = element.textContent;
      press(button);
      // Also proves that the selector found its button, since press passes over a missing one in
      // silence.
      expect(podeAlterar).toHaveBeenCalledOnce();
      expect(element.textContent).toBe(before);
      await wait(300);
      expect(told).toEqual([]);
      // Permission comes before the question: a customer who may not change anything is not asked
      // to confirm a removal.
      expect(perguntar).not.toHaveBeenCalled();
    },
  );

  it('tells each press at once where there is no pause', () => {
    const { told, press } = create({ debounceTime: 0 });
    press('.plus', 2);
    press('.minus');
    // No time is moved here, so the events must come within the click itself, one for each press
    // and none gathered.
    expect(told.map(([, quantity]) => quantity)).toEqual([1, 2, 1]);
  });

  describe('of a product that is weighed', () => {
    const weighed = {
      quantity: 2,
      quantityUnity: 0.25,
      unityMeasureAbbreviation: 'KG',
      possuiUnidadeDiferente: true,
      seletorDePesoHabilitado: true,
      tipoDeMedida: SeletorDePeso.UNIDADE,
    };
    const weight = 'orv-seletor-de-peso button:last-child';

    it('tells a new measure at once, with the presses before it', () => {
      const { told, press, shown } = create(weighed);
      press('.plus');
      press(weight);
      expect(shown()).toBe('750g');
      // One event carries both changes: the count 3 from the pending press and the new measure.
      // The quantity remains a count, although 3 × 0.25 kg shows as 750g.
      expect(told).toEqual([['pesoSelecionado', 3, SeletorDePeso.PESO]]);
    });

    it('keeps a measure chosen before the first one for the press that adds it', async () => {
      const { told, press, wait } = create({ ...weighed, quantity: 0, hasDetailProduct: true });
      press(weight);
      // With nothing in the cart there is no line whose measure could change, so the choice stays
      // in the spinner until the first piece is added.
      expect(told).toEqual([]);
      press('.plus');
      await wait(300);
      expect(told).toEqual([['click', 1, SeletorDePeso.PESO]]);
    });

    // For a product with another unit, a missing measure counts as weight: 2 × 0.25 kg shows as
    // 500g. Only the explicit piece shows the bare count.
    it.each([
      [SeletorDePeso.PESO, '500g'],
      [null, '500g'],
      [SeletorDePeso.UNIDADE, '2'],
    ])('without a choice, counts in the measure %s: %s', (tipoDeMedida, expected) => {
      const { shown } = create({ ...weighed, seletorDePesoHabilitado: false, tipoDeMedida });
      expect(shown()).toBe(expected);
    });
  });
});
