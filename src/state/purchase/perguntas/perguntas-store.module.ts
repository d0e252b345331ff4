/*
 * Registers the reducer under PERGUNTAS_KEY together with the effects that answer its actions, for
 * the injector that imports the module.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { PerguntasEffects } from './perguntas.effects';
import { PERGUNTAS_KEY, perguntasReducer } from './perguntas.reducer';

@NgModule({
  providers: [provideState(PERGUNTAS_KEY, perguntasReducer), provideEffects(PerguntasEffects)],
})
export class PerguntasStoreModule {}
