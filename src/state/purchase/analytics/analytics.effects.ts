/*
 * Turns analytics actions and a few shop actions into calls to the tag, GA4 and pixel services.
 * The senders dispatch nothing, while addCarrinho$, removerCarrinho$, cadastrar$ and entrar$
 * translate a shop action into an analytics action, which comes back through the store to one of
 * the senders. The cart and the category tree are kept as signals and read at the moment an action
 * arrives. Cart lines pass through montaItens, which opens combos and prices each product; the
 * products of an order go through itensDoPedido.
 */
import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom } from '@ngrx/operators';
import { ActionCreator } from '@ngrx/store';
import { AnalyticsTagService } from '@services/analytics/analytics-tag.service';
import { FacebookPixelService } from '@services/analytics/facebook-pixel.service';
import { Ga4UtilsService } from '@services/analytics/ga4-utils.service';
import { CarrinhoActions } from '@state/cart/carrinho/carrinho.actions';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { ClassificacaoMercadologicaFacade } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.facade';
import { AnalyticsActions } from '@state/context/analytics/analytics.actions';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { FilialActions } from '@state/context/filial/filial.actions';
import { filter, map, mergeMap, tap } from 'rxjs';
import { FormaPagamentosFacade } from '../forma-pagamentos/forma-pagamentos.facade';
import {
  comCombosAbertos,
  formatarNumero,
  itensDoPedido,
  ItemVendido,
  montaItem,
} from './itens-ga4';

/** Which event each moment of shopping sends. */
@Service()
export class AnalyticsEffects {
  /**
   * Has to stay above the handlers: on() reads it while the fields below are being initialised,
   * which happens from top to bottom.
   */
  private readonly actions$ = inject(Actions);
  private readonly analyticsTagService = inject(AnalyticsTagService);
  private readonly ga4UtilsService = inject(Ga4UtilsService);
  private readonly facebookPixelService = inject(FacebookPixelService);
  private readonly carrinho$ = inject(CarrinhoFacade).carrinho$;
  /**
   * Undefined until the first cart arrives, so its readers have to allow for that.
   */
  private readonly carrinho = toSignal(this.carrinho$);
  /** What was in the cart before it was emptied. */
  private readonly carrinhoCheio = toSignal(
    this.carrinho$.pipe(filter(({ itens }) => itens?.length > 0)),
  );
  /**
   * Kept as a stream, since addPaymentInfo$ subscribes to it only when a payment method is chosen;
   * the signals around it subscribe at construction.
   */
  private readonly formaPagamentos$ = inject(FormaPagamentosFacade).formaPagamentos$;
  /**
   * Until the tree arrives, montaItens works with an empty one, and a category that only the tree
   * could name goes out as an empty text.
   */
  private readonly arvore = toSignal(inject(ClassificacaoMercadologicaFacade).arvore$);

  readonly loadTag$ = this.on(
    FilialActions.getFilialPorOrvalisFilialIdSuccess,
    ({ filial: { ga4 } }) => this.analyticsTagService.loadTag(ga4),
  );

  readonly viewCart$ = this.on(AnalyticsActions.visualizaCarrinho, () => {
    const { preco, itens } = this.carrinho() ?? {};
    // A cart that hasn't arrived and a cart without lines both stop here. The total is rounded,
    // 15.505 to 15.51.
    if (itens?.length) this.ga4UtilsService.viewCart(formatarNumero(preco), this.itens(itens));
  });

  readonly beginCheckout$ = this.on(AnalyticsActions.iniciarCheckout, () => {
    // NaN replaces an undefined price. Unlike viewCart$, this handler passes the total on
    // unrounded: 15.505 stays 15.505.
    const { preco = NaN, itens } = this.carrinho() ?? {};
    if (itens?.length) this.ga4UtilsService.beginCheckout(preco, this.itens(itens));
  });

  /**
   * Sends one event for each resulting item, with its own value: a combo of products worth 7.51
   * and 7.99 gives two events, not one for the sum.
   */
  readonly addToCart$ = this.on(AnalyticsActions.addToCarrinho, ({ item }) =>
    this.montaItens([item]).forEach(({ value, item }) =>
      this.ga4UtilsService.addToCart(value, [item]),
    ),
  );

  readonly removeFromCart$ = this.on(AnalyticsActions.removerDoCarrinho, ({ itens }) => {
    // Stops only while no cart has arrived. An empty cart passes, because removerCarrinho$ reports
    // the lines after the cart has been emptied.
    if (!this.carrinho()) return;
    this.montaItens(itens).forEach(({ value, item }) =>
      this.ga4UtilsService.removeFromCart(value, [item]),
    );
  });

  /**
   * Without a delivery type or a selected time the tier is an empty text, and the event is still
   * sent.
   */
  readonly addShippingInfo$ = this.on(AnalyticsActions.addEntregaInfo, ({ compra }) =>
    this.ga4UtilsService.addShippingInfo(
      formatarNumero(compra.valor_inicial),
      compra.tipo_entrega?.horario_selecionado?.key ?? '',
      itensDoPedido(compra.produtos),
    ),
  );

