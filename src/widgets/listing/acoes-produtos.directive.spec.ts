/*
 * Puts the directive on a real list inside a small page, emits the list's outputs by hand and
 * checks that each value arrives at its service. The services are replaced by objects that have
 * just the method in question. The directive subscribes while it is created, so the page needs no
 * bindings.
 */
import { Component, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { of } from 'rxjs';
import { AdicionarNaLista } from '../product-card/adicionar-na-lista';
import type { ProdutoCard, ProdutoChangedEvent } from '../product-card/produto-changed-event';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import { AcoesProdutosDirective } from './acoes-produtos.directive';
import { ListaProdutosComponent } from './lista-produtos.component';

@Component({
  imports: [AcoesProdutosDirective, ListaProdutosComponent],
  template: '<orv-lista-produtos orvAcoesProdutos />',
})
class Page {
  readonly lista = viewChild.required(ListaProdutosComponent);
}

it('hands what a list tells to the services', () => {
  const destino = { alterar: vi.fn() };
  const indisponiveis = { sendAviseMeProdutoIndisponivel: vi.fn() };
  const patrocinados = { visualizacao: vi.fn() };
  const listas = { adicionarNaLista: vi.fn() };
  // Has to come before `createComponent`, since the directive injects its services in the
  // constructor. `AdicionarNaLista` is optional there, so without its entry the press on a list
  // would be dropped silently.
  TestBed.configureTestingModule({
    providers: [
      { provide: CarrinhoItensFacade, useValue: { produtosNoCarrinho$: of({}) } },
      { provide: DestinoDasQuantidades, useValue: destino },
      { provide: ProdutosIndisponiveisService, useValue: indisponiveis },
      { provide: CampanhaPatrocinadoService, useValue: patrocinados },
      { provide: AdicionarNaLista, useValue: listas },
    ],
  });
  const fixture = TestBed.createComponent(Page);
  fixture.detectChanges();
  // A required view query throws when read before it has a result, so the list is taken after the
  // first rendering.
  const lista = fixture.componentInstance.lista();

  // A fragment is enough, since the directive hands the value on without reading it.
  const mudanca = { quantity: 2 } as ProdutoChangedEvent;
  lista.produtoChanged.emit(mudanca);
  lista.aviseMeClick.emit(7);
  const produto = { id: 7 } as ProdutoCard;
  lista.visible.emit(produto);
  lista.addListClick.emit(produto);

  // Exactly once also rules out that rendering the list, or another of its outputs, reaches this
  // service.
  expect(destino.alterar).toHaveBeenCalledExactlyOnceWith(mudanca);
  expect(indisponiveis.sendAviseMeProdutoIndisponivel).toHaveBeenCalledExactlyOnceWith(7);
  expect(listas.adicionarNaLista).toHaveBeenCalledExactlyOnceWith(produto);
  expect(patrocinados.visualizacao).toHaveBeenCalledExactlyOnceWith(produto);
});
