import { NavigationEnd, Router } from '@angular/router';
import { navigationSettled } from '@core/navigation/navigation-settled';

/**
 * A first address that is refused (a payment page reloaded after paying) or can't be loaded would
 * leave a blank page: the shop opens at its start instead.
 */
export function openSomething(router: Router) {
  navigationSettled(router).subscribe((event) => {
    if (event instanceof NavigationEnd) return;
    // The router believes itself at "/" already.
    void router.navigateByUrl('/', { onSameUrlNavigation: 'reload' });
  });
}
