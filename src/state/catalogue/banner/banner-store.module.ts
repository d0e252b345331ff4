/*
 * Registers the banner slice and its effects with the store; the root store must be provided
 * elsewhere.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { BannerEffects } from './banner.effects';
import { BANNER_KEY, bannerReducer } from './banner.reducer';

@NgModule({ providers: [provideState(BANNER_KEY, bannerReducer), provideEffects(BannerEffects)] })
export class BannerStoreModule {}
