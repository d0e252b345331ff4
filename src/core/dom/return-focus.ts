import { DestroyRef, DOCUMENT, inject } from '@angular/core';

/** For the constructor of what opens over the page: hands the focus back when it goes. */
export function returnFocus() {
  const former = inject(DOCUMENT).activeElement as HTMLElement | null;
  inject(DestroyRef).onDestroy(() => former?.focus({ preventScroll: true }));
}
