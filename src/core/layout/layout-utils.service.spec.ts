/*
 * Checks which layout predicates hold for a window size, letter size, browser and app flag, and
 * that subscribers hear of a resize. Each test goes through `setup`, which prepares the page and
 * the browser before it injects the service; after that, `resize` moves the same service to
 * another width.
 */
import { TestBed } from '@angular/core/testing';
import { IsApp } from '../settings/tokens';
import { LayoutUtilsService } from './layout-utils.service';

const DESKTOP = 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) Chrome/140.0.0.0 Safari/537.36';
/**
 * "Mobile" stands here too, but no "Firefox" follows it, so the agent counts as a tablet and not
 * as a phone.
 */
const IPAD =
  'Mozilla/5.0 (iPad; CPU OS 12_2 like Mac OS X) Version/12.1 Mobile/15E148 Safari/604.1';
const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) Mobile/15E148 Safari/604.1';
const ANDROID = 'Mozilla/5.0 (Linux; Android 15; K) Chrome/140.0.0.0 Mobile Safari/537.36';
/**
 * Differs from the phone above only by the missing "Mobile", on which both patterns for Android
 * turn.
 */
const ANDROID_TABLET = 'Mozilla/5.0 (Linux; Android 15; K) Chrome/140.0.0.0 Safari/537.36';

/**
 * The sizes are replaced before the event goes out, because the service's listener reads them
 * while it is dispatched.
 */
function resize(width: number, height = 700) {
  vi.stubGlobal('innerWidth', width);
  vi.stubGlobal('innerHeight', height);
  window.dispatchEvent(new Event('resize'));
}

function setup({
  width = 1280,
  height = 700,
  userAgent = DESKTOP,
  isApp = false,
  letterSize = '',
}) {
  // Letter size and window size must stand before the injection: the service reads both as it is
  // created, and later only on a resize.
  document.documentElement.style.fontSize = letterSize;
  resize(width, height);
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent);
  TestBed.configureTestingModule({ providers: isApp ? [{ provide: IsApp, useValue: true }] : [] });
  return TestBed.inject(LayoutUtilsService);
}

/**
 * The filter below keeps this order, so the names in each expected row must follow it.
 */
const PREDICATES = [
  'isMobile',
  'isDesktop',
  'isTablet',
  'isTabletLandscape',
  'isTabletPortrait',
  'isDesktopResponsive',
  'isDesktopWithoutScreenWidth',
] as const;

describe('LayoutUtilsService', () => {
  // The letter size is set on the page itself, which outlives the test bed, and would move the
  // breakpoint of the next test.
  afterEach(() => {
    document.documentElement.style.fontSize = '';
    vi.restoreAllMocks();
  });

  // With letters of 16px the limit is 64 × 16 = 1024: a width of 1025 is wide, 1024 is not.
  // Letters of 32px move it to 2048, so 1440 is narrow and 2049 wide. A tablet needs at least 768,
  // and a square window is neither landscape nor portrait.
  it.each([
    [{ width: 1025 }, ['isDesktop', 'isDesktopWithoutScreenWidth']],
    [{ width: 1024 }, ['isMobile', 'isDesktopResponsive', 'isDesktopWithoutScreenWidth']],
    [{ width: 1200, userAgent: ANDROID }, ['isMobile', 'isDesktop', 'isDesktopWithoutScreenWidth']],
    [
      { width: 1024, userAgent: IPAD },
      [
        'isMobile',
        'isTablet',
        'isTabletLandscape',
        'isDesktopResponsive',
        'isDesktopWithoutScreenWidth',
      ],
    ],
    [
      { width: 768, height: 1024, userAgent: ANDROID_TABLET },
      [
        'isMobile',
        'isTablet',
        'isTabletPortrait',
        'isDesktopResponsive',
        'isDesktopWithoutScreenWidth',
      ],
    ],
    [
      { width: 800, height: 800, userAgent: IPAD },
      ['isMobile', 'isTablet', 'isDesktopResponsive', 'isDesktopWithoutScreenWidth'],
    ],
    [
      { width: 767, userAgent: IPAD },
      ['isMobile', 'isDesktopResponsive', 'isDesktopWithoutScreenWidth'],
    ],
    [
      { width: 1440, letterSize: '32px' },
      ['isMobile', 'isDesktopResponsive', 'isDesktopWithoutScreenWidth'],
    ],
    [{ width: 2049, letterSize: '32px' }, ['isDesktop', 'isDesktopWithoutScreenWidth']],
    [{ width: 1280, isApp: true }, ['isMobile']],
    [{ width: 800, userAgent: IPAD, isApp: true }, ['isMobile']],
  ])('with %j only %j hold', (circumstances, expected) => {
    const service = setup(circumstances);
    expect(PREDICATES.filter((name) => service[name]())).toEqual(expected);
  });

  it.each([
    [IPHONE, true],
    [ANDROID, true],
    ['Mozilla/5.0 (Mobile; Nokia 8110 4G; rv:48.0) Gecko/48.0 Firefox/48.0 KAIOS/2.5', true],
    ['Nokia6310i/1.0 (5.52) Profile/MIDP-1.0', true],
    ['Opera/9.80 (J2ME/MIDP; Opera Mini/9.80; U; en) Presto/2.12', true],
    [ANDROID_TABLET, false],
    [DESKTOP, false],
    ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Version/18.0 Safari/605.1.15', false],
    ['Mozilla/5.0 (X11; Linux x86_64; rv:140.0) Gecko/20100101 Firefox/140.0', false],
  ])('%s is a phone: %s', (userAgent, isPhone) => {
    expect(setup({ userAgent }).isMobileUserAgent()).toBe(isPhone);
  });

  // The platform is read at each call, so the same service changes its answer once the getter is
  // replaced.
  it('asks the platform for iOS, not the user agent', () => {
    const service = setup({ userAgent: IPHONE });
    expect(service.isIos()).toBe(false);
    vi.spyOn(navigator, 'platform', 'get').mockReturnValue('iPhone');
    expect(service.isIos()).toBe(true);
  });

  // Each subscription starts with its own answer: the late one joins at 800 and begins with false,
  // without the true of 1280 that the early one got.
  it('tells subscribers the answer of now, and again after each resize', () => {
    const { isDesktop$ } = setup({ width: 1280 });
    const early: boolean[] = [];
    const late: boolean[] = [];
    isDesktop$.subscribe((answer) => early.push(answer));
    resize(800);
    isDesktop$.subscribe((answer) => late.push(answer));
    resize(1300);
    expect(early).toEqual([true, false, true]);
    expect(late).toEqual([false, true]);
  });
});
