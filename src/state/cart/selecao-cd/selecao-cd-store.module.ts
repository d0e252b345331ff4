import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { SelecaoCdEffects } from './selecao-cd.effects';
import { SELECAO_CD_KEY, selecaoCdReducer } from './selecao-cd.reducer';

@NgModule({
  providers: [provideState(SELECAO_CD_KEY, selecaoCdReducer), provideEffects(SelecaoCdEffects)],
})
export class SelecaoCdStoreModule {}
