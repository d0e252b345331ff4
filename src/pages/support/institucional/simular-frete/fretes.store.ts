/*
 * Looks up the delivery types for a typed postcode at the current branch, and holds them with
 * their load status. `getFretesPorCep` sends the request, `oferecer` sifts the answer, and a
 * failure empties the list. The store isn't provided by itself, so whoever injects it must list it
 * among the providers.
 */
import { inject, Service } from '@angular/core';
import { Failure, Refusal } from '@core/failures/failure';
import type { TipoEntrega } from '@core/records/entrega';
import { tapResponse } from '@ngrx/operators';
import { TipoEntregaApiService } from '@services/store/tipo-entrega-api.service';
import { BaseComponentStore } from '@state/base/base-component-store';
import { loadFor } from '@state/base/load-for';
import { failed, loading, pending } from '@state/base/load-status';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { EMPTY } from 'rxjs';

/** What is offered for a postcode that is only tried: the checkout keeps its own types. */
@Service({ autoProvided: false })
export class FretesStore extends BaseComponentStore<TipoEntrega[]> {
  private readonly api = inject(TipoEntregaApiService);
  /**
   * Stands above `getFretesPorCep`, whose initialiser reads it; fields are filled in the order
   * written.
   */
  private readonly filialId$ = inject(FilialFacade).filialId$;

  /** Without a postcode the search begins anew. */
  readonly getFretesPorCep = this.effect<string>((cep$) =>
    cep$.pipe(
      loadFor(this.filialId$, (filialId, cep) => {
        this.patchState(cep ? loading : pending([]));
        // No request is sent, yet the empty postcode still passes through `loadFor` and so
        // supersedes one under way.
        if (!cep) return EMPTY;
        return this.api.getFretesPorCep(filialId, cep).pipe(
          tapResponse({
            next: (tipos) => this.oferecer(tipos),
            // Handled inside the inner stream, so the effect lives on for the next postcode. The
            // emptied list keeps an older offer from standing beside the failure.
            error: (failure: Failure) => this.patchState({ data: [], ...failed(failure) }),
          }),
        );
      }),
    ),
  );

  constructor() {
    super([]);
  }

  /** Where nothing is offered, the branch doesn't come. */
  private oferecer(tipos: TipoEntrega[]) {
    const oferecidos = tipos.filter(({ exclusivo_televendas }) => !exclusivo_televendas);
    this.updateData(oferecidos);
    // An answer with only `exclusivo_televendas` types ends as an empty list and a refusal, though
    // the request succeeded.
    if (!oferecidos.length) this.updateError(new Refusal({}));
  }
}
