/*
 * Turns the shop's actions into analytics events and hands them to the tag service. Events with an
 * amount pass through sendValue, which adds the currency, and then through send, which adds
 * whether the app or the site is reporting. Search and login go straight to send. Where the
 * environment has no analytics address, the tag service drops the event quietly.
 */
import { inject, Service } from '@angular/core';
import { IsApp } from '@core/settings/tokens';
import { AnalyticsTagService } from './analytics-tag.service';

/** A product as the analytics service knows it. */
export interface ItemGa4 {
  item_id: number;
  item_name: string;
  price: number;
  quantity: number;
  discount?: number;
  item_category?: string;
}

/** The events of a shop. Amounts are in reais. */
@Service()
export class Ga4UtilsService {
  private readonly tag = inject(AnalyticsTagService);
  /**
   * Read once on creation and attached to all events.
   */
  private readonly aplicacao = inject(IsApp) ? 'App' : 'Site';

  /**
   * These methods are arrow functions in fields, so they keep their this when passed on as
   * callbacks.
   */
  viewCart = (value: number, items: ItemGa4[]) => this.sendValue('view_cart', { value, items });

  addToCart = (value: number, items: ItemGa4[]) => this.sendValue('add_to_cart', { value, items });

  removeFromCart = (value: number, items: ItemGa4[]) =>
    this.sendValue('remove_from_cart', { value, items });

  beginCheckout = (value: number, items: ItemGa4[]) =>
    this.sendValue('begin_checkout', { value, items });

  addShippingInfo = (value: number, shipping_tier: string, items: ItemGa4[]) =>
    this.sendValue('add_shipping_info', { value, shipping_tier, items });

  addPaymentInfo = (value: number, payment_type: string, items: ItemGa4[]) =>
    this.sendValue('add_payment_info', { value, payment_type, items });

  /**
   * purchase(50, 8, '17', items) on the site sends the event 'purchase' with aplicacao 'Site',
   * currency 'BRL', value 50, shipping 8, transaction_id '17' and the items.
   */
  purchase = (value: number, shipping: number, transaction_id: string, items: ItemGa4[]) =>
    this.sendValue('purchase', { value, shipping, transaction_id, items });

  addToWishList = (value: number, items: ItemGa4[]) =>
    this.sendValue('add_to_wishlist', { value, items });

  viewProductPage = (value: number, items: ItemGa4[]) =>
    this.sendValue('view_item', { value, items });

  searchProduct = (search_term: string) => this.send('search', { search_term });

  /**
   * The argument is itself the event's name, and method repeats what aplicacao says.
   */
  loginSignup = (event: 'login' | 'sign_up') => this.send(event, { method: this.aplicacao });

  private sendValue(event: string, parameters: Record<string, unknown>) {
    this.send(event, { currency: 'BRL', ...parameters });
  }

  private send(event: string, parameters: Record<string, unknown>) {
    // Parameters are spread last, so one named aplicacao would replace the default.
    this.tag.gtag('event', event, { aplicacao: this.aplicacao, ...parameters });
  }
}
