/*
 * Tells `provideLateEffects` when the analytics effects are needed and how to import them, so that
 * their code can be loaded separately.
 */
import { inject, NgModule } from '@angular/core';
import { ENVIRONMENT } from '@core/settings/environment';
import { Actions, ofType } from '@ngrx/effects';
import { filter, merge } from 'rxjs';
import { provideLateEffects } from '../base/late-effects';
import { FilialActions } from '../filial/filial.actions';
import { AnalyticsActions } from './analytics.actions';

/** Where the branch has its visits counted; with an order anywhere, for the campaigns hear of it. */
function needed(actions$: Actions) {
  // `inject` works here only if `needed` is called in an injection context. A loaded branch counts
  // when both `analyticsUrl` and its `ga4` are set; an order counts without either.
  const { analyticsUrl } = inject(ENVIRONMENT);
  return merge(
    actions$.pipe(
      ofType(FilialActions.getFilialPorOrvalisFilialIdSuccess),
      filter(({ filial }) => !!analyticsUrl && !!filial.ga4),
    ),
    actions$.pipe(ofType(AnalyticsActions.pagamento)),
  );
}

@NgModule({
  providers: [
    provideLateEffects(needed, () => import('./analytics.effects').then((m) => m.AnalyticsEffects)),
  ],
})
export class AnalyticsModule {}
