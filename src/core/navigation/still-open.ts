import { ActivatedRoute, Router } from '@angular/router';

/** Tells later whether the customer is still on the page that is open now. A changed query leaves none. */
export function stillOpen(router: Router): () => boolean {
  const page = openPage(router.routerState.root);
  return () => page === openPage(router.routerState.root) && !router.currentNavigation();
}

/** Each visit to a page has a route of its own. */
const openPage = (route: ActivatedRoute): ActivatedRoute =>
  route.firstChild ? openPage(route.firstChild) : route;
