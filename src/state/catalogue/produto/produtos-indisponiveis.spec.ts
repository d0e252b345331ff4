/*
 * Follows the back-in-stock requests from the service through the store to the test shop, across a
 * login, a change of centre and a change of customer. Requests are written as centre and product,
 * so '2 3' is product 3 at centre 2.
 */
import { TestBed } from '@angular/core/testing';
import { ExigirLoginService } from '@state/context/cliente/exigir-login.service';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { openLoja } from '../../../testing/loja-server';
import { ProdutosIndisponiveisService } from './produtos-indisponiveis.service';
import type { AviseMeEnviados } from './produtos-indisponiveis.store';

it('who has logged in is told when products are back; the marks are theirs alone', () => {
  const loja = openLoja();
  const exigir = vi.fn().mockReturnValue(false);
  TestBed.configureTestingModule({
    providers: [
      ...loja.providers,
      { provide: ExigirLoginService, useValue: { exigir } },
      { provide: ProdutoApiService, useValue: { aviseMeProdutoIndisponivel: loja.operacao() } },
    ],
  });
  const service = TestBed.inject(ProdutosIndisponiveisService);
  let enviados: AviseMeEnviados = {};
  service.aviseMeEnviados$.subscribe((atuais) => (enviados = atuais));

  service.sendAviseMeProdutoIndisponivel(1);
  expect(loja.pedidos()).toEqual([]);

  // The customer's record is still on its way.
  exigir.mockReturnValue(true);
  service.sendAviseMeProdutoIndisponivel(1);
  loja.entrar(7);
  service.sendAviseMeProdutoIndisponivel(2);
  service.sendAviseMeProdutoIndisponivel(3);
  // Three requests are open at once. Those for products 1 and 2 succeed and the last one fails, so
  // product 3 gets no mark.
  loja.responder(true, {}, loja.pedido(0));
  loja.responder(true, {}, loja.pedido(1));
  loja.falhar();
  expect(enviados).toEqual({ 1: true, 2: true });

  // Just the latest product, 3, is sent to the new centre, although its first request failed.
  loja.selecionar(2);
  expect(loja.pedidos()).toEqual(['1 1', '1 2', '1 3', '2 3']);

  // Logging out forgets the latest product too: customer 8 selects a centre and the count stays at
  // 4.
  loja.sair();
  loja.entrar(8);
  loja.selecionar(1);
  expect(enviados).toEqual({});
  expect(loja.pedidos()).toHaveLength(4);
});
