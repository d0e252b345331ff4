/*
 * Registers the slice that LoadingFacade reads and changes; it has no effects.
 */
import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { LOADING_KEY, loadingReducer } from './loading.reducer';

@NgModule({ providers: [provideState(LOADING_KEY, loadingReducer)] })
export class LoadingStoreModule {}
