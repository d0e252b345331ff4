import {
  NavigationCancel,
  NavigationCancellationCode,
  NavigationEnd,
  NavigationError,
  Router,
} from '@angular/router';
import { filter, firstValueFrom, take } from 'rxjs';

/** How the navigation under way, or the one that has taken its place, comes to its end. */
export const navigationSettled = (router: Router) =>
  router.events.pipe(
    filter(
      (event) =>
        event instanceof NavigationEnd ||
        event instanceof NavigationError ||
        (event instanceof NavigationCancel && !isReplaced(event)),
    ),
    take(1),
  );

/** Opens a page on top of the one that is opening: it would take its place otherwise. */
export async function navigateAfter(router: Router, ...page: Parameters<Router['navigateByUrl']>) {
  if (router.currentNavigation()) await firstValueFrom(navigationSettled(router));
  return router.navigateByUrl(...page);
}

/** Another navigation has taken its place. */
const isReplaced = ({ code }: NavigationCancel) =>
  code === NavigationCancellationCode.Redirect ||
  code === NavigationCancellationCode.SupersededByNewNavigation;
