/*
 * Loading this module brings in the cart's state and starts the effects for kept requests.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { CartStateModule } from '../cart-state.module';
import { SelecaoCdEffects } from './selecao-cd.effects';

@NgModule({ imports: [CartStateModule], providers: [provideEffects(SelecaoCdEffects)] })
export class SelecaoCdStoreModule {}
