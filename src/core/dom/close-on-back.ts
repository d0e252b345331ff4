import { DOCUMENT, effect, inject, Signal } from '@angular/core';

/** One entry for each overlay that is open, the topmost last. */
const overlays: unknown[] = [];

/**
 * For the constructor of what covers the page: the browser's back button closes it, as the phone's
 * does, and the page stays. Steps back of the program's own pass.
 */
export function closeOnBack(open: Signal<boolean>, close: () => void) {
  // Older browsers don't tell, and leave the page beneath.
  const { navigation } = inject(DOCUMENT).defaultView as Partial<Window>;
  effect((onCleanup) => {
    if (!open()) return;
    const onNavigate = (event: NavigateEvent) => {
      if (event.navigationType !== 'traverse' || !event.userInitiated) return;
      if (overlays.at(-1) !== onNavigate) return;
      event.preventDefault();
      close();
    };
    overlays.push(onNavigate);
    navigation?.addEventListener('navigate', onNavigate);
    onCleanup(() => {
      overlays.splice(overlays.indexOf(onNavigate), 1);
      navigation?.removeEventListener('navigate', onNavigate);
    });
  });
}
