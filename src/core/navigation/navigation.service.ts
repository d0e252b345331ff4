import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, NavigationEnd, Router } from '@angular/router';
import { filter, map, Observable, shareReplay } from 'rxjs';

/** What the screens around a page follow: the tab bar, the layout, the breadcrumb. */
@Service()
export class NavigationService {
  private readonly router = inject(Router);

  /** The deepest route of each finished navigation, with the data that counts. */
  readonly deepestRoute$: Observable<ActivatedRouteSnapshot> = this.router.events.pipe(
    filter((event) => event instanceof NavigationEnd),
    map(() => deepest(this.router.routerState.snapshot.root)),
    shareReplay({ bufferSize: 1, refCount: false }),
  );

  constructor() {
    this.deepestRoute$.subscribe();
  }
}

function deepest(route: ActivatedRouteSnapshot): ActivatedRouteSnapshot {
  return route.firstChild ? deepest(route.firstChild) : route;
}
