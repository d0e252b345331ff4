import { Location } from '@angular/common';
import {
  Component,
  ElementRef,
  HostAttributeToken,
  inject,
  NgZone,
  ViewChild,
  ViewContainerRef,
} from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { beginAtTitle } from '@core/dom/begin-at-title';
import { Place } from '@core/dom/place';
import { PageChangeService } from '@core/navigation/page-change.service';
import { IonRouterOutlet, NavController } from '@ionic/angular/common';
import { playPageTransition } from './page-transition';

interface Change {
  /** None for a page that only takes the place of another. */
  direction?: 'forward' | 'back';
  duration?: number;
}

interface Scrolled {
  element: Element;
  left: number;
  top: number;
}

const SCROLLING_KEYS = [' ', 'PageDown', 'PageUp', 'End', 'Home', 'ArrowDown', 'ArrowUp'];

/**
 * Changes pages for the library's page stack. The element that comes with the library does it too,
 * with 80 kB of gestures and styles that this shop doesn't use.
 */
class PageOutletElement extends HTMLElement {
  /** What was in use on the pages beneath the one on screen. */
  private readonly used = new WeakMap<HTMLElement, Place>();
  private inUse?: HTMLElement | null;
  /** How far lists and carousels on the pages beneath had been scrolled: WebKit forgets it. */
  private readonly scrolled = new WeakMap<HTMLElement, Scrolled[]>();
  private readonly scrolling = new Set<Element>();

  constructor() {
    super();
    const onScroll = ({ target }: Event) => this.scrolling.add(target as Element);
    this.addEventListener('scroll', onScroll, { capture: true, passive: true });
    // Text fields would bring the phone's keyboard up again.
    this.addEventListener('focusin', ({ target }) => {
      this.inUse = (target as HTMLElement).closest<HTMLElement>('a, button');
    });
  }

  private readonly onKeydown = ({ key, target }: KeyboardEvent) => {
    if (SCROLLING_KEYS.includes(key)) this.letScroll(target as HTMLElement, key);
  };

  connectedCallback() {
    document.addEventListener('keydown', this.onKeydown);
  }

  disconnectedCallback() {
    document.removeEventListener('keydown', this.onKeydown);
  }

  async commit(entering: HTMLElement, leaving: HTMLElement | undefined, change: Change) {
    const back = change.direction === 'back';
    entering.style.zIndex = back ? '99' : '101';
    entering.removeAttribute('aria-hidden');
    entering.classList.remove('ion-page-hidden');
    entering.inert = false;
    if (leaving) this.close(leaving);
    this.scrollBack(entering);

    announce('Will', entering, leaving);
    entering.classList.remove('ion-page-invisible');
    if (leaving && change.duration !== 0) await playPageTransition(entering, leaving, back);
    if (leaving) this.takeFocusAlong(entering, leaving);
    announce('Did', entering, leaving);
    return true;
  }

  /** The document is as high as the window: where nothing is in use, the page on screen scrolls. */
  private letScroll(target: HTMLElement, key: string) {
    // Of these keys the links and buttons around the pages take one at most.
    const isAround =
      !this.contains(target) &&
      this.parentElement?.contains(target) &&
      target.matches(key === ' ' ? 'a' : 'a, button');
    const isInUse =
      target !== document.body && !isAround && (!this.contains(target) || target.tabIndex >= 0);
    const content = this.querySelector<HTMLElement>('.orv-page-content:not([inert], [inert] *)');
    if (isInUse || !content || content.contains(target)) return;
    Object.assign(content, { tabIndex: -1 }).style.outline = 'none';
    content.focus({ preventScroll: true });
  }

  /** From the moment the next page is there, this one takes no more input. */
  private close(leaving: HTMLElement) {
    leaving.style.zIndex = '100';
    if (this.inUse && leaving.contains(this.inUse)) this.used.set(leaving, new Place(this.inUse));
    leaving.inert = true;
    const scrolled = [...this.scrolling].filter((element) => leaving.contains(element));
    this.scrolled.set(
      leaving,
      scrolled.map((element) => ({ element, left: element.scrollLeft, top: element.scrollTop })),
    );
    this.scrolling.clear();
  }

  private scrollBack(entering: HTMLElement) {
    for (const { element, left, top } of this.scrolled.get(entering) ?? []) {
      element.scrollTo({ left, top, behavior: 'instant' });
      this.scrolling.add(element);
    }
  }

  /** Keyboards and screen readers go on at the new page's title, and later where they had been. */
  private takeFocusAlong(entering: HTMLElement, leaving: HTMLElement) {
    const { activeElement, body } = document;
    if (activeElement !== body && !leaving.contains(activeElement)) return;
    const used = this.used.get(entering);
    if (used) used.focus();
    else beginAtTitle(entering);
  }
}

/** Pages hear of their coming and going by these events. */
function announce(when: 'Will' | 'Did', entering: HTMLElement, leaving?: HTMLElement) {
  leaving?.dispatchEvent(new CustomEvent(`ionView${when}Leave`));
  entering.dispatchEvent(new CustomEvent(`ionView${when}Enter`));
}

if (!customElements.get('orv-page-outlet')) {
  customElements.define('orv-page-outlet', PageOutletElement);
}

/** The stack of pages: those beneath the one on screen stay alive for the way back. */
@Component({
  selector: 'orv-page-outlet',
  template: '<ng-container #outletContent />',
  styles: ':host { display: block; position: absolute; inset: 0; overflow: hidden; z-index: 0; }',
})
export class PageOutletComponent extends IonRouterOutlet {
  /** The library creates the pages here, and needs it before the first drawing. */
  @ViewChild('outletContent', { read: ViewContainerRef, static: true })
  outletContent!: ViewContainerRef;

  private readonly navController = inject(NavController);

  constructor() {
    super(
      inject(new HostAttributeToken('name'), { optional: true }) ?? '',
      inject(new HostAttributeToken('tabs'), { optional: true }) ?? '',
      inject(Location),
      inject(ElementRef),
      inject(Router),
      inject(NgZone),
      inject(ActivatedRoute),
    );
    inject(PageChangeService);
  }

  /** Nobody goes back to the pages beneath the one on screen any more: they leave the document. */
  dropPagesBeneath() {
    const pages = this['stackCtrl'];
    const onScreen = pages.getActiveView();
    if (!onScreen) return;
    this.navController.setDirection('root');
    void pages.setActive(onScreen);
  }
}
