import { effect, ElementRef, inject, Signal } from '@angular/core';
import { fromEvent } from 'rxjs';

/**
 * For the constructor of what opens over the page: closes it at a press beyond its host. Only what
 * is open listens to the page, so that a hundred closed menus cost nothing.
 */
export function closeOnPressOutside(open: Signal<boolean>, close: () => void) {
  const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  effect((onCleanup) => {
    if (!open()) return;
    const presses = fromEvent(element.ownerDocument, 'pointerdown', { capture: true });
    const subscription = presses.subscribe(({ target }) => {
      if (!element.contains(target as Node)) close();
    });
    onCleanup(() => subscription.unsubscribe());
  });
}
