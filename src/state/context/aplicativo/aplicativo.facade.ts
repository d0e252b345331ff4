/*
 * Gives the app access to the app record without touching the store directly. The methods dispatch
 * a request and return at once; results arrive through the observables, which read the slice that
 * the reducer keeps under the same key. A failure likewise shows up in `error$` and `hasError$`,
 * not as an exception.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { map } from 'rxjs';
import { AplicativoActions } from './aplicativo.actions';
import { APLICATIVO_KEY, AplicativoState } from './aplicativo.reducer';

const selectors = new BaseSelectors<AplicativoState>(APLICATIVO_KEY);

/** This build's app: the branch that it serves, its theme, the lowest versions allowed. */
@Service()
export class AplicativoFacade {
  private readonly store = inject(Store);

  readonly loaded$ = this.store.select(selectors.isLoaded());
  readonly error$ = this.store.select(selectors.getError());
  readonly hasError$ = this.store.select(selectors.hasError());
  readonly aplicativo$ = this.store.select(selectors.getData());
  /**
   * Gives false while no record is loaded, since `aplicativo$` then holds null.
   */
  readonly emRevisao$ = this.aplicativo$.pipe(map((aplicativo) => !!aplicativo?.revisao));

  init() {
    this.store.dispatch(AplicativoActions.init());
  }

  /** `filialId` is the maker's id of the branch. */
  initFromOrvalisFilialId(filialId: number) {
    this.store.dispatch(AplicativoActions.initFromOrvalisFilialId({ filialId }));
  }

  getStoreConfig() {
    this.store.dispatch(AplicativoActions.getStoreConfig());
  }
}
