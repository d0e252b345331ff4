import { DOCUMENT, inject, injectAsync, Service, Type } from '@angular/core';
import { NavigationError, NavigationStart, Router } from '@angular/router';
import { describeFailure } from '@core/failures/failure';
import { navigationSettled } from '@core/navigation/navigation-settled';
import { stillOpen } from '@core/navigation/still-open';
import { MessageService } from '@ui/message/message.service';
import { filter, firstValueFrom, map } from 'rxjs';
import { NetworkService } from '../phone/network.service';

/** The program's first file, which has another name in each release. */
const PROGRAM = /\bmain(-[\w-]+)?\.js/;

/** A shop that takes longer to answer can't be reached. */
const LONGEST_WAIT = 10_000;

/** While a release spreads, a host may name it and still send the program before. */
const SPREADING = 60_000;

const findProgram = (text: string) => PROGRAM.exec(text)?.[0];

const NO_CONNECTION = describeFailure({ status: 0, error: null });

/** Where the customer goes on with a new release. */
type Page = () => string | Promise<string>;

/**
 * Code that is fetched when it is needed: pages, what handles an action, what opens over a page. A
 * release takes the files of the former program away: then the shop goes on with the new one, where
 * the customer is or wanted to go.
 */
@Service()
export class LateCodeService {
  private readonly document = inject(DOCUMENT);
  private readonly router = inject(Router);
  private readonly messages = inject(MessageService);
  private readonly network = inject(NetworkService);

  private readonly running = findProgram(
    [...this.document.scripts].map(({ src }) => src).join(' '),
  );
  /** The release that this tab went on with last. Its name keeps that, also without storage. */
  private readonly followed = window.name;
  /** Some browsers ask for a file only once, and remember that it could not be had. */
  private hasMissed = false;
  private missingPage?: NavigationError;
  /** The new release is on its way. */
  private isLeaving = false;

  constructor() {
    this.router.events
      .pipe(filter((event) => event instanceof NavigationError))
      .subscribe((event) => void this.reopen(event));
  }

  /** For a press. Nothing, if the code can't be had: the customer knows by then, and may press again. */
  async fetch<T>(load: () => Promise<T>): Promise<T | undefined> {
    try {
      return await load();
    } catch {
      await this.followRelease(this.getPage);
      this.messages.openErrorMessage(NO_CONNECTION);
      return undefined;
    }
  }

  /**
   * For a press to come: fetched now. A step that can't be repeated asks for what follows it, and is
   * not taken without.
   */
  ahead<T>(load: () => Promise<T>): () => Promise<T | undefined> {
    load().catch(() => undefined);
    return () => this.fetch(load);
  }

  /** For what the shop can't do without: asked for until it is there. */
  async insist<T>(load: () => Promise<T>, page: Page = this.getPage): Promise<T> {
    for (let failures = 1; ; failures++) {
      try {
        return await load();
      } catch {
        await this.followRelease(page);
        await firstValueFrom(this.network.worthAnotherTry$(failures));
      }
    }
  }

  /** A page opens by itself once the connection is back, unless the customer has gone elsewhere. */
  private async reopen(event: NavigationError) {
    const { router } = this;
    this.missingPage = event;
    const { extras } = router.currentNavigation() ?? {};
    const canBeReached = await this.followRelease(() => event.url);
    this.messages.openErrorMessage('Não foi possível abrir a página. Tente novamente.');
    if (canBeReached) return;
    // In the place of a first page that could not be opened comes the start page.
    if (router.currentNavigation()) await firstValueFrom(navigationSettled(router));
    const isOpen = stillOpen(router);
    const isWanted = () => isOpen() && this.missingPage === event;
    for (let failures = 1; isWanted(); failures++) {
      await firstValueFrom(this.network.worthAnotherTry$(failures));
      if (!isWanted() || !(await this.getReleased(event.url))) continue;
      if (isWanted()) void router.navigateByUrl(event.url, extras);
      return;
    }
  }

  /**
   * Goes on with another program, if that is why code is missing. Tells otherwise whether the shop
   * can be reached.
   */
  private async followRelease(page: Page): Promise<boolean> {
    const asked = this.getPage();
    const released = await this.getReleased(asked);
    const isOther = released !== this.running || this.hasMissed;
    this.hasMissed = !released;
    const isSent =
      released === this.running || released !== this.followed || performance.now() > SPREADING;
    if (!released || !isOther || !isSent) return !!released;
    const address = await page();
    if (address !== asked && (await this.getReleased(address)) !== released) return true;
    window.name = released;
    // A page that the customer has asked for goes before the one on screen.
    if (!this.isLeaving || page !== this.getPage) this.document.location.assign(address);
    this.isLeaving = true;
    return new Promise(() => undefined);
  }

  /** The program that the shop has now at this address. None while it can't be reached. */
  private async getReleased(address: string) {
    const headers = { Accept: 'text/html' };
    const signal = AbortSignal.timeout(LONGEST_WAIT);
    const start = await fetch(address, { cache: 'no-cache', headers, signal })
      .then((answer) => answer.text())
      .catch(() => '');
    return findProgram(start);
  }

  /** For code that nobody has pressed for: the new release doesn't take away what is being typed. */
  readonly nextPage: Page = () =>
    firstValueFrom(
      this.router.events.pipe(
        filter((event) => event instanceof NavigationStart),
        map(({ url }) => url),
      ),
    );

  /** The one that is opening, or else the one on screen. */
  private getPage = () => String(this.router.currentNavigation()?.extractedUrl ?? this.router.url);
}

/** A service whose code comes with its first use, however long that takes. */
export function lateService<T>(load: () => Promise<Type<T>>): () => Promise<T> {
  const code = inject(LateCodeService);
  return injectAsync(() => code.insist(load));
}
