import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { AnalyticsEffects } from './analytics.effects';

@NgModule({ providers: [provideEffects(AnalyticsEffects)] })
export class AnalyticsModule {}
