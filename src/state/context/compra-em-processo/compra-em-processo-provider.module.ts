import { NgModule } from '@angular/core';
import { provideState } from '@ngrx/store';
import { COMPRA_EM_PROCESSO_KEY, compraEmProcessoReducer } from './compra-em-processo.reducer';

/** The slice alone, without the handlers that fill it. */
@NgModule({ providers: [provideState(COMPRA_EM_PROCESSO_KEY, compraEmProcessoReducer)] })
export class CompraEmProcessoProviderModule {}
