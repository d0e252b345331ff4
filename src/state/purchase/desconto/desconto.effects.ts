/*
 * Reads the discounts of the branch or of a purchase and checks promotional codes, all through the
 * same API call with different parameters. The purchase's discounts are read again when the
 * purchase, the form of payment or the code changes, or when the reread service signals. A code
 * check compares the answer with the typed code, tells the customer the outcome and returns the
 * matching action. The code that the facade then holds feeds back into the purchase's read.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { freteCobrado } from '@core/format/entrega';
import type { Desconto, DescontosResposta } from '@core/records/pagamento';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { DescontoWsService } from '@services/ws/desconto-ws.service';
import { answer, latestAlone } from '@state/base/ask';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { MessageService } from '@ui/message/message.service';
import { combineLatest, distinctUntilChanged, filter, map, switchMap, take } from 'rxjs';
import { FormaPagamentosFacade } from '../forma-pagamentos/forma-pagamentos.facade';
import { ReleituraService } from '../pagamento/releitura.service';
import { DescontoActions } from './desconto.actions';
import { DescontoFacade } from './desconto.facade';

@Service()
export class DescontoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(DescontoWsService);
  private readonly messageService = inject(MessageService);
  /**
   * Takes part at both ends of the purchase's read: `insistir` receives the failure action for a
   * request, and `pedidoRecusado$` is one of the triggers for asking again.
   */
  private readonly releitura = inject(ReleituraService);
  private readonly filial$ = inject(FilialFacade).filial$;
  private readonly tipoEntrega$ = inject(TipoEntregaFacade).tipoEntregaSelecionado$;

  /** What the discounts of a purchase depend on. */
  private readonly compraId$ = inject(CompraEmProcessoProviderFacade).compraId$;
  /**
   * Compares ids, so a new object for the same form of payment causes no further read. With no
   * form chosen the id is undefined and still passes, because `combineLatest` below waits for a
   * first value from each source.
   */
  private readonly formaPagamentoId$ = inject(
    FormaPagamentosFacade,
  ).formaPagamentosSelecionadas$.pipe(
    map((forma) => forma?.id),
    distinctUntilChanged(),
  );
  /**
   * Emits just when the code itself changes, so other changes to the promotional code's state do
   * not repeat the read.
   */
  private readonly codigo$ = inject(DescontoFacade).codigoPromocional$.pipe(
    map(({ codigo }) => codigo),
    distinctUntilChanged(),
  );

  /**
   * Sends just the branch, without purchase, form of payment or code. A second request replaces
   * one that is still open.
   */
  readonly getDescontos$ = createEffect(() =>
    this.actions$.pipe(
      ofType(DescontoActions.getDescontos),
      withLatestWhenReady(this.filial$),
      switchMap(([, { id }]) =>
        this.api.getDescontos({ filialId: id }).pipe(
          mapResponse({
            next: ({ descontos }) => DescontoActions.getDescontosSuccess(descontos),
            error: (error: Failure) => DescontoActions.getDescontosFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** The latest question has the latest answer. */
  readonly getDescontosCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(DescontoActions.getDescontosCompra),
      withLatestWhenReady(this.filial$),
      concatLatestFrom(() => [this.formaPagamentoId$, this.codigo$]),
      switchMap(([[{ compraId }, { id }], formaPagamentoId, codigo]) =>
        this.api.getDescontos({ filialId: id, compraId, formaPagamentoId, codigo }).pipe(
          map(({ descontos }) => DescontoActions.getDescontosCompraSuccess(descontos)),
          this.releitura.insistir(compraId, DescontoActions.getDescontosCompraFailure),
        ),
      ),
    ),
  );

  /** Stands below its handler, which would miss the first question. */
  readonly lerDescontosCompra$ = createEffect(() =>
    combineLatest([
      this.compraId$,
      this.formaPagamentoId$,
      this.codigo$,
      this.releitura.pedidoRecusado$,
    ]).pipe(
      map(([compraId]) => compraId),
      filter((compraId) => compraId !== undefined),
      map((compraId) => DescontoActions.getDescontosCompra({ compraId })),
    ),
  );

  /**
   * The branch is taken once, so a later change of branch does not repeat the check. The delivery
   * type is read when the answer arrives, so the fee is the one in force at that moment. A failure
   * is caught per check, which leaves the effect ready for the next code.
   */
  readonly validarCodigo$ = createEffect(() =>
    this.actions$.pipe(
      answer(
        DescontoActions.validarCodigo,
        latestAlone(({ codigo }) =>
          this.filial$.pipe(
            take(1),
            switchMap(({ id }) => this.api.getDescontos({ filialId: id, codigo })),
            concatLatestFrom(() => this.tipoEntrega$),
            mapResponse({
              next: ([resposta, tipo]) => {
                // Keeps two cases apart: null means that no delivery type is chosen, 0 that the
                // chosen one charges nothing. `conferirCodigo` treats them differently.
                const taxa = tipo ? (freteCobrado(tipo) ?? 0) : null;
                return this.conferirCodigo(codigo, resposta, taxa);
              },
              error: (error: Failure) => {
                this.messageService.openErrorMessage(
                  'Não foi possível conferir o código promocional. Tente novamente.',
                  2,
                );
                return DescontoActions.validarCodigoFailure({ error });
              },
            }),
          ),
        ),
      ),
    ),
  );

  /** `taxa` is the delivery fee, null without a delivery type. */
  private conferirCodigo(codigo: string, resposta: DescontosResposta, taxa: number | null) {
    // The answer holds two groups, one for the purchase and one for delivery, each with its own
    // list.
    const { descontos } = resposta.descontos;
    const { descontos: deFrete, total } = resposta.descontosFrete;
    // Ignores case, so a typed "abc" matches a discount with the code "ABC". The actions still
    // carry the code as it was typed.
    const doCodigo = (lista: Desconto[]) =>
      lista.filter((desconto) => desconto.codigo.toUpperCase() === codigo.toUpperCase());

    const descontosValidados = doCodigo(descontos);
    // A match among the purchase's discounts settles the check, and the delivery discounts are not
    // looked at.
    if (descontosValidados.length) {
      this.messageService.openSuccessMessage('Código promocional ativado!', 1.5);
      return DescontoActions.validarCodigoValido({ codigo, descontosValidados });
    }
    // Delivery discounts count just when the answer lists no purchase discount at all, not merely
    // none with this code. With a fee of 12, an empty first list and a matching delivery discount,
    // the code is accepted; one purchase discount under another code makes it invalid.
    const fretes = descontos.length || taxa === null ? [] : doCodigo(deFrete);
    if (!fretes.length) {
      this.messageService.openErrorMessage(
        'Código inexistente, fora de validade ou valor da compra insuficiente.',
        1.5,
      );
    } else if (!taxa) {
      // The fee can only be 0 here, since null has already emptied `fretes`. The code exists but
      // has nothing to reduce, so it gets its own message and still ends as invalid.
      void this.messageService.openInfoMessage(
        'Infelizmente o desconto de frete não pôde ser aplicado, uma vez que o frete já é gratuito',
        2.5,
      );
    } else {
      this.messageService.openSuccessMessage('Desconto de frete foi aplicado com sucesso', 1.5);
      // With a fee of 12, a `total` of 5 gives a discount of 5, and a `total` of 0 gives the whole
      // 12.
      return DescontoActions.validarCodigoFreteValido({
        codigo,
        descontosValidados: fretes,
        // The branch counts by the fee that the purchase was made with, which may have been none.
        descontoFrete: total || taxa,
      });
    }
    // Reached by an unmatched code and by one for a delivery that is already free, so neither
    // stays in force.
    return DescontoActions.validarCodigoInvalido();
  }
}
