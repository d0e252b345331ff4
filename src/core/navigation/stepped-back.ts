import { Router } from '@angular/router';

/** Whether a step through the browser's history leads, or has led, to the page on screen. */
export function steppedBack(router: Router): boolean {
  const navigation = router.currentNavigation() ?? router.lastSuccessfulNavigation();
  return navigation?.trigger === 'popstate';
}
