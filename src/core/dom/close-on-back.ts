import { DOCUMENT, effect, inject, Signal } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { StepBackService } from '../navigation/step-back.service';

/** What has opened, the topmost last; effects of a page that is covered don't take theirs out. */
const overlays: Signal<boolean>[] = [];

/**
 * For the constructor of what covers the page: the browser's back button closes it, as the phone's
 * does, and the page stays. Steps back of the program's own pass.
 */
export function closeOnBack(open: Signal<boolean>, close: () => void) {
  const window = inject(DOCUMENT).defaultView as Window;
  const refuseSteps = 'navigation' in window ? refuseAhead(window) : takeBack(window);
  effect((onCleanup) => {
    if (!open()) return;
    overlays.push(open);
    const isOnTop = () => overlays.filter((isOpen) => isOpen()).at(-1) === open;
    const letPass = refuseSteps(isOnTop, close);
    onCleanup(() => {
      overlays.splice(overlays.indexOf(open), 1);
      letPass();
    });
  });
}

/** Calls `close` in place of each step while `isOnTop`; its answer ends that. */
type RefuseSteps = (isOnTop: () => boolean, close: () => void) => () => void;

function refuseAhead({ navigation }: Window): RefuseSteps {
  return (isOnTop, close) => {
    const onNavigate = (event: NavigateEvent) => {
      if (event.navigationType !== 'traverse' || !event.userInitiated || !isOnTop()) return;
      event.preventDefault();
      close();
    };
    navigation.addEventListener('navigate', onNavigate);
    return () => navigation.removeEventListener('navigate', onNavigate);
  };
}

/** Older browsers only tell of a step once it is done: the router returns to the page. */
function takeBack(window: Window): RefuseSteps {
  const router = inject(Router);
  const stepBack = inject(StepBackService);
  return (isOnTop, close) => {
    const subscription = router.events.subscribe((event) => {
      const isStep = event instanceof NavigationStart && event.navigationTrigger === 'popstate';
      if (!isStep || stepBack.isStepping || !isOnTop()) return;
      // What closes may lead on, which counts from the page that the browser is at.
      window.addEventListener('popstate', close, { once: true });
      router.currentNavigation()?.abort();
    });
    return () => subscription.unsubscribe();
  };
}
