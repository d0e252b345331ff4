import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';

/** Runs what a page has registered for its path when the customer returns to it through the history. */
@Service()
export class LocationChangeService {
  private readonly routeHandler = new Map<string, () => void>();

  constructor() {
    inject(Location).subscribe(({ url }) => {
      if (url) this.routeHandler.get(url.split('?')[0])?.();
    });
  }

  /** Replaces the path's earlier handler. */
  addRouteHandler(path: string, handler: () => void) {
    this.routeHandler.set(path, handler);
  }

  removeRouteHandler(path: string) {
    this.routeHandler.delete(path);
  }
}
