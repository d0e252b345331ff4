/*
 * Holds the partners' pages with their load status. A success replaces the whole state, while a
 * request or a failure changes the status alone, so the pages read before stay during a reload and
 * after an error.
 */
import type { InjecaoIframe } from '@core/records/produto';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { IframeActions } from './iframe.actions';

export const IFRAME_KEY = 'injecao_iframe';

export type IframeState = SliceState<InjecaoIframe[]>;

export const iframeReducer = createReducer<IframeState>(
  pending([]),
  on(IframeActions.getIframes, (state) => ({ ...state, ...loading })),
  on(IframeActions.getIframesSuccess, (_, { iframes }) => ({ data: iframes, ...loaded })),
  on(IframeActions.getIframesFailure, (state, { error }) => ({ ...state, ...failed(error) })),
);
