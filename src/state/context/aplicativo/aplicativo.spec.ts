/*
 * Tests the app record from start-up to the check of stored copies. The two API services are
 * fakes, while store, effects, facades and cached copies are real, so a test sets the answers,
 * starts the app through the facade and looks at state, calls and navigation. Rebuilding the
 * TestBed plays the part of a restart: the store is empty again, and what survives comes from
 * storage.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import type { Aplicativo } from '@core/records/aplicativo';
import { ENVIRONMENT } from '@core/settings/environment';
import { EnvironmentService } from '@core/settings/environment.service';
import { provideStore } from '@ngrx/store';
import { AplicativoApiService } from '@services/clients/aplicativo-api.service';
import { AppUpdateService } from '@services/phone/app-update.service';
import { NetworkService } from '@services/phone/network.service';
import { OmnichannelApiService } from '@services/store/omnichannel-api.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { firstValueFrom, Observable, of, throwError } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { FilialFacade } from '../filial/filial.facade';
import { AplicativoStoreModule } from './aplicativo-store.module';
import { AplicativoFacade } from './aplicativo.facade';
import { CacheUtilsService } from './cache-utils.service';

const HOUR = 3_600_000;

/**
 * record(90) lists one branch, record() none and record(90, 91) two; the last two must be refused.
 */
const record = (...ids: number[]) => ({ filiais: ids.map((id) => ({ id })) });
const accepts = (aplicativo: Aplicativo) => of({ success: true, data: { aplicativo } });
const fails = (status: number) => throwError(() => new HttpErrorResponse({ status }));
/**
 * The two ids differ on purpose of the lookup: app records here name 90, the `orvalis_filial_id`,
 * while 5 is the branch's own `id`.
 */
const branch = of({
  success: true,
  data: { filial: { id: 5, orvalis_filial_id: 90 }, localizacaoArquivos: [], parametros: {} },
});

