/*
 * Registers the analytics handlers so that their code comes through a dynamic import once needed()
 * gives the signal. A static import of AnalyticsEffects here would put that code into the module's
 * own bundle.
 */
import { inject, NgModule } from '@angular/core';
import { ENVIRONMENT } from '@core/settings/environment';
import { Actions, ofType } from '@ngrx/effects';
import { provideLateEffects } from '@state/base/late-effects';
import { AnalyticsActions } from '@state/context/analytics/analytics.actions';
import { FilialActions } from '@state/context/filial/filial.actions';
import { filter, merge } from 'rxjs';

/** Where the branch has its visits counted; with an order anywhere, for the campaigns hear of it. */
function needed(actions$: Actions) {
  const { analyticsUrl } = inject(ENVIRONMENT);
  // Either stream is enough; the payment depends neither on analyticsUrl nor on the ga4 of the
  // branch.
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
