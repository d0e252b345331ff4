/*
 * Registers the buckets slice with the store; it needs no effects of its own.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { BUCKETS_KEY, bucketsReducer } from './buckets.reducer';

@NgModule({ providers: [provideState(BUCKETS_KEY, bucketsReducer)] })
export class BucketsStoreModule {}
