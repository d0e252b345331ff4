/*
 * Holds whether something long is under way and the text for it. Ending it goes back to the
 * initial state, so the text is dropped as well.
 */
import { createReducer, on } from '@ngrx/store';
import { loading, pending, SliceState } from '@state/base/load-status';
import { LoadingActions } from './loading.actions';

export const LOADING_KEY = 'loading';

export type LoadingState = SliceState<{ textLoading?: string }>;

const initialState: LoadingState = pending({});

export const loadingReducer = createReducer(
  initialState,
  on(LoadingActions.setLoading, (_, { textLoading }) => ({ data: { textLoading }, ...loading })),
  on(LoadingActions.disableLoading, () => initialState),
);