  /** The methods come with the payment pages, long after these handlers. */
  readonly addPaymentInfo$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AnalyticsActions.addPagamentoInfo),
        concatLatestFrom(() => this.formaPagamentos$),
        tap(([{ tipoPagamentoId, compraEmProcesso }, formas]) =>
          this.ga4UtilsService.addPaymentInfo(
            formatarNumero(compraEmProcesso.valor_final ?? 0),
            formas.find(({ id }) => id === tipoPagamentoId)?.descricao ?? '',
            itensDoPedido(compraEmProcesso.produtos),
          ),
        ),
      ),
    { dispatch: false },
  );

  readonly purchase$ = this.on(AnalyticsActions.pagamento, ({ pedido }) => {
    // The pixel gets the raw amount, for example 20.333, and GA4 the rounded one, 20.33.
    this.facebookPixelService.purchase(pedido.valor_inicial);
    this.ga4UtilsService.purchase(
      formatarNumero(pedido.valor_inicial),
      pedido.frete,
      String(pedido.id),
      itensDoPedido(pedido.produtos),
    );
  });

  readonly addToWishList$ = this.on(
    AnalyticsActions.addMinhaLista,
    ({ product: { produto_id, descricao, preco } }) => {
      // The regular price is both the value and the price of the item, even during an offer: 10
      // for a product offered at 7.99.
      const price = formatarNumero(preco);
      this.ga4UtilsService.addToWishList(price, [
        { item_id: produto_id, item_name: descricao, price, quantity: 1 },
      ]);
    },
  );

  /**
   * The value follows the regular price and the item follows the offer: with 10 before and 7.99
   * now, the value is 10, the item's price 7.99 and its discount 2.01. Without an offer value and
   * price agree, and the discount is 0.
   */
  readonly viewItem$ = this.on(
    AnalyticsActions.visualizarItem,
    ({ product: { produto_id, descricao, preco, oferta } }) =>
      this.ga4UtilsService.viewProductPage(formatarNumero(preco), [
        {
          item_id: produto_id,
          item_name: descricao,
          price: formatarNumero(oferta ? oferta.preco_oferta : preco),
          discount: oferta ? formatarNumero(oferta.preco_antigo - oferta.preco_oferta) : 0,
          quantity: 1,
        },
      ]),
  );

  /**
   * Nothing is trimmed or checked here. A term made of blanks still sends no event, but that is
   * decided outside this handler.
   */
  readonly search$ = this.on(AnalyticsActions.buscarItem, ({ searchTerm }) =>
    this.ga4UtilsService.searchProduct(searchTerm),
  );

  /**
   * Runs once cadastrar$ has translated a successful registration; login$ follows entrar$ in the
   * same way.
   */
  readonly signUp$ = this.on(AnalyticsActions.cadastrar, () =>
    this.ga4UtilsService.loginSignup('sign_up'),
  );

  readonly login$ = this.on(AnalyticsActions.login, () =>
    this.ga4UtilsService.loginSignup('login'),
  );

  /** After an order has been repeated, every line counts as added; a combo as itself. */
  readonly addCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.getCarrinhoSuccess),
      filter(({ enviaGa4 }) => !!enviaGa4),
      mergeMap(({ carrinho }) => carrinho.itens),
      map((item) => AnalyticsActions.addToCarrinho({ item: { ...item, combo: undefined } })),
    ),
  );

  /**
   * Reads carrinhoCheio because the cart may already be empty when the success arrives. If no cart
   * with lines was ever seen, the list is empty and removeFromCart$ sends nothing.
   */
  readonly removerCarrinho$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CarrinhoActions.removeCarrinhoSuccess),
      map(() => AnalyticsActions.removerDoCarrinho({ itens: this.carrinhoCheio()?.itens ?? [] })),
    ),
  );

  readonly cadastrar$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.addClienteSuccess),
      map(() => AnalyticsActions.cadastrar()),
    ),
  );

  readonly entrar$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.loginSuccess),
      map(() => AnalyticsActions.login()),
    ),
  );

  /**
   * Without dispatch: false the effect would dispatch the very action it received, which would
   * reach it again and loop without end.
   */
  private on<C extends ActionCreator>(creator: C, send: (action: ReturnType<C>) => void) {
    return createEffect(() => this.actions$.pipe(ofType(creator), tap(send)), { dispatch: false });
  }

  /**
   * For events that cover the whole cart: the values of the single lines are dropped, as the
   * caller sends the total.
   */
  private itens(itens: ItemVendido[]) {
    return this.montaItens(itens).map(({ item }) => item);
  }

  private montaItens(itens: ItemVendido[]) {
    return comCombosAbertos(itens).map((item) => montaItem(item, this.arvore() ?? []));
  }
}
