/*
 * Keeps the buckets as entities beside a load status; `data` stays null.
 */
import type { Bucket } from '@core/records/filial';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { loaded, pending, SliceState } from '@state/base/load-status';
import { BucketsActions } from './buckets.actions';

export const BUCKETS_KEY = 'buckets';

export type BucketsState = EntityState<Bucket> & SliceState<null>;

/**
 * The model is the key, so the facade finds a bucket by its `BucketModel` without a search.
 */
const adapter = createEntityAdapter<Bucket>({ selectId: ({ model }) => model });

const initialState: BucketsState = adapter.getInitialState(pending(null));

/**
 * `setAll` replaces the earlier list, so no bucket of it lingers.
 */
export const bucketsReducer = createReducer(
  initialState,
  on(BucketsActions.loadBucketsSuccess, (state, { buckets }) =>
    adapter.setAll(buckets, { ...state, ...loaded }),
  ),
);
