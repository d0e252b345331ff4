import { Service } from '@angular/core';
import type { Observable } from 'rxjs';

export interface ComponentCanDeactivate {
  canDeactivate?: () => boolean | Observable<boolean>;
}

/** Asks the page itself whether it may be left. */
@Service()
export class ComponentCanDeactivateGuard {
  canDeactivate(page: ComponentCanDeactivate) {
    return page.canDeactivate?.() ?? true;
  }
}
