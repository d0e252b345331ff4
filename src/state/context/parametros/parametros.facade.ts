/*
 * Gives the rest of the shop the parameters of the branch as streams, and takes new ones in
 * through setParametros(). Some streams stay silent until their value is known, while the limit of
 * attempts and the ads parameters emit undefined at first, so that a subscriber hears from them at
 * once.
 */
import { inject, Service } from '@angular/core';
import type { ParametrosFilial } from '@core/records/filial';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { distinctUntilChanged, filter, map } from 'rxjs';
import { ParametrosActions } from './parametros.actions';
import { PARAMETROS_KEY, ParametrosState } from './parametros.reducer';

const selectors = new BaseSelectors<ParametrosState>(PARAMETROS_KEY);
/**
 * The count sits beside `data` in the slice, so getData() does not reach it.
 */
const getTentativas = createSelector(
  selectors.createFeatureSelector,
  ({ tentativasRealizadas }) => tentativasRealizadas,
);

/** The switches of the branch. */
@Service()
export class ParametrosFacade {
  private readonly store = inject(Store);
  private readonly data$ = this.store.select(selectors.getData());

  readonly parametros$ = this.data$.pipe(filter((parametros) => parametros !== null));
  /**
   * known() reads data$ as soon as it is called, so these fields must stay below that one.
   */
  readonly exigeAutenticacao$ = this.known('exige_autenticacao');
  readonly selecaoCdObrigatorio$ = this.known('selecao_cd_obrigatorio');
  readonly multiplosCds$ = this.known('multiplos_cds');
  readonly permitirCarrinhoAnonimo$ = this.known('permitir_carrinho_anonimo');
  readonly pinAtivo$ = this.known('pin_ativo');

  // Nothing yet while the branch loads.
  readonly limiteTentativasPrePago$ = this.data$.pipe(
    map((parametros) => parametros?.limite_tentativas_pre_pago),
  );
  readonly adsParams$ = this.data$.pipe(map((parametros) => parametros?.ads));
  readonly tentativasRealizadas$ = this.store.select(getTentativas);

  setParametros(parametros: ParametrosFilial) {
    this.store.dispatch(ParametrosActions.loadParametrosSuccess({ parametros }));
  }

  /** A switch that waits until it is known. */
  private known<K extends keyof ParametrosFilial>(name: K) {
    // Only null and undefined are held back, so a switch that is false still comes through.
    // Reloaded parameters with the same value emit nothing new.
    return this.data$.pipe(
      map((parametros) => parametros?.[name]),
      filter((value) => value != null),
      distinctUntilChanged(),
    );
  }
}
