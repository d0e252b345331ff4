/*
 * Holds the list of subjects with its loading status, filled by getAssuntos. Sending a message
 * passes straight to the service and leaves that state alone.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { Assunto, MensagemContato } from '@core/records/atendimento';
import { tapResponse } from '@ngrx/operators';
import { FaleConoscoService } from '@services/ws/fale-conosco.service';
import { BaseComponentStore } from '@state/base/base-component-store';
import { LoadStatus } from '@state/base/load-status';
import { exhaustMap } from 'rxjs';

/** What a message may be about, and its way to the branch's staff. */
@Service({ autoProvided: false })
export class FaleConoscoFacade extends BaseComponentStore<readonly Assunto[]> {
  private readonly ws = inject(FaleConoscoService);

  readonly status$ = this.select(({ status }) => status);

  /**
   * exhaustMap ignores a request while another is running. tapResponse handles a failure inside
   * the inner stream, so the effect survives it and can be called again.
   */
  readonly getAssuntos = this.effect<void>((pedidos$) =>
    pedidos$.pipe(
      exhaustMap(() => {
        this.updateStatus(LoadStatus.LOADING);
        return this.ws.getAssuntos().pipe(
          tapResponse({
            next: ({ assuntos }) => this.updateData(assuntos),
            error: (error: Failure) => this.updateError(error),
          }),
        );
      }),
    ),
  );

  constructor() {
    super([]);
  }

  /**
   * The caller handles the outcome; a failure here doesn't touch status$.
   */
  enviarMensagem(mensagem: MensagemContato) {
    return this.ws.enviarMensagem(mensagem);
  }
}
