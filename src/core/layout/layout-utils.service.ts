import { computed, DOCUMENT, inject, Service, signal } from '@angular/core';
import { map, startWith, Subject } from 'rxjs';
import { IsApp } from '../settings/tokens';

/**
 * In letters of the browser's own size, as "width > 64em" in the style sheets: who reads large
 * letters needs wider columns, and gets one of them rather than two that don't fit.
 */
const DESKTOP_BREAKPOINT = 64;
const SMALLEST_TABLET = 768;

/** Android names phones by "Mobile"; tablets leave it out. */
const TABLET_AGENT = /iPad|Android(?!.*Mobile)/i;
/** Phones, e-book readers, and the feature phones that begin with their maker's name. */
const MOBILE_AGENT =
  /(android|bb\d+|meego).+mobile|mobile.+firefox|iphone|ipod|blackberry|iemobile|windows (ce|phone)|opera m(ob|in)i|kaios|kindle|maemo|midp|netfront|palm|symbian|up\.browser|^(alcatel|lg[-/]|mot-|nokia|samsung-|sonyericsson|zte)/i;
const IOS_PLATFORM = /iP(hone|od|ad)/;

/**
 * Which layout applies at this moment. The answers read signals, so that templates that ask follow
 * the window.
 */
@Service()
export class LayoutUtilsService {
  private readonly isApp = inject(IsApp);
  /** None where the program runs outside a browser. */
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly screenWidth = signal(this.window?.innerWidth ?? 0);
  private readonly screenHeight = signal(this.window?.innerHeight ?? 0);
  private readonly letterSize = signal(this.readLetterSize());
  private readonly isWide = computed(
    () => this.screenWidth() > DESKTOP_BREAKPOINT * this.letterSize(),
  );
  private readonly resized = new Subject<void>();

  /** The answer of now to each new subscriber, and again after each resize. */
  readonly isDesktop$ = this.resized.pipe(
    startWith(undefined),
    map(() => this.isDesktop()),
  );
  readonly isTablet$ = this.resized.pipe(
    startWith(undefined),
    map(() => this.isTablet()),
  );

  constructor() {
    const window = this.window;
    window?.addEventListener('resize', () => {
      this.screenWidth.set(window.innerWidth);
      this.screenHeight.set(window.innerHeight);
      this.letterSize.set(this.readLetterSize());
      this.resized.next();
    });
  }

  /** Also in a wide window, when the browser is a phone's. */
  isMobile() {
    return this.isApp || !this.isWide() || this.isMobileUserAgent();
  }

  isDesktop() {
    return !this.isApp && this.isWide();
  }

  isTablet() {
    return (
      this.isDesktopResponsive() &&
      this.screenWidth() >= SMALLEST_TABLET &&
      this.isTabletUserAgent()
    );
  }

  isTabletLandscape() {
    return this.isTablet() && this.screenWidth() > this.screenHeight();
  }

  isTabletPortrait() {
    return this.isTablet() && this.screenHeight() > this.screenWidth();
  }

  isTabletUserAgent() {
    return TABLET_AGENT.test(this.userAgent());
  }

  isMobileUserAgent() {
    return MOBILE_AGENT.test(this.userAgent());
  }

  /** The web storefront in a narrow window. */
  isDesktopResponsive() {
    return !this.isApp && !this.isWide();
  }

  /** The web storefront at any width. */
  isDesktopWithoutScreenWidth() {
    return !this.isApp;
  }

  isIos() {
    return IOS_PLATFORM.test(this.window?.navigator.platform ?? '');
  }

  private readLetterSize() {
    const page = this.window?.document.documentElement;
    return page ? parseFloat(getComputedStyle(page).fontSize) : 16;
  }

  private userAgent() {
    const navigator = this.window?.navigator;
    return navigator?.userAgent || navigator?.vendor || '';
  }
}
