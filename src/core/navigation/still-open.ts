import { ActivatedRoute, Router } from '@angular/router';
import { delay, delayWhen, filter, MonoTypeOperatorFunction, of, pipe } from 'rxjs';
import { navigationSettled } from './navigation-settled';

/** Tells later whether the customer is still on the page that is open now. A changed query leaves none. */
export function stillOpen(router: Router): () => boolean {
  const page = openPage(router.routerState.root);
  return () => page === openPage(router.routerState.root) && !router.currentNavigation();
}

/** For answers that lead on: they reach only a customer who is still on the page that is open now. */
export function whileOpen<T>(router: Router): MonoTypeOperatorFunction<T> {
  const isOpen = stillOpen(router);
  return pipe(
    // Where a navigation under way leads is known once it is over.
    delayWhen(() =>
      router.currentNavigation() ? navigationSettled(router).pipe(delay(0)) : of(null),
    ),
    filter(isOpen),
  );
}

/** Each visit to a page has a route of its own. */
const openPage = (route: ActivatedRoute): ActivatedRoute =>
  route.firstChild ? openPage(route.firstChild) : route;
