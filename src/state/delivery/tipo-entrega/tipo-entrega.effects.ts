/*
 * Fetches delivery types and slots and reports each outcome as an action for the reducer. A
 * request by address first waits in `entrega$` until centre, address, a filled cart and a customer
 * are known, then goes through `getTipos`. `lugar$` guards the result: an answer for a place that
 * has changed is replaced by the original request, and a change of place also clears the offered
 * types once no purchase is in progress. Two further effects turn failures into messages through
 * `explain`.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { TipoCliente } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { stillOpen } from '@core/navigation/still-open';
import type { Carrinho } from '@core/records/carrinho';
import type { Cliente, Endereco } from '@core/records/cliente';
import type { CentroDistribuicao, Filial } from '@core/records/filial';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { ActionCreator, Store } from '@ngrx/store';
import { TipoEntregaApiService } from '@services/store/tipo-entrega-api.service';
import { loadFor } from '@state/base/load-for';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { MessageService } from '@ui/message/message.service';
import {
  combineLatest,
  distinctUntilChanged,
  EMPTY,
  filter,
  finalize,
  first,
  map,
  mergeMap,
  Observable,
  skip,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { EnderecoFacade } from '../endereco/endereco.facade';
import { TipoEntregaActions } from './tipo-entrega.actions';
import { TipoEntregaFacade } from './tipo-entrega.facade';
import { TipoEntregaSelectors } from './tipo-entrega.selectors';

/**
 * A snapshot of the inputs of one request by address. It is taken once per request, so a later
 * change in the cart doesn't start a new call.
 */
interface Entrega {
  /**
   * Address id, postcode and centre id joined by commas, as in `12,12345678,3`; without an address
   * it is `,,3`. It is compared again when the answer arrives, and a difference discards the
   * answer, a failure included.
   */
  lugar: string;
  filialECd: [Filial, CentroDistribuicao];
  endereco: Endereco;
  /**
   * Has at least one item. While the cart is empty the request waits, and a newer request replaces
   * the waiting one.
   */
  carrinho: Carrinho;
  cliente: Cliente;
}

