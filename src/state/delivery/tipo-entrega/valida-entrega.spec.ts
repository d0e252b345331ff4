/*
 * Tests ValidaEntregaService and HorarioEntregaGuard against a mocked facade, dialog and router,
 * with fake timers in place of real waiting. open() builds one customer situation and returns its
 * subjects; a test changes these, lets minutes pass and looks at the pages visited. The dialog is
 * answered with "sim" at once, so a visited page also shows that the customer was asked.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Horario, TipoEntrega } from '@core/records/entrega';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { DialogConfig, DialogService, Resposta } from '@ui/dialog/dialog.service';
import { BehaviorSubject, firstValueFrom } from 'rxjs';
import { HorarioEntregaGuard } from './horario-entrega.guard';
import { TipoEntregaFacade } from './tipo-entrega.facade';
import { ALTERAR_HORARIO, ALTERAR_TIPO, ValidaEntregaService } from './valida-entrega.service';

const MINUTO = 60_000;
const slot = (key: string) => ({ key }) as Horario;
const tipo = (id: number, ...keys: string[]) =>
  ({ id, horarios_formatados: keys.map(slot) }) as TipoEntrega;

/** A phone whose customer has chosen slot "a" of type 31, which is still offered. */
function open() {
  // Has to come before the service starts its interval, or that would run on the real clock.
  vi.useFakeTimers();
  const tipos = new BehaviorSubject([tipo(31, 'a', 'b')]);
  const id = new BehaviorSubject<number | null>(31);
  // Separate from tipos: a new offer doesn't change it, so tests of the guard set it themselves.
  const escolhido = new BehaviorSubject<TipoEntrega | null>(tipos.value[0]);
  const horario = new BehaviorSubject<Horario | null>(slot('a'));
  const compra = new BehaviorSubject<{ loja_autonoma: boolean } | null>(null);
  const loading = new BehaviorSubject(false);
  const getTiposEntregasEndereco = vi.fn();
  const perguntar = vi.fn<(config: DialogConfig) => Promise<Resposta>>().mockResolvedValue('sim');
  const isDesktop = vi.fn(() => false);
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      {
        provide: TipoEntregaFacade,
        useValue: {
          tiposEntregas$: tipos,
          tipoEntregaIdSelecionado$: id,
          tipoEntregaSelecionado$: escolhido,
          horarioSelecionado$: horario,
          loading$: loading,
          hasError$: new BehaviorSubject(false),
          getTiposEntregasEndereco,
        },
      },
      { provide: CompraEmProcessoProviderFacade, useValue: { compraEmProcesso$: compra } },
      { provide: DialogService, useValue: { perguntar, isOpened: () => false } },
      { provide: LayoutUtilsService, useValue: { isDesktop } },
    ],
  });
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  return {
    tipos,
    id,
    escolhido,
    horario,
    compra,
    loading,
    isDesktop,
    getTiposEntregasEndereco,
    perguntar,
    service: TestBed.inject(ValidaEntregaService),
    // The async variant also lets promises settle between timers, so the dialog's answer and the
    // navigation are done on return. passar(0) serves for that alone.
    passar: (minutos: number) => vi.advanceTimersByTimeAsync(minutos * MINUTO),
    /** Where the customer has been sent. */
    visitadas: () => navigate.mock.calls.map(([page]) => page),
  };
}

