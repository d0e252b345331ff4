import { DOCUMENT, inject, InjectionToken } from '@angular/core';

/** Loads the program again, at its start page: nothing of what it holds remains. */
export const StartAnew = new InjectionToken<() => void>('StartAnew', {
  factory: () => {
    const { location, baseURI } = inject(DOCUMENT);
    return () => location.assign(baseURI);
  },
});
