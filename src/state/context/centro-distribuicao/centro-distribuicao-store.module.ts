/*
 * Registers the distribution centre slice with the effects that are needed from the start, and
 * leaves those for moving a cart to be imported later.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { anyOf, provideLateEffects } from '@state/base/late-effects';
import { CentroDistribuicaoActions } from './centro-distribuicao.actions';
import { CentroDistribuicaoEffects } from './centro-distribuicao.effects';
import { CENTRO_DISTRIBUICAO_KEY, centroDistribuicaoReducer } from './centro-distribuicao.reducer';

/**
 * These three have no handler in `CentroDistribuicaoEffects`, so they are what the late import is
 * for.
 */
const { migrarCd, validarCentroDistribuicaoAutonomo, setCentroDistribuicaoDoCarrinho } =
  CentroDistribuicaoActions;
/**
 * Handed over next to their commands. Validating an autonomous store has no failure action, so it
 * is only among the triggers.
 */
const { migrarCdFailure, setCentroDistribuicaoDoCarrinhoFailure } = CentroDistribuicaoActions;

@NgModule({
  providers: [
    provideState(CENTRO_DISTRIBUICAO_KEY, centroDistribuicaoReducer),
    provideEffects(CentroDistribuicaoEffects),
    provideLateEffects(
      anyOf(migrarCd, validarCentroDistribuicaoAutonomo, setCentroDistribuicaoDoCarrinho),
      () => import('./migrar-cd.effects').then((m) => m.MigrarCdEffects),
      {
        migrarCd,
        migrarCdFailure,
        setCentroDistribuicaoDoCarrinho,
        setCentroDistribuicaoDoCarrinhoFailure,
      },
    ),
  ],
})
export class CentroDistribuicaoStoreModule {}
