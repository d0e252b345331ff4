import { Router } from '@angular/router';

/** The login, which leads on to the page that was asked for. */
export const loginPage = (router: Router, redirectTo?: string) =>
  router.createUrlTree(['/login'], { queryParams: { redirectTo } });
