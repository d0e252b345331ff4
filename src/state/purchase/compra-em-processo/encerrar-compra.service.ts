import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Store } from '@ngrx/store';
import { CompraApiService } from '@services/store/compra-api.service';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { PagamentoPendenteService } from '@state/context/compra-em-processo/pagamento-pendente.service';
import { catchError, map, Observable, of, switchMap } from 'rxjs';
import { DESFECHO } from './desfecho';
import { SituacaoDaCompraService } from './situacao-da-compra.service';

/**
 * Ends the purchase in progress without an order; the cart stays. It is read first: another device
 * may have begun it, or be about to pay it, and its order may have arrived without an answer.
 */
@Service()
export class EncerrarCompraService {
  private readonly store = inject(Store);
  private readonly api = inject(CompraApiService);
  private readonly situacao = inject(SituacaoDaCompraService);
  private readonly pagamentoPendente = inject(PagamentoPendenteService);

  /**
   * True: there is none any more. False: it has become an order, or a digital wallet may still pay
   * it, and the customer is led there. `antes$` is what has to be done just before it ends.
   */
  encerrar(filialId: number, antes$: Observable<unknown> = of(null)): Observable<boolean> {
    return this.api.getCompraEmProcesso(filialId).pipe(
      switchMap((resposta) => {
        if (!resposta) return of(true);
        if (this.pagamentoPendente.impede(resposta.data, DESFECHO)) return of(false);
        const { id } = resposta.data;
        return this.situacao.esclarecer(filialId, id).pipe(
          switchMap((situacao) => {
            if (typeof situacao === 'object') {
              this.store.dispatch(
                CompraEmProcessoActions.finalizarCompraSuccess({ pedido: situacao, id }),
              );
              return of(false);
            }
            return antes$.pipe(switchMap(() => this.continuarComprando(filialId, id)));
          }),
        );
      }),
    );
  }

  /** Without an answer it may have ended all the same. */
  private continuarComprando(filialId: number, compraId: number): Observable<boolean> {
    return this.api.continuarComprando(filialId, compraId).pipe(
      map(() => true),
      catchError((failure: Failure) =>
        this.api.getCompraEmProcesso(filialId).pipe(
          catchError(() => {
            throw failure;
          }),
          map((resposta) => {
            if (resposta?.data.id === compraId) throw failure;
            return true;
          }),
        ),
      ),
    );
  }
}
