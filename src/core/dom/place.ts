import { afterEveryRender, DOCUMENT, inject } from '@angular/core';
import { beginAtTitle } from './begin-at-title';
import { findFocusable } from './keep-focus';

/** An element on the way up to the page, among its siblings. */
interface Step {
  element: Element;
  parent: Element;
  siblings: readonly Element[];
}

/**
 * Where an element stands. Keyboards and screen readers come back to it; once it has gone they go on
 * with what has taken its place, else at the title.
 */
export class Place {
  /** From the page down to the element. */
  private readonly steps: Step[] = [];

  constructor(private readonly element: HTMLElement) {
    for (let at: Element = element, parent; (parent = at.parentElement); at = parent) {
      this.steps.unshift({ element: at, parent, siblings: [...parent.children] });
    }
  }

  static inUse({ activeElement, body }: Document) {
    return new Place((activeElement as HTMLElement | null) ?? body);
  }

  /** The element has gone, is disabled or lies under what covers the page. */
  isLost() {
    return !this.element.isConnected || !!this.element.closest(':disabled, [inert]');
  }

  focus() {
    const gone = this.steps.find(({ element, parent }) => element.parentElement !== parent);
    if (!gone) return this.element.focus({ preventScroll: true });
    const page = gone.parent.closest<HTMLElement>('[role=dialog], .ion-page');
    // The page itself has gone, and the next one takes the focus.
    if (!page) return;
    for (let next = successorOf(gone); next; next = next.nextElementSibling) {
      const [control] = findFocusable(next);
      if (control) return control.focus({ preventScroll: true });
    }
    beginAtTitle(page);
  }
}

function successorOf({ element, parent, siblings }: Step) {
  const before = siblings
    .slice(0, siblings.indexOf(element))
    .filter(({ parentElement }) => parentElement === parent);
  return before.length ? before.at(-1)?.nextElementSibling : parent.firstElementChild;
}

/**
 * For the constructor of the root: whatever a change of the page takes away from under the
 * customer's hands, the keyboard keeps its place.
 */
export function keepPlace() {
  const document = inject(DOCUMENT);
  let place: Place | null = null;
  let isLost = false;
  const look = () => {
    const isInUse = document.activeElement !== document.body;
    if (isInUse) [place, isLost] = [Place.inUse(document), false];
    isLost ||= !!place?.isLost();
    // The customer has left it by a press beside it.
    if (!isInUse && !isLost) place = null;
  };
  document.addEventListener('focusin', look);
  // Not before the change that may have caused it is complete.
  document.addEventListener('focusout', () => queueMicrotask(look));
  afterEveryRender(() => {
    look();
    // Those who know better where to go on have set the focus by then.
    queueMicrotask(() => {
      if (isLost && document.activeElement === document.body) place?.focus();
    });
  });
}
