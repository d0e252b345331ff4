/*
 * Importing this registers the reducer under its key and starts the effects that answer its
 * requests. The root store has to be provided as well, as the spec does.
 */
import { NgModule } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { ConfiguracaoOmnichannelEffects } from './configuracao-omnichannel.effects';
import {
  CONFIGURACAO_OMNICHANNEL_KEY,
  configuracaoOmnichannelReducer,
} from './configuracao-omnichannel.reducer';

@NgModule({
  providers: [
    provideState(CONFIGURACAO_OMNICHANNEL_KEY, configuracaoOmnichannelReducer),
    provideEffects(ConfiguracaoOmnichannelEffects),
  ],
})
export class ConfiguracaoOmnichannelStoreModule {}
