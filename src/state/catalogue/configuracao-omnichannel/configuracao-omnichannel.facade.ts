import { inject, Service } from '@angular/core';
import type { TipoDispositivo } from '@core/enums';
import { Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { ConfiguracaoOmnichannelActions } from './configuracao-omnichannel.actions';
import {
  CONFIGURACAO_OMNICHANNEL_KEY,
  ConfiguracaoOmnichannelState,
} from './configuracao-omnichannel.reducer';

const selectors = new BaseSelectors<ConfiguracaoOmnichannelState>(CONFIGURACAO_OMNICHANNEL_KEY);

/** What the home page is made of. */
@Service()
export class ConfiguracaoOmnichannelFacade {
  private readonly store = inject(Store);

  /** Null until it has loaded, and when that failed. */
  readonly configuracoes$ = this.store.select(selectors.getData());
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly error$ = this.store.select(selectors.getError());

  /** For the centre selected now; another one needs another call. */
  loadConfiguracaoOmnichannel(dispositivo: TipoDispositivo) {
    this.store.dispatch(ConfiguracaoOmnichannelActions.init({ dispositivo }));
  }
}