describe('the app record', () => {
  const getAplicativo = vi.fn<(id: number) => Observable<unknown>>();
  const getAplicativoFromOrvalisFilialId = vi.fn<(id: number) => Observable<unknown>>();
  const getFilial = vi.fn<(id: number) => Observable<unknown>>();
  let facade: AplicativoFacade;
  let navigate: ReturnType<typeof vi.spyOn>;

  // Can be called again within a test for a second start; the reset discards the earlier injector,
  // so `facade` and `navigate` are replaced along with it.
  const setUp = (environment: object = { idAplicativo: 149 }) => {
    TestBed.resetTestingModule().configureTestingModule({
      imports: [AplicativoStoreModule],
      providers: [
        provideStore(),
        provideRouter([]),
        { provide: ENVIRONMENT, useValue: environment },
        {
          provide: AplicativoApiService,
          useValue: { getAplicativo, getAplicativoFromOrvalisFilialId },
        },
        {
          provide: OmnichannelApiService,
          useValue: { getFilialPorOrvalisFilialId: getFilial },
        },
      ],
    });
    facade = TestBed.inject(AplicativoFacade);
    // Replaced because the router has no routes here, and the error screens' addresses would not
    // match.
    navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  };

  // Both ways of asking for the app record get the same answer, so a test need not care which one
  // is used.
  const services = (aplicativo$: Observable<unknown>, filial$: Observable<unknown>) => {
    getAplicativo.mockReturnValue(aplicativo$);
    getAplicativoFromOrvalisFilialId.mockReturnValue(aplicativo$);
    getFilial.mockReturnValue(filial$);
  };

  beforeEach(() => {
    vi.resetAllMocks();
    // The default is a healthy service. It must be set after the reset, which strips the mocks of
    // their return values.
    services(accepts(record(90)), branch);
    setUp();
  });

  it('brings its branch, also as an expired copy', async () => {
    facade.init();
    expect(getFilial).toHaveBeenCalledWith(90);
    expect((await firstValueFrom(facade.aplicativo$))?.fromCache).toBeUndefined();

    // Moves the date 25 hours on, past the life of a copy. Only Date is faked, so promises and
    // timeouts keep running.
    vi.useFakeTimers({ now: Date.now() + 25 * HOUR, toFake: ['Date'] });
    services(fails(500), branch);
    // The new store is empty and the service now fails, so the record below can come from the
    // stored copy alone. An expired copy is still good enough to start with.
    setUp();
    facade.init();
    expect((await firstValueFrom(facade.aplicativo$))?.fromCache).toBe(true);
    // One branch request for each of the two starts.
    expect(getFilial).toHaveBeenCalledTimes(2);
  });

  // Each row gives the answer, whether the phone is online, and the expected address, `rota` and
  // status. Refused records show status 200 because the request itself worked; the offline row
  // expects no state at all.
  it.each([
    ['names no branch', accepts(record()), true, ['/manutencao', 'app', 200]],
    ['names several', accepts(record(90, 91)), true, ['/manutencao', 'app', 200]],
    ['is refused', of({ success: false }), true, ['/manutencao', 'app', 200]],
    ['fails', fails(500), true, ['/manutencao', 'app', 500]],
    ['can’t be reached', fails(0), false, ['/sem-conexao', undefined, undefined]],
  ])('that %s opens no shop', async (_, aplicativo$, online, expected) => {
    // Spied on before `init`, as the failure effect asks for the connection as soon as the load
    // has failed.
    vi.spyOn(TestBed.inject(NetworkService), 'isNotConnection').mockResolvedValue(!online);
    services(aplicativo$, branch);
    facade.init();
    // Navigation follows an awaited connection check, so it has not happened yet when `init`
    // returns.
    await eventually(() => expect(navigate).toHaveBeenCalledOnce());
    const [address, extras] = navigate.mock.calls[0] as [
      string,
      { state: Record<string, unknown> }?,
    ];
    expect([address, extras?.state['rota'], extras?.state['error']]).toEqual(expected);
    expect(getFilial).not.toHaveBeenCalled();
    expect(await firstValueFrom(facade.hasError$)).toBe(true);
  });

  it('is not asked for without an id', async () => {
    // An environment without `idAplicativo` makes the effect fail before any request is sent.
    setUp({});
    facade.init();
    expect(getAplicativo).not.toHaveBeenCalled();
    expect(await firstValueFrom(facade.error$)).toBe('ID do aplicativo não encontrado.');
  });

  it('demands an update of builds that are too old', async () => {
    const update = TestBed.inject(AppUpdateService);
    // Any number other than 0 would do: it has to be truthy for the second check to run.
    vi.spyOn(update, 'getVersaoMinimaPlataforma').mockReturnValue(41);
    vi.spyOn(update, 'possuiVersaoObrigatoriaDisponivel').mockResolvedValue(true);
    facade.init();
    await eventually(async () => expect(await firstValueFrom(update.openDialog$)).toBe(true));
  });

  describe('checked while it is a copy', () => {
    // Leaves the app running on copies of the given age. The first start, dated back by `age`,
    // succeeds and stores them; the second, at the present time, fails and falls back on them.
    // With 25 * HOUR the copies are 90,000,000 ms old. `environment` applies to the second start.
    const openWithCopies = (age: number, environment?: object) => {
      const agora = Date.now();
      vi.useFakeTimers({ now: agora - age, toFake: ['Date'] });
      facade.init();
      vi.setSystemTime(agora);
      services(fails(500), fails(500));
      setUp(environment);
      facade.init();
      // Forgets the calls of both starts but keeps the failing answer, so later counts cover the
      // check alone.
      getAplicativo.mockClear();
    };

    // A copy of 2 hours is still valid and one of 25 is not. In the last row the app record is
    // renewed but the branch's copy stays 25 hours old, and one expired copy is enough to fail the
    // check.
    it.each([
      ['2 hours old, services still down', 2, fails(500), fails(500), true],
      ['25 hours old, services still down', 25, fails(500), fails(500), false],
      ['25 hours old, services back', 25, accepts(record(90)), branch, true],
      ['25 hours old, branch still missing', 25, accepts(record(90)), fails(500), false],
    ])('%s', async (_, hours, aplicativo$, filial$, valid) => {
      openWithCopies(hours * HOUR);
      // The promise never settles, so the dialog stays open and no navigation follows.
      const dialog = vi
        .spyOn(TestBed.inject(DialogService), 'perguntar')
        .mockReturnValue(new Promise(() => undefined));
      services(aplicativo$, filial$);
      expect(await TestBed.inject(CacheUtilsService).checkAplicativoFilialCache()).toBe(valid);
      expect(dialog).toHaveBeenCalledTimes(valid ? 0 : 1);
    });

    it('waits for the branch that the new record asks for', async () => {
      openWithCopies(25 * HOUR);
      // The branch answers 20 ms after it is asked for. A check that ended with the app record
      // would still find the 25-hour-old branch copy and return false.
      const late = new Observable((subscriber) => {
        setTimeout(() => branch.subscribe(subscriber), 20);
      });
      services(accepts(record(90)), late);
      expect(await TestBed.inject(CacheUtilsService).checkAplicativoFilialCache()).toBe(true);
      expect(TestBed.inject(FilialFacade).filial?.fromCache).toBeUndefined();
    });

    // The last two columns count requests by app id and by branch id: exactly one of them is made.
    it.each([
      ['the storefront', undefined, 1, 0],
      ['a storefront that knows its maker’s id', 90, 0, 1],
    ])('asks as %s', async (_, orvalisFilialId, byApp, byBranch) => {
      openWithCopies(HOUR, { idAplicativo: 149, isApp: false });
      // Set after the start, so it affects the check and not the loading of the copies.
      if (orvalisFilialId) TestBed.inject(EnvironmentService).setOrvalisFilialId(orvalisFilialId);
      await TestBed.inject(CacheUtilsService).checkAplicativoFilialCache();
      expect(getAplicativo).toHaveBeenCalledTimes(byApp);
      expect(getAplicativoFromOrvalisFilialId).toHaveBeenCalledTimes(byBranch);
    });

    it('asks nothing for fresh records', async () => {
      facade.init();
      expect(await TestBed.inject(CacheUtilsService).checkAplicativoFilialCache()).toBe(true);
      // The single call is the one made by `init`; the check returned before asking again.
      expect(getAplicativo).toHaveBeenCalledOnce();
    });
  });
});
