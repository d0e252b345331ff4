import { inject, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter, map, startWith } from 'rxjs';

/**
 * For the frame of an area: which of the area's addresses is open. Pages that cover the frame leave
 * it as it is.
 */
export function enderecoNaArea(area: string): Signal<string> {
  const router = inject(Router);
  return toSignal(
    router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(({ urlAfterRedirects }) => urlAfterRedirects),
      startWith(String(router.currentNavigation()?.finalUrl ?? router.url)),
      filter((url) => url.startsWith(area)),
    ),
    { initialValue: '' },
  );
}
