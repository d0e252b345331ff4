import { DestroyRef, DOCUMENT, inject } from '@angular/core';
import { Place } from './place';

/** For the constructor of what opens over the page: hands the focus back when it goes. */
export function returnFocus() {
  const former = Place.inUse(inject(DOCUMENT));
  inject(DestroyRef).onDestroy(() => former.focus());
}
