/*
 * Hands the list of buckets to the store and gives back one address stream for each kind of
 * picture.
 */
import { inject, Service } from '@angular/core';
import { BucketModel } from '@core/enums';
import type { Bucket } from '@core/records/filial';
import { createFeatureSelector, createSelector, Store } from '@ngrx/store';
import { BucketsActions } from './buckets.actions';
import { BUCKETS_KEY, BucketsState } from './buckets.reducer';

const getBuckets = createFeatureSelector<BucketsState>(BUCKETS_KEY);

/** Where the branch keeps its pictures: the addresses that go before their relative paths. */
@Service()
export class BucketsFacade {
  /**
   * Stands above the streams because their initialisers call `location`, which reads this field at
   * once.
   */
  private readonly store = inject(Store);

  readonly bucketProduto$ = this.location(BucketModel.Produto);
  readonly bucketCategoria$ = this.location(BucketModel.Categoria);
  readonly bucketS3$ = this.location(BucketModel.S3);
  readonly bucketPlaceholder$ = this.location(BucketModel.Placeholder);

  setBuckets(buckets: Bucket[]) {
    this.store.dispatch(BucketsActions.loadBucketsSuccess({ buckets }));
  }

  /**
   * Gives undefined until the list is there, and also when it has no bucket of this model.
   */
  private location(model: BucketModel) {
    return this.store.select(
      createSelector(getBuckets, ({ entities }) => entities[model]?.localizacao),
    );
  }
}
