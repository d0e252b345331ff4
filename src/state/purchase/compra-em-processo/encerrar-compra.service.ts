import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { Store } from '@ngrx/store';
import { CompraApiService } from '@services/store/compra-api.service';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { PagamentoDigitalService } from '@state/context/compra-em-processo/pagamento-digital.service';
import { MessageService } from '@ui/message/message.service';
import { catchError, map, Observable, of, switchMap } from 'rxjs';
import { DESFECHO } from './desfecho';

/**
 * Ends the purchase in progress without an order; the cart stays. It is read first: another device
 * may have begun it, or be about to pay it.
 */
@Service()
export class EncerrarCompraService {
  private readonly store = inject(Store);
  private readonly api = inject(CompraApiService);
  private readonly pagamentoDigital = inject(PagamentoDigitalService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);

  /**
   * True: there is none any more. False: a digital wallet may still pay it, and the customer is led
   * there.
   */
  encerrar(filialId: number): Observable<boolean> {
    return this.api.getCompraEmProcesso(filialId).pipe(
      switchMap((resposta) => {
        if (!resposta) return of(true);
        if (!this.pagamentoDigital.isPendente(resposta.data)) {
          return this.continuarComprando(filialId, resposta.data.id);
        }
        this.mostrarPagamento();
        return of(false);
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

  private mostrarPagamento() {
    this.messageService.openInfoMessage(
      'Você tem uma compra que aguarda o pagamento. Conclua ou cancele esse pagamento primeiro.',
    );
    // The page opens for the purchase that the state tells of.
    this.store.dispatch(CompraEmProcessoActions.getCompraEmProcesso());
    void this.router.navigateByUrl('/pagamento/carteira-digital', DESFECHO);
  }
}
