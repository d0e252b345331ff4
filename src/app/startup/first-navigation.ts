import {
  NavigationCancel,
  NavigationCancellationCode,
  NavigationEnd,
  NavigationError,
  Router,
} from '@angular/router';
import { filter, take } from 'rxjs';

/**
 * A first address that is refused (a payment page reloaded after paying) or can't be loaded would
 * leave a blank page: the shop opens at its start instead.
 */
export function openSomething(router: Router) {
  router.events
    .pipe(
      filter(
        (event) =>
          event instanceof NavigationEnd ||
          event instanceof NavigationError ||
          (event instanceof NavigationCancel && !isReplaced(event)),
      ),
      take(1),
    )
    .subscribe((event) => {
      if (event instanceof NavigationEnd) return;
      // The router believes itself at "/" already.
      void router.navigateByUrl('/', { onSameUrlNavigation: 'reload' });
    });
}

/** Another navigation has taken its place. */
const isReplaced = ({ code }: NavigationCancel) =>
  code === NavigationCancellationCode.Redirect ||
  code === NavigationCancellationCode.SupersededByNewNavigation;
