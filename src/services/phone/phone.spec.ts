/*
 * Checks the services that stand between the program and the phone's plug-ins, without a phone.
 * The set-up functions take a full set of plug-ins, lay spies over those that the tested service
 * calls, and hand the result to a test module. A test then compares the service's answers with
 * what the spies were asked. Set-up has to come before the service is injected, because a service
 * takes its plug-ins when it is created. The network test needs no set-up of its own and drives
 * the window instead.
 */
import { TestBed } from '@angular/core/testing';
import { Plataforma } from '@core/enums';
import { ENVIRONMENT } from '@core/settings/environment';
import { EnvironmentService } from '@core/settings/environment.service';
import { IsApp } from '@core/settings/tokens';
import { DialogService } from '@ui/dialog/dialog.service';
import { Subject } from 'rxjs';
import { eventually } from '../../testing/eventually';
import { AppUpdateService } from './app-update.service';
import { BiometricsService } from './biometrics.service';
import { browserPlugins } from './browser-plugins';
import { NetworkService } from './network.service';
import { PhonePlugins } from './phone-plugins';
import { ShareService } from './share.service';

const LINK = { title: '', text: 'Minha lista', url: 'https://loja/l/1', dialogTitle: 'Enviar' };

function setUp(isApp: boolean, share = vi.fn().mockResolvedValue(undefined)) {
  // A second call in one test starts from the set that the first call provided, and only `share`
  // is new.
  const plugins = { ...TestBed.inject(PhonePlugins), share: { share } };
  // Injecting the plug-ins has already instantiated the test module, and an instantiated module
  // refuses further configuration, so it is reset first.
  TestBed.resetTestingModule().configureTestingModule({
    providers: [
      { provide: ENVIRONMENT, useValue: { isApp, domainKey: 'loja.com.br' } },
      { provide: PhonePlugins, useValue: plugins },
    ],
  });
  return share;
}

describe('ShareService', () => {
  it('opens the share sheet in the app only, and a closed sheet is no failure', async () => {
    const inBrowser = setUp(false);
    await TestBed.inject(ShareService).shareLink(LINK);
    expect(inBrowser).not.toHaveBeenCalled();

    // The rejection stands for a closed sheet. Were it not swallowed by `shareLink`, the next
    // await would throw and fail the test.
    const inApp = setUp(true, vi.fn().mockRejectedValue(new Error('Share canceled')));
    await TestBed.inject(ShareService).shareLink(LINK);
    expect(inApp).toHaveBeenCalledWith(LINK);
  });

  // The first row ends in a slash, which must not be doubled before "lista/1". Without a site, a
  // browser falls back on its own origin and the app on the domain key, because a page inside the
  // app's shell has no public origin to share.
  it.each([
    [false, 'https://www.loja.com.br/', 'https://www.loja.com.br/lista/1'],
    [false, undefined, `${location.origin}/lista/1`],
    [true, undefined, 'https://loja.com.br/lista/1'],
  ])('finds a page of the storefront (app: %s, site: %s)', (isApp, site, link) => {
    setUp(isApp);
    expect(TestBed.inject(ShareService).getLink(site, 'lista/1')).toBe(link);
  });

  it('tells whether the clipboard took the text', async () => {
    setUp(false);
    // The two calls below use up these answers in order: the first gives true, and the rejected
    // second one gives false instead of an exception.
    const writeText = vi.fn().mockResolvedValueOnce(undefined).mockRejectedValueOnce('refused');
    vi.stubGlobal('navigator', { clipboard: { writeText } });
    const service = TestBed.inject(ShareService);
    expect(await service.shareLinkOnDesktop('ABC')).toBe(true);
    expect(await service.shareLinkOnDesktop('ABC')).toBe(false);
  });
});

it('NetworkService follows the browser until a listener is removed', async () => {
  // `onLine` is a getter, hence the third argument. The event itself carries no state, so the
  // mocked value has to be in place before it is dispatched.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const network = TestBed.inject(NetworkService);
  const listener = vi.fn();
  const { remove } = await network.addListener('networkStatusChange', listener);
  window.dispatchEvent(new Event('offline'));
  expect(listener).toHaveBeenCalledWith({ connected: false, connectionType: 'none' });
  expect(await network.isNotConnection()).toBe(true);

  await remove();
  online.mockReturnValue(true);
  window.dispatchEvent(new Event('online'));
  // One call is the offline event's. A second would mean that the removed listener had still heard
  // the online event, although the status below does follow the change.
  expect(listener).toHaveBeenCalledOnce();
  expect(await network.isNotConnection()).toBe(false);
});

