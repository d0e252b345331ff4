import { Router } from '@angular/router';

/** Tells later whether the customer is still on the page that is open now. */
export function stillOpen(router: Router): () => boolean {
  const page = router.lastSuccessfulNavigation();
  return () => page === router.lastSuccessfulNavigation() && !router.currentNavigation();
}
