import { Service } from '@angular/core';
import { ActivatedRouteSnapshot } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/common';

/** A route may ask for a new page each time, also when only the query of its address changes. */
@Service()
export class NoReuseRoutePolicy extends IonicRouteStrategy {
  override shouldReuseRoute(future: ActivatedRouteSnapshot, current: ActivatedRouteSnapshot) {
    return super.shouldReuseRoute(future, current) && !current.data['noReuse'];
  }
}
