/*
 * Tests the entry of a promotion code and the choice of coupons with fake facades. Two subjects
 * play the store: the fakes write to them and the component reads from them, so a press leads
 * through the component and back to the screen as it would in use. The subjects and mocks are
 * shared by all tests and reset before each one, while create builds a new component for a narrow
 * or a wide window.
 */
import { TestBed } from '@angular/core/testing';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Cupom } from '@core/records/cliente';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { DescontoFacade } from '@state/purchase/desconto/desconto.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { BehaviorSubject, of } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { CodigoPromocionalOpcaoPagamentoComponent } from './codigo-promocional-opcao-pagamento.component';

/**
 * Validity is counted in days from now, 864e5 being the milliseconds of a day: -1 gives a coupon
 * that ran out yesterday.
 */
const cupom = (id: number, dias: number) =>
  ({
    id,
    valor: 10,
    created: new Date(2020, 1, 1),
    validade: new Date(Date.now() + dias * 864e5),
    cupom_motivo: { descricao: `Motivo ${id}` },
  }) as Cupom;

describe('code and coupons', () => {
  const codigo$ = new BehaviorSubject<{ codigo: string | null }>({ codigo: null });
  const selecionados$ = new BehaviorSubject<Cupom[]>([]);
  const perguntar = vi.fn();
  // Accepts whatever it is given and puts it in force at once. Tests that need another outcome
  // override it for one call.
  const validarCodigo = vi.fn(async (codigo: string) => {
    codigo$.next({ codigo });
    return true;
  });
  const openSuccessMessage = vi.fn();

  async function create(isDesktop = false) {
    TestBed.configureTestingModule({
      providers: [
        { provide: LayoutUtilsService, useValue: { isDesktop: () => isDesktop } },
        { provide: DialogService, useValue: { perguntar } },
        { provide: MessageService, useValue: { openSuccessMessage } },
        {
          provide: DescontoFacade,
          useValue: {
            codigoPromocional$: codigo$,
            validarCodigo,
            removerCodigo: () => codigo$.next({ codigo: null }),
          },
        },
        {
          provide: CupomFacade,
          useValue: {
            cuponsDisponiveis$: of({ data: [cupom(1, 3), cupom(2, 3), cupom(3, -1)] }),
            cuponsSelecionados$: selecionados$,
            setCuponsSelecionados: (cupons: Cupom[]) => selecionados$.next(cupons),
            removerCupomSelecionado: ({ id }: Cupom) =>
              selecionados$.next(selecionados$.value.filter((escolhido) => escolhido.id !== id)),
          },
        },
      ],
    });
    const fixture = TestBed.createComponent(CodigoPromocionalOpcaoPagamentoComponent);
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;
    // Looked up afresh each time, because the field leaves the page in a wide window while a code
    // is in force.
    const input = () => element.querySelector<HTMLInputElement>('[name=inputCodigo]');
    const press = async (selector: string, i = 0) => {
      element.querySelectorAll<HTMLElement>(selector)[i].click();
      await fixture.whenStable();
    };
    const ativar = async (codigo: string) => {
      Object.assign(input() ?? {}, { value: codigo });
      input()?.dispatchEvent(new Event('input'));
      await press('form button');
    };
    return { ativar, press, input };
  }

  // Clearing the mocks forgets their calls but not what the subjects hold, so those are emptied
  // separately.
  beforeEach(() => {
    vi.clearAllMocks();
    codigo$.next({ codigo: null });
    selecionados$.next([]);
  });

  it('one code is in force; another takes its place when the customer says so', async () => {
    const { ativar, press, input } = await create();
    // Spaces alone count as no code: the list of checked codes below has no entry for them.
    await ativar('  ');
    await ativar(' feira15 ');
    expect(input()?.value).toBe('');
    // The same code in other letters asks nothing, but it is checked again, hence FEIRA15 twice
    // below.
    await ativar('Feira15');
    expect(perguntar).not.toHaveBeenCalled();

    // The refusal belongs to OUTRO, which therefore never reaches the check; the consent belongs
    // to the code after it.
    perguntar.mockResolvedValueOnce('nao').mockResolvedValueOnce('sim');
    await ativar('OUTRO');
    await ativar('<i>');
    // What the customer typed has its angle brackets escaped, while the bold markup of the message
    // itself stays.
    expect(perguntar.mock.lastCall?.[0].subTitle).toContain('<b>FEIRA15</b> pelo <b>&lt;I&gt;</b>');
    expect(validarCodigo.mock.calls.flat()).toEqual(['FEIRA15', 'FEIRA15', '<I>']);

    // Closing the dialog is not consent: the code goes with the second press, answered with 'sim'.
    perguntar.mockResolvedValueOnce('fechou').mockResolvedValueOnce('sim');
    await press('.codigo button');
    expect(codigo$.value.codigo).toBe('<I>');
    await press('.codigo button');
    expect(codigo$.value.codigo).toBeNull();
  });

  it('a code that nobody could check stays in the field', async () => {
    const { ativar, input } = await create();
    validarCodigo.mockResolvedValueOnce(false);
    await ativar('feira15');
    expect(input()?.value).toBe('feira15');
  });

  it('a press again while the code is checked changes nothing', async () => {
    const { ativar, input } = await create();
    // Receives the promise's resolver, so the test decides when the check ends.
    let responder = (_conferiu: boolean) => undefined as void;
    validarCodigo.mockReturnValueOnce(new Promise((resolve) => (responder = resolve)));
    await ativar('feira15');
    await ativar('feira15');
    expect(validarCodigo).toHaveBeenCalledOnce();
    expect(input()?.value).toBe('feira15');
    responder(true);
    await eventually(() => expect(input()?.value).toBe(''));
  });

  it('coupons are chosen and given back, whatever the device’s clock says of them', async () => {
    const { press } = await create();
    // Takes coupon 2, then 1, then 3, and gives 2 back, which leaves 1 and 3. Three choices make
    // three messages, as giving back shows none. Coupon 3 can be chosen although its date has
    // passed.
    for (const i of [1, 0, 2, 1]) await press('orv-cupom .linha', i);
    expect(selecionados$.value).toMatchObject([{ id: 1 }, { id: 3, utilizado: true }]);
    expect(openSuccessMessage).toHaveBeenCalledTimes(3);
  });

  it('in a wide window the field makes room for the code', async () => {
    const { ativar, press, input } = await create(true);
    await ativar('feira15');
    expect(input()).toBeNull();
    perguntar.mockResolvedValueOnce('sim');
    await press('.codigo button');
    // The field returns empty because removing the code resets it; activating in a wide window
    // does not.
    expect(input()?.value).toBe('');
    await press('orv-cupom .linha');
    expect(openSuccessMessage).not.toHaveBeenCalled();
  });
});