describe('BiometricsService', () => {
  const pair = { username: 'ana', password: 'segredo' };
  // The service tells failures apart by `code`, which is text here and not a number.
  const recusa = (code: string) => Object.assign(new Error(), { code });

  // Starts from the browser's plug-ins, so methods without a spy still exist. The spies are
  // returned so that a test can change a single answer after the module is configured.
  function setUpBiometrics(isAvailable: boolean, biometryType: number, isApp = true) {
    const plugins = browserPlugins();
    const biometrics = {
      ...plugins.biometrics,
      isAvailable: vi.fn().mockResolvedValue({ isAvailable, biometryType }),
      getCredentials: vi.fn().mockResolvedValue(pair),
      verifyIdentity: vi.fn().mockResolvedValue(undefined),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: IsApp, useValue: isApp },
        { provide: EnvironmentService, useValue: { getHost: () => 'loja' } },
        { provide: PhonePlugins, useValue: { ...plugins, biometrics } },
      ],
    });
    return biometrics;
  }

  // The expected pair is [isAvailable, isAvailableButNotSet]. Type 3 with no availability means
  // that a finger can still be added, while types 0 and 7 give false twice, so a missing
  // availability alone doesn't decide the second answer.
  it.each([
    ['a finger is known', true, 3, [true, false]],
    ['a sensor knows no finger yet', false, 3, [false, true]],
    ['there is no sensor', false, 0, [false, false]],
    ['there is a screen lock only', false, 7, [false, false]],
  ])('tells when %s', async (_, isAvailable, type, expected) => {
    setUpBiometrics(isAvailable, type);
    const service = TestBed.inject(BiometricsService);
    expect([await service.isAvailable(), await service.isAvailableButNotSet()]).toEqual(expected);
    expect(await service.login()).toEqual(isAvailable ? pair : undefined);
  });

  it('asks again after a finger that was not recognised, and not after a refusal', async () => {
    const { verifyIdentity } = setUpBiometrics(true, 3);
    const service = TestBed.inject(BiometricsService);
    // Only the first question fails; the next one gets the default answer and succeeds, which
    // makes two calls and a login.
    verifyIdentity.mockRejectedValueOnce(recusa('10'));
    expect(await service.login()).toEqual(pair);
    expect(verifyIdentity).toHaveBeenCalledTimes(2);
    // If the service asked again after this code, the default answer would let the login through,
    // so an undefined result proves that it stopped.
    verifyIdentity.mockRejectedValueOnce(recusa('16'));
    expect(await service.login()).toBeUndefined();
  });

  it('asks nothing when nothing is kept, or outside the app', async () => {
    const { getCredentials, verifyIdentity } = setUpBiometrics(true, 3);
    getCredentials.mockRejectedValue(new Error('none'));
    expect(await TestBed.inject(BiometricsService).login()).toBeUndefined();
    expect(verifyIdentity).not.toHaveBeenCalled();

    // The service injected above has instantiated the module, and the second set-up can only
    // configure a fresh one.
    TestBed.resetTestingModule();
    const { isAvailable } = setUpBiometrics(true, 3, false);
    expect(await TestBed.inject(BiometricsService).setCredentials('ana', 'x')).toBe(false);
    expect(isAvailable).not.toHaveBeenCalled();
  });
});

describe('AppUpdateService', () => {
  const dialogClick = new Subject<boolean>();
  const openDialog = vi.fn();
  const openAppStore = vi.fn();
  const openUrl = vi.fn();

  // The spies are shared by the whole block, so their calls are cleared here, or the counts of one
  // test would run into the next. Without further arguments the store reports 2 and the installed
  // build is 40.
  function setUpUpdate(platform: Plataforma, updateAvailability = 2, build = '40') {
    vi.clearAllMocks();
    const plugins = browserPlugins();
    TestBed.configureTestingModule({
      providers: [
        { provide: DialogService, useValue: { openDialog, dialogClick } },
        {
          provide: PhonePlugins,
          useValue: {
            ...plugins,
            platform,
            app: { ...plugins.app, getInfo: async () => ({ build }) },
            appLauncher: { canOpenUrl: async () => ({ value: true }), openUrl },
            appUpdate: { getAppUpdateInfo: async () => ({ updateAvailability }), openAppStore },
          },
        },
      ],
    });
    return TestBed.inject(AppUpdateService);
  }

  // The minimum is 41. Build 40 has to go only while the store reports 2; build 41 meets the
  // minimum, and "beta" can't be compared with a number, so neither is forced out.
  it.each([
    [2, '40', true],
    [2, '41', false],
    [2, 'beta', false],
    [1, '40', false],
  ])(
    'with the store reporting %i, build %s has to go: %s',
    async (availability, build, expected) => {
      const service = setUpUpdate(Plataforma.ANDROID, availability, build);
      const versao = service.getVersaoMinimaPlataforma({ filiais: [], versao_min_android: 41 });
      expect(await service.possuiVersaoObrigatoriaDisponivel(versao ?? NaN)).toBe(expected);
    },
  );

  // Two presses have to give exactly two openings. A second subscription made by the second
  // `showUpdateDialog` would give four.
  it('asks once for the update, and every press opens the store', () => {
    const service = setUpUpdate(Plataforma.ANDROID);
    service.showUpdateDialog();
    service.showUpdateDialog();
    expect(openDialog).toHaveBeenCalledOnce();
    dialogClick.next(true);
    dialogClick.next(true);
    expect(openAppStore).toHaveBeenCalledTimes(2);
  });

  // Without the app's id there is no store address to open, so no dialog appears. With "123" the
  // id ends up in the link, which is awaited because the launcher answers through promises.
  it('shows an iPhone no question that it could not answer', async () => {
    const service = setUpUpdate(Plataforma.IOS);
    service.showUpdateDialog();
    expect(openDialog).not.toHaveBeenCalled();
    service.showUpdateDialog('123');
    dialogClick.next(true);
    await eventually(() =>
      expect(openUrl).toHaveBeenCalledWith({ url: 'itms-apps://itunes.apple.com/app/id123' }),
    );
  });
});
