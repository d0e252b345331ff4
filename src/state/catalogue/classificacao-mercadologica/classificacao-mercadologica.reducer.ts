/*
 * Holds the department tree with its load status. A successful load replaces the whole tree;
 * starting one or failing changes the status alone.
 */
import { describeFailure } from '@core/failures/failure';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { ClassificacaoMercadologicaActions as Actions } from './classificacao-mercadologica.actions';

export const CLASSIFICACAO_MERCADOLOGICA_KEY = 'classificacao-mercadologica';

export type ClassificacaoMercadologicaState = SliceState<{ arvore: ClassificacaoMercadologica[] }>;

/**
 * Starts with an empty list rather than null, so readers can go through the tree before anything
 * has loaded.
 */
const initialState: ClassificacaoMercadologicaState = pending({ arvore: [] });

/**
 * While another centre loads, the tree of the previous one stays readable.
 */
export const classificacaoMercadologicaReducer = createReducer(
  initialState,
  on(Actions.loadArvore, (state) => ({ ...state, ...loading })),
  on(Actions.loadArvoreSuccess, (_, { arvore }) => ({ data: { arvore }, ...loaded })),
  // Menus and listings go on working with the tree of before.
  on(Actions.loadArvoreFailure, (state, { error }) => ({
    ...state,
    ...failed(describeFailure(error)),
  })),
);
