import { DOCUMENT, effect, inject, Signal } from '@angular/core';

/** What has opened, the topmost last; effects of a page that is covered don't take theirs out. */
const overlays: Signal<boolean>[] = [];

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
      if (overlays.filter((isOpen) => isOpen()).at(-1) !== open) return;
      event.preventDefault();
      close();
    };
    overlays.push(open);
    navigation?.addEventListener('navigate', onNavigate);
    onCleanup(() => {
      overlays.splice(overlays.indexOf(open), 1);
      navigation?.removeEventListener('navigate', onNavigate);
    });
  });
}