/** What the services offer: types with their fees, and slots. */
@Service()
export class TipoEntregaEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly api = inject(TipoEntregaApiService);
  private readonly facade = inject(TipoEntregaFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  /**
   * Plays three parts here: it gives the centre for `getTipoEntrega$`, delays the clearing of the
   * types, and decides whether a failure leads to the review page.
   */
  private readonly compraFacade = inject(CompraEmProcessoProviderFacade);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);
  /**
   * A signal, so that `getTipos` can read the current value for its loading text without the flag
   * becoming one more input that the request waits for.
   */
  private readonly isEntrega = this.store.selectSignal(TipoEntregaSelectors.isEntrega);

  /** What the types are offered for. */
  private readonly lugar$ = combineLatest([
    this.enderecoFacade.enderecoEntrega$,
    this.cdFacade.cd$,
  ]).pipe(map(([endereco, cd]) => [endereco?.id, endereco?.cep, cd.id].join()));

  /** All that the types by address depend on, once it is there. Visitors have no stored address. */
  private readonly entrega$: Observable<Entrega> = combineLatest({
    lugar: this.lugar$,
    filialECd: this.cdFacade.filialECdSelecionado$,
    endereco: this.enderecoFacade.enderecoEntrega$.pipe(filter((endereco) => endereco !== null)),
    carrinho: this.carrinhoFacade.carrinho$.pipe(filter(({ quantidade }) => quantidade > 0)),
    cliente: this.clienteFacade.cliente$.pipe(filter((cliente) => cliente !== null)),
  }).pipe(take(1));

  /**
   * The answer goes to its own part of the state, `tipoEntregaPadrao`, and never mixes with the
   * types offered for the cart.
   */
  readonly getTipoEntregaPadrao$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TipoEntregaActions.getTipoEntregaPadrao),
      loadFor(
        centroSelecionado(),
        (centro, { enderecoId, totalItens, compraId }) =>
          this.api.getTipoEntregaPadrao(...centro, enderecoId, totalItens, compraId).pipe(
            mapResponse({
              next: (tipoEntrega) =>
                TipoEntregaActions.getTipoEntregaPadraoSuccess({ tipoEntrega }),
              // `mapResponse` sits on the inner call, so an error becomes an action there and the
              // effect goes on listening for later requests.
              error: (error: Failure) => TipoEntregaActions.getTipoEntregaPadraoFailure({ error }),
            }),
          ),
        saidaDoCliente(),
      ),
    ),
  );

  /** Of the purchase in progress, which may be from another centre than the selected one. */
  readonly getTipoEntrega$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TipoEntregaActions.getTipoEntrega),
      concatLatestFrom(() => [
        this.compraFacade.compraEmProcesso$,
        this.store.select(TipoEntregaSelectors.getAllTiposEntregas),
      ]),
      mergeMap(([{ tipoEntregaId, enderecoId, totalItens }, compra, tipos]) => {
        // The reducer has already selected the id when this runs, so a type that is in the state
        // needs no call. If 7 is known, a request for 7 ends here without a success action; if it
        // isn't, the service is asked. Without a purchase there is no branch or centre to ask
        // with.
        if (!compra || tipos[tipoEntregaId]) return EMPTY;
        const { filial_id, centro_distribuicao_id: cdId } = compra;
        return this.api.getTipoEntrega(filial_id, cdId, enderecoId, totalItens, tipoEntregaId).pipe(
          mapResponse({
            next: (tiposEntregas) => TipoEntregaActions.getTipoEntregaSuccess({ tiposEntregas }),
            error: (error: Failure) => TipoEntregaActions.getTipoEntregaFailure({ error }),
          }),
        );
      }),
    ),
  );

  /** Slots of a centre that the customer has left are of no use. */
  readonly gethorarios$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TipoEntregaActions.getHorarios),
      mergeMap(({ fillialId, centroDistribuicaoId, tipoEntregaId, tipoEntregaSelecionado }) =>
        this.api.getHorarios(fillialId, centroDistribuicaoId, tipoEntregaId).pipe(
          concatLatestFrom(() => this.cdFacade.cd$),
          mapResponse({
            // `cd` is read after the answer, not when the request is made. Slots asked for centre
            // 3 while centre 5 is now selected become `undefined`. The action is still sent,
            // because it ends the loading status; the reducer then spreads `undefined` and leaves
            // the type's slots as they are.
            next: ([horarios, cd]) =>
              TipoEntregaActions.getHorariosSuccess({
                horarios: cd.id === centroDistribuicaoId ? horarios : undefined,
                id: tipoEntregaSelecionado.id,
              }),
            // Requests for slots run side by side through `mergeMap`, so one that fails doesn't
            // cancel the others.
            error: (error: Failure) => TipoEntregaActions.getHorariosFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** Asked again when the address or the centre has changed before the answer. */
  readonly getTiposEntregasEndereco$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TipoEntregaActions.getTiposEntregasEndereco),
      switchMap((pedido) =>
        this.entrega$.pipe(
          switchMap((entrega) =>
            this.getTipos(entrega).pipe(
              concatLatestFrom(() => this.lugar$),
              map(([answer, lugar]) => (lugar === entrega.lugar ? answer : pedido)),
            ),
          ),
        ),
      ),
    ),
  );

  /**
   * Refreshes the types at payment. Unlike the request by address, it doesn't wait for an address
   * or a filled cart, but takes what is there at that moment. A newer request cancels the one
   * under way.
   */
  readonly getTipoEntregaPagamento$ = createEffect(() =>
    this.actions$.pipe(
      ofType(TipoEntregaActions.getTipoEntregaPagamento),
      withLatestWhenReady(this.cdFacade.filialECdSelecionado$),
      concatLatestFrom(() => [
        this.enderecoFacade.enderecoEntrega$,
        this.facade.tipoEntregaSelecionado$,
        this.carrinhoFacade.qtdItensCarrinho$,
      ]),
      switchMap(([[, [filial, cd]], endereco, tipo, totalItens]) => {
        // Ends without success or failure, so a caller must not count on an answer.
        if (!endereco) return EMPTY;
        // The id sent is that of the chosen type, or 0 when none is chosen. The success is only
        // merged into the state: the effects that ask for slots or check the chosen one don't
        // listen to it.
        return this.api
          .getTipoEntrega(filial.id, cd.id, endereco.id, totalItens, tipo?.id ?? 0)
          .pipe(
            mapResponse({
              next: (tiposEntregas) =>
                TipoEntregaActions.getTipoEntregaPagamentoSuccess({ tiposEntregas }),
              error: (error: Failure) =>
                TipoEntregaActions.getTipoEntregaPagamentoFailure({ error }),
            }),
          );
      }),
    ),
  );

  /** A purchase in progress keeps its type until it is over. */
  readonly limparTiposEntrega$ = createEffect(() =>
    this.lugar$.pipe(
      distinctUntilChanged(),
      skip(1),
      switchMap(() => this.compraFacade.compraEmProcesso$.pipe(first((compra) => !compra))),
      map(() => TipoEntregaActions.limparTiposEntrega()),
    ),
  );

  /**
   * `explain` runs while the fields are being initialised and uses `actions$` at once, so these
   * two effects have to stay below the injected fields.
   */
  readonly showHorariosMessageError$ = this.explain(
    TipoEntregaActions.getHorarios,
    TipoEntregaActions.getHorariosFailure,
    'Serviço indisponível no momento. Por favor, tente novamente mais tarde.',
  );

  /**
   * Shown only for a failure that still concerns the current place, since an outdated one has been
   * replaced by a new request before it gets here.
   */
  readonly showTipoEntregaEnderecosErrorMessage$ = this.explain(
    TipoEntregaActions.getTiposEntregasEndereco,
    TipoEntregaActions.getTiposEntregasEnderecoFailure,
    'Não foi possível carregar as informações do tipo de entrega. Por favor, selecione outro tipo de entrega',
  );

  /**
   * Makes one call for the snapshot and gives back a success or failure action, never an error.
   * The loading state is set as soon as this is called and is removed by `finalize`, which runs on
   * completion and also when a newer request cancels this one.
   */
  private getTipos({ filialECd, endereco, carrinho, cliente }: Entrega) {
    const [filial, cd] = filialECd;
    if (this.layoutUtils.isDesktop()) {
      const forma = this.isEntrega() ? 'entrega' : 'retirada';
      this.loadingFacade.setLoading(`Carregando tipos de ${forma}`);
    }
    // A cart without a total weight is sent with 0, and a customer without a type as
    // `TipoCliente.AMBOS`, so the service gets a value in both places.
    return this.api
      .getTiposEntregasEndereco(
        filial.id,
        cd.id,
        endereco.id,
        carrinho.quantidade,
        carrinho.peso_total || 0,
        cliente.tipo_cliente || TipoCliente.AMBOS,
      )
      .pipe(
        mapResponse({
          // This success also sets off a slot request if the chosen type is `porAgenda`, and the
          // check of the chosen slot.
          next: (tiposEntregas) =>
            TipoEntregaActions.getTiposEntregasEnderecoSuccess({ tiposEntregas }),
          error: (error: Failure) => TipoEntregaActions.getTiposEntregasEnderecoFailure({ error }),
        }),
        finalize(() => this.loadingFacade.disableLoading()),
      );
  }

  /**
   * A customer without a purchase in progress chooses again from the review page. Who has gone
   * elsewhere since the request stays there.
   */
  private explain(request: ActionCreator, failure: ActionCreator, message: string) {
    // On each request it notes the page that is open, and from then on listens for the failure. A
    // customer who asks on one page and has moved to another when the failure comes gets neither
    // message nor navigation, because `isOpen` filters it out. A new request replaces the earlier
    // watch. The stream carries failures with their context and not new actions, hence `dispatch:
    // false`.
    return createEffect(
      () =>
        this.actions$.pipe(
          ofType(request),
          map(() => stillOpen(this.router)),
          switchMap((isOpen) => this.actions$.pipe(ofType(failure), filter(isOpen))),
          concatLatestFrom(() => [
            this.compraFacade.compraEmProcesso$,
            this.clienteFacade.isLogged$,
          ]),
          tap(([, compra, isLogged]) => {
            this.messageService.openErrorMessage(message, 2);
            // With a purchase in progress, or for a visitor, the message is all that happens.
            // `void` marks that nothing waits for the navigation to finish.
            if (!compra && isLogged) void this.router.navigateByUrl('/resumo-compra');
          }),
        ),
      { dispatch: false },
    );
  }
}
