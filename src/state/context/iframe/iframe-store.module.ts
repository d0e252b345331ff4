/*
 * Registers the iframe slice and its effects together, since the actions the effects send back are
 * reduced in that slice.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { IframeEffects } from './iframe.effects';
import { IFRAME_KEY, iframeReducer } from './iframe.reducer';

@NgModule({
  providers: [provideState(IFRAME_KEY, iframeReducer), provideEffects(IframeEffects)],
})
export class IframeStoreModule {}
