import type { NavigationBehaviorOptions, Router } from '@angular/router';

/**
 * For navigations that lead on once the branch has answered: only they leave a page that the
 * customer may not leave before.
 */
export const DESFECHO: NavigationBehaviorOptions = { info: 'desfecho' };

export const isDesfecho = (router: Router) =>
  router.currentNavigation()?.extras.info === DESFECHO.info;
