/*
 * The one event of the buckets slice, which carries the complete new list.
 */
import type { Bucket } from '@core/records/filial';
import { createAction, props } from '@ngrx/store';

export const BucketsActions = {
  loadBucketsSuccess: createAction(
    '[Filial/API] Load Buckets Success',
    props<{ buckets: Bucket[] }>(),
  ),
};
