/*
 * Follows an operator from the choice of a customer to the login, with all facades replaced by
 * mocks. The tests play the back end by sending actions through a subject and changing the branch
 * in use, then check which calls the service has made and in which order. The point of them is
 * that the login comes last, and only when the branch, its centre and the customer's link to it
 * are settled.
 */
import { TestBed } from '@angular/core/testing';
import type { ClienteTelevendas, FilialTelevendas } from '@core/records/atendimento';
import type { CentroDistribuicao, ContextoFilial } from '@core/records/filial';
import { Actions } from '@ngrx/effects';
import { Action } from '@ngrx/store';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { Subject } from 'rxjs';
import { CdFacade } from '../centro-distribuicao/cd.facade';
import { CentroDistribuicaoActions } from '../centro-distribuicao/centro-distribuicao.actions';
import { FilialActions } from '../filial/filial.actions';
import { FilialFacade } from '../filial/filial.facade';
import { LoadingFacade } from '../loading/loading.facade';
import { AtendimentoService } from './atendimento.service';
import { TelevendasFacade } from './televendas.facade';

const error = { status: 400, error: '' };
/**
 * The two ids differ on purpose: 206 fetches the branch and 6 serves for the link and the login.
 * The angle brackets in the name test the escaping in the dialog.
 */
const zonaNorte: FilialTelevendas = { nome: 'Zona <Norte>', orvalis_filial_id: 206, id: 6 };
/**
 * Takes the ids of the branches to which the customer is linked, so cliente(6) is linked to
 * zonaNorte and cliente(5) is not.
 */
const cliente = (...filiais: number[]) =>
  ({
    id: 10,
    nome: 'Ana',
    sobrenome: 'Souza',
    filiais: filiais.map((filial_id) => ({ _joinData: { filial_id } })),
  }) as ClienteTelevendas;

describe('an operator buys for a customer', () => {
  const actions = new Subject<Action>();
  // One mock records the calls of several facades, each under a word of its own, so that their
  // order can be compared.
  const calls = vi.fn();
  // Begins at another branch than zonaNorte, which therefore has to be fetched.
  const filialFacade = {
    filial: { id: 5, orvalis_filial_id: 205, centro_distribuicao_padrao_id: 12 },
    getFilialPorOrvalisFilialId: (id: number) => calls('branch', id),
  };
  const perguntar = vi.fn();
  const openErrorMessage = vi.fn();
  let service: AtendimentoService;

  /** Lets everybody who waits for it go on. */
  const happen = async (action: Action) => {
    // The subject emits at once, but the service goes on in promise callbacks. The timer fires
    // after those have run.
    actions.next(action);
    await new Promise((resolve) => setTimeout(resolve));
  };
  // Puts the new branch in use before the action goes out. The service does not wait for this
  // action, so the branch alone does not let it continue.
  const filialChegou = () => {
    filialFacade.filial = { id: 6, orvalis_filial_id: 206, centro_distribuicao_padrao_id: 20 };
    return happen(
      FilialActions.getFilialPorOrvalisFilialIdSuccess({} as unknown as ContextoFilial),
    );
  };
  const cdChegou = () =>
    happen(CentroDistribuicaoActions.getCdPorIdSuccess({ cd: {} as CentroDistribuicao }));

  beforeEach(() => {
    vi.resetAllMocks();
    filialFacade.filial = { id: 5, orvalis_filial_id: 205, centro_distribuicao_padrao_id: 12 };
    TestBed.configureTestingModule({
      providers: [
        { provide: Actions, useValue: actions },
        { provide: FilialFacade, useValue: filialFacade },
        {
          provide: CdFacade,
          useValue: { getCentroDistribuicaoById: (id: number) => calls('store', id) },
        },
        {
          provide: TelevendasFacade,
          useValue: {
            // Gives back what `calls` is told to return, which lets a test refuse a link.
            vincularFilial: async (...ids: number[]) => calls('link', ...ids),
            logarClienteTelevendas: async (...ids: number[]) => calls('login', ...ids),
          },
        },
        { provide: LoadingFacade, useValue: { setLoading: vi.fn(), disableLoading: vi.fn() } },
        { provide: DialogService, useValue: { perguntar } },
        { provide: MessageService, useValue: { openErrorMessage } },
      ],
    });
    service = TestBed.inject(AtendimentoService);
  });

  it('only when the branch and its store are there', async () => {
    // Not awaited here, because it cannot finish before the actions below are sent.
    const done = service.selectClienteTelevenda(cliente(6), zonaNorte);
    // A centre of the former branch.
    await cdChegou();
    await filialChegou();
    // A set, since the branch is asked for twice: the early centre arrived while 205 was still in
    // use, so the service started over. No login has happened yet.
    expect(new Set(calls.mock.calls.flat())).toEqual(new Set(['branch', 206]));
    await cdChegou();
    expect(calls).toHaveBeenLastCalledWith('login', 10, 6);
    await done;
    // The branch is remembered by its 206, not by its 6.
    expect(localStorage['operador-filial']).toBe('206');
  });

  it('never at the store of the branch before', async () => {
    const first = service.selectClienteTelevenda(cliente(6), zonaNorte);
    await filialChegou();
    // The branch is in use but its centre failed, so the first attempt ends with a message and
    // without a login.
    await happen(CentroDistribuicaoActions.getCdPorIdFailure({ cdId: 20, error }));
    await first;
    expect(openErrorMessage).toHaveBeenCalledOnce();
    // The calls are made before the first await, so they can be checked at once. The branch is
    // already there, and only its default centre, 20, is asked for.
    void service.selectClienteTelevenda(cliente(6), zonaNorte);
    expect(calls.mock.calls).toEqual([
      ['branch', 206],
      ['store', 20],
    ]);
    await cdChegou();
    expect(calls).toHaveBeenLastCalledWith('login', 10, 6);
  });

  it('once, after a link that was refused and asked for again', async () => {
    // With the branch already in use nothing has to be fetched, which leaves the link and the
    // login.
    filialFacade.filial = { ...filialFacade.filial, id: 6, orvalis_filial_id: 206 };
    perguntar.mockResolvedValue('sim');
    // The first link is refused and the second accepted, so the question is put twice.
    calls.mockReturnValueOnce(false).mockReturnValueOnce(true);
    await service.selectClienteTelevenda(cliente(5), zonaNorte);
    // The name is escaped, while the bold tags of the template stay.
    expect(perguntar.mock.calls[0][0].subTitle).toContain('<b>Zona &lt;Norte&gt;</b>');
    expect(calls.mock.calls).toEqual([
      ['link', 10, 6],
      ['link', 10, 6],
      ['login', 10, 6],
    ]);
  });

  it('not at all when the link is not wanted', async () => {
    // Any answer but 'sim' ends the attempt before a branch is opened or a login made.
    perguntar.mockResolvedValue('fechou');
    await service.selectClienteTelevenda(cliente(), zonaNorte);
    expect(calls).not.toHaveBeenCalled();
  });
});
