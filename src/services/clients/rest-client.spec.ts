/*
 * Checks the time limit and `keepalive` that real operations of several clients put on their
 * requests, reading both from the request that the testing backend receives.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { ENVIRONMENT } from '@core/settings/environment';
import type { Observable } from 'rxjs';
import { browserPlugins } from '../phone/browser-plugins';
import { PhonePlugins } from '../phone/phone-plugins';
import { CarrinhoService } from '../store/carrinho.service';
import { CompraApiService } from '../store/compra-api.service';
import { CompraWSService } from '../ws/compra-ws.service';

// Orders and purchases wait 120 seconds, the value of WAITS_FOR_BANKS; the others have the usual
// 30. The calls are wrapped in functions because the table is built before the injector is
// configured.
it.each<[string, () => Observable<unknown>, number, boolean]>([
  ['an order', () => TestBed.inject(CompraWSService).finalizarCompra(1, {} as never), 120, false],
  ['a purchase', () => TestBed.inject(CompraApiService).criarCompra(1, 2, {} as never), 120, false],
  ['a press', () => TestBed.inject(CarrinhoService).setItemCarrinho(1, 2, {} as never), 30, true],
  ['a removal', () => TestBed.inject(CarrinhoService).removeItemCarrinho(1, 2, 3), 30, true],
  ['a read', () => TestBed.inject(CarrinhoService).getCarrinho(1, 2), 30, false],
])('%s has its time, and outlives the page if it must', (_, call, seconds, keepalive) => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      provideHttpClient(),
      provideHttpClientTesting(),
      { provide: ENVIRONMENT, useValue: { apiUrl: 'https://api', wsUrl: 'https://loja/ws' } },
      { provide: PhonePlugins, useValue: browserPlugins() },
    ],
  });
  // Nothing is sent without a subscription.
  call().subscribe();
  // Accepts whatever address the operation uses, but fails unless exactly one request is pending.
  const { request } = TestBed.inject(HttpTestingController).expectOne(() => true);
  // An operation that does not ask for `keepalive` may leave it undefined, hence the conversion to
  // a boolean. The limit is held in milliseconds: 30 seconds are 30000.
  expect([request.timeout, !!request.keepalive]).toEqual([seconds * 1000, keepalive]);
});
