import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { Subject } from 'rxjs';
import { eventually } from '../../../testing/eventually';
import { PedidoPendenteService } from './pedido-pendente.service';
import { RetomarPedidoService } from './retomar-pedido.service';
import { SituacaoDaCompra, SituacaoDaCompraService } from './situacao-da-compra.service';

/**
 * The test body compares with this very object to choose between `error` and `next`, so the table
 * must hold the same reference.
 */
const semConexao: Failure = { status: 0, error: null };
const pedido = (efetuar_pagamento: boolean) =>
  ({ id: 70, compra_status_id: 2, efetuar_pagamento }) as SituacaoDaCompra;

/**
 * Goes to `/home` before the service runs, since `retomar` waits for a first navigation and gives
 * up on other pages than the start.
 */
async function abrir() {
  const situacao$ = new Subject<SituacaoDaCompra>();
  const esclarecer = vi.fn(() => situacao$);
  const askFinalizarCompraEmProcesso = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '**', children: [] }]),
      { provide: ClienteTokenService, useValue: { getToken: () => 'abc' } },
      { provide: SituacaoDaCompraService, useValue: { esclarecer } },
      { provide: CompraEmProcessoService, useValue: { askFinalizarCompraEmProcesso } },
    ],
  });
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/home');
  return {
    ...{ router, situacao$, esclarecer, askFinalizarCompraEmProcesso },
    pendente: TestBed.inject(PedidoPendenteService),
    service: TestBed.inject(RetomarPedidoService),
  };
}

// After the expected page come the id still noted and the number of questions to the customer. A
// plain word as answer drops the note; an order or a failure leaves 70 in place.
it.each<[string, SituacaoDaCompra | Failure, string, number | null, number]>([
  ['still waits for its wallet', pedido(true), '/pagamento/carteira-digital', 70, 0],
  ['has been paid', pedido(false), '/compra-finalizada/70', 70, 0],
  ['never arrived', 'em processo', '/home', null, 1],
  ['was cancelled', 'cancelada', '/home', null, 0],
  ['nobody can tell of', semConexao, '/home', 70, 0],
])('a start with an order that %s', async (_, situacao, page, nota, perguntas) => {
  const loja = await abrir();
  loja.pendente.anotar(70);
  // Not awaited yet: the call runs up to its subscription and then waits. A subject does not
  // replay, so an answer sent earlier would be lost.
  const fim = loja.service.retomar(5);
  expect(loja.esclarecer).toHaveBeenCalledExactlyOnceWith(5, 70);
  if (situacao === semConexao) loja.situacao$.error(situacao);
  else loja.situacao$.next(situacao as SituacaoDaCompra);
  await fim;
  // `retomar` does not wait for the navigation it starts, so the address may change only after
  // `fim` has resolved.
  await eventually(() => expect(loja.router.url).toBe(page));
  expect(loja.pendente.compraId).toBe(nota);
  expect(loja.askFinalizarCompraEmProcesso).toHaveBeenCalledTimes(perguntas);
});

it('a link that opens the shop goes first, and a start without an order asks nothing', async () => {
  const loja = await abrir();
  await loja.service.retomar(5);
  expect(loja.esclarecer).not.toHaveBeenCalled();
  loja.pendente.anotar(70);
  const fim = loja.service.retomar(5);
  // Leaves the start page while the question is still open, so the paid order that arrives next
  // must not pull the customer away.
  await loja.router.navigateByUrl('/ofertas');
  loja.situacao$.next(pedido(false));
  await fim;
  expect(loja.router.url).toBe('/ofertas');
});
