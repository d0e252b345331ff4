import { effect, inject, Signal, untracked } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';

/**
 * For the constructor of what opens over a page: closes it when another path opens beneath. A
 * changed query leaves it open.
 */
export function closeWithPage(open: Signal<boolean>, close: () => void) {
  const router = inject(Router);
  const getPath = () => router.url.split(/[?#]/)[0];
  effect((onCleanup) => {
    if (!open()) return;
    // What opens while a page is on its way belongs to that page.
    let path = untracked(router.currentNavigation) ? undefined : getPath();
    const subscription = router.events.subscribe((event) => {
      // Effects of a page that is covered don't run: this may go on listening once it is closed.
      if (!(event instanceof NavigationEnd) || !open()) return;
      path ??= getPath();
      if (path !== getPath()) close();
    });
    onCleanup(() => subscription.unsubscribe());
  });
}
