import { Router, UrlTree } from '@angular/router';

/** Opens a page in the place of the one on screen, or the start page where it is refused. */
export async function takePlace(router: Router, address: string | UrlTree) {
  const isOpen = await router.navigateByUrl(address, { replaceUrl: true });
  if (!isOpen && !router.currentNavigation()) {
    await router.navigateByUrl('/', { replaceUrl: true });
  }
}
