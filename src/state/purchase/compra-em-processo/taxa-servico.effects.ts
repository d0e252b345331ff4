/*
 * Asks for the service fee and turns the answer into a success or failure action. A cart that has
 * been read with something in it dispatches the same request that a page can dispatch, so both
 * ways share one effect. That effect gathers the branch, the distribution centre, the cart and the
 * purchase before it calls the API.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { CompraApiService } from '@services/store/compra-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CarrinhoActions } from '@state/cart/carrinho/carrinho.actions';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { filter, map, switchMap } from 'rxjs';

const { getTaxaServico, getTaxaServicoSuccess, getTaxaServicoFailure } = CompraEmProcessoActions;

/** The fee for picking and packing, which depends on what is bought. */
@Service()
export class TaxaServicoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CompraApiService);
  private readonly facade = inject(CompraEmProcessoFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);

  /**
   * A newer request unsubscribes from the older one, so a late fee for an earlier cart cannot
   * overwrite the current one. The cart's price counts first, and a price of 0 or none falls back
   * to the purchase: 80 sends 80, while 0 with a `valor_inicial` of 50 sends 50.
   */
  readonly getTaxaServico$ = createEffect(() =>
    this.actions$.pipe(
      ofType(getTaxaServico),
      withLatestWhenReady(
        this.cdFacade.filialECdSelecionado$,
        this.carrinhoFacade.carrinho$,
        this.facade.compraEmProcesso$,
      ),
      switchMap(([, [filial, cd], { preco }, compra]) =>
        this.api.getTaxaServico(preco || compra?.valor_inicial, filial.id, cd.id).pipe(
          mapResponse({
            next: (taxaServico) => getTaxaServicoSuccess({ taxaServico }),
            // Handled inside the inner stream, so that a failed request becomes an action and the
            // effect goes on listening.
            error: (error: Failure) => getTaxaServicoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * A cart with a `quantidade` of 0 stops at the filter: no request goes out, and no action here
   * changes the fee read before.
   */
  readonly atualizaTaxaServico$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.getCarrinhoSuccess),
      filter(({ carrinho }) => carrinho.quantidade > 0),
      map(() => getTaxaServico({})),
    ),
  );
}
