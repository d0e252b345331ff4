import { inject, Service } from '@angular/core';
import { TipoDispositivo } from '@core/enums';
import { Store } from '@ngrx/store';
import { IframeActions } from './iframe.actions';
import { IframeSelectors } from './iframe.selectors';

/** The partners' pages that the branch shows inside the shop. */
@Service()
export class IframeFacade {
  private readonly store = inject(Store);

  readonly iframes$ = this.store.select(IframeSelectors.getData());
  readonly error$ = this.store.select(IframeSelectors.getError());

  /** Once asked for, the pages follow the branch and the centre. */
  getIframes(dispositivo: TipoDispositivo = TipoDispositivo.APLICATIVO) {
    this.store.dispatch(IframeActions.getIframes({ dispositivo }));
  }
}