describe('the time to check out', () => {
  it('ends after five minutes, counted from the first start, and begins again with a new slot', async () => {
    const shop = open();
    shop.service.startTimer();
    await shop.passar(4);
    // A second start at minute four must not move the end, so the limit falls one minute later, at
    // five.
    shop.service.startTimer();
    expect(shop.visitadas()).toEqual([]);
    await shop.passar(1);
    // Slot a is still offered, so it is the time that ran out, and that leads to the type page.
    expect(shop.visitadas()).toEqual([ALTERAR_TIPO]);

    // Expiry has stopped the timer. The new slot only clears the expired state, so the check
    // passes and startTimer has to be called again.
    shop.horario.next(slot('b'));
    shop.service.validaEntrega();
    shop.service.startTimer();
    // 4.9 minutes are 294,000 ms, just short of the limit, so the one dialog is still the first.
    await shop.passar(4.9);
    expect(shop.perguntar).toHaveBeenCalledOnce();
    shop.service.stopTimer();
    await shop.passar(20);
    expect(shop.perguntar).toHaveBeenCalledOnce();
  });

  it.each([
    ['no type', (shop: ReturnType<typeof open>) => shop.id.next(null)],
    ['no slot', (shop) => shop.horario.next(null)],
    ['a purchase at an autonomous store', (shop) => shop.compra.next({ loja_autonoma: true })],
    ['a wide window', (shop) => shop.isDesktop.mockReturnValue(true)],
  ] as [string, (shop: ReturnType<typeof open>) => void][])(
    'disturbs nobody with %s',
    async (_, change) => {
      const shop = open();
      change(shop);
      shop.service.startTimer();
      // Six minutes go past the limit, so the timed check has really run and stayed silent.
      await shop.passar(6);
      expect(shop.perguntar).not.toHaveBeenCalled();
    },
  );
});

it.each([
  ['is still offered', [tipo(31, 'a')], []],
  ['is gone', [tipo(31, 'b')], [ALTERAR_HORARIO]],
  ['is gone with its type', [tipo(33, 'a')], [ALTERAR_TIPO]],
])('a slot that %s', async (_, tipos, expected) => {
  const shop = open();
  shop.tipos.next(tipos);
  shop.service.validaEntrega();
  // The second check comes before the first dialog is answered, and must not lead to a second
  // visit.
  shop.service.validaEntrega();
  await shop.passar(0);
  expect(shop.visitadas()).toEqual(expected);
  expect(shop.getTiposEntregasEndereco).toHaveBeenCalled();
});

describe('the payment opens', () => {
  // Takes the guard's first answer, so a guard that has to wait keeps the promise pending.
  const ask = () => firstValueFrom(TestBed.inject(HorarioEntregaGuard).canActivate());

  it('with a slot that is offered, once the type of the purchase is there', async () => {
    const shop = open();
    // The id 31 is known but its type isn't loaded yet; the guard must wait instead of sending the
    // customer away.
    shop.escolhido.next(null);
    const answer = ask();
    shop.escolhido.next(tipo(31, 'a'));
    expect(await answer).toBe(true);
  });

  // In the first two rows the guard answers with a redirect, so navigateByUrl isn't called. In the
  // third it refuses with false, and the customer is moved by a navigation after the dialog.
  it.each([
    ['without a type', null, 'a', ALTERAR_TIPO, []],
    ['without a slot', 31, null, ALTERAR_HORARIO, []],
    ['with a slot that is gone', 31, 'c', 'false', [ALTERAR_HORARIO]],
  ])('not %s', async (_, id, key, answer, visitadas) => {
    const shop = open();
    shop.id.next(id);
    shop.escolhido.next(id ? tipo(id, 'a') : null);
    shop.horario.next(key ? slot(key) : null);
    // A UrlTree turns into its URL as a string, so redirects and plain booleans can be compared
    // alike.
    expect(String(await ask())).toBe(answer);
    await shop.passar(0);
    expect(shop.visitadas()).toEqual(visitadas);
  });

  it.each(['a purchase at an autonomous store', 'a wide window'])(
    'without a slot in %s',
    async (where) => {
      const shop = open();
      // The missing slot that redirects on a phone is accepted in these two situations.
      shop.horario.next(null);
      if (where === 'a wide window') shop.isDesktop.mockReturnValue(true);
      else shop.compra.next({ loja_autonoma: true });
      expect(await ask()).toBe(true);
    },
  );
});
