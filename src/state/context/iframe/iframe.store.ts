/*
 * Loads a single partner's page by its id for the selected centre. A request empties the slide
 * first, then the answer fills it or the error is recorded while it stays null. The store isn't
 * provided by itself, so whoever uses it has to list it in its providers.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { InjecaoIframe } from '@core/records/produto';
import { tapResponse } from '@ngrx/operators';
import { IframesApiService } from '@services/store/iframes-api.service';
import { BaseComponentStore } from '@state/base/base-component-store';
import { loadFor } from '@state/base/load-for';
import { loading } from '@state/base/load-status';
import { tap } from 'rxjs';
import { centroSelecionado } from '../centro-distribuicao/centro-selecionado';

/** One partner's page. */
@Service({ autoProvided: false })
export class IframeStore extends BaseComponentStore<{ slide: InjecaoIframe | null }> {
  private readonly api = inject(IframesApiService);
  private readonly centro$ = centroSelecionado();

  readonly slide$ = this.select(({ data }) => data.slide);

  /**
   * The tap stands before loadFor, so the old slide goes as soon as another is asked for; without
   * it page 7 would stay while 8 loads, and after 8 fails.
   */
  readonly getIframeById = this.effect<{ iframeId: number }>((pedidos$) =>
    pedidos$.pipe(
      tap(() => this.setState({ data: { slide: null }, ...loading })),
      loadFor(this.centro$, (centro, { iframeId }) =>
        this.api.getIframeById(...centro, iframeId).pipe(
          tapResponse({
            next: ({ data: slide }) => this.updateData({ slide }),
            // Handled inside the inner pipe, so that one failed page doesn't end the effect for
            // the next id.
            error: (error: Failure) => this.updateError(error),
          }),
        ),
      ),
    ),
  );

  constructor() {
    super({ slide: null });
  }
}
