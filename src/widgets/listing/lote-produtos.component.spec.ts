/*
 * Mounts a product list in a page that takes the place of the cart as the owner of quantities. The
 * page provides itself as DestinoDasQuantidades, receives each change in alterar and hands the
 * result back to the list through produtosNoCarrinho. The test lowers one product from 2 to 1 to 0
 * with its minus button, and follows the number shown, the page's own record and the keyboard
 * focus.
 */
import { Component, forwardRef, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { SeletorDePeso } from '@core/enums';
import type { Produto } from '@core/records/produto';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { of } from 'rxjs';
import type { ProdutoChangedEvent } from '../product-card/produto-changed-event';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import { AcoesProdutosDirective } from './acoes-produtos.directive';
import { ListaProdutosComponent } from './lista-produtos.component';

/**
 * Both ids are 7, the key under which the page and the stubbed cart hold the line.
 */
const cafe = { id: 7, produto_id: 7, descricao: 'Café', disponivel: true, colecoes: [] as unknown };
const linha = (quantidade: number) => ({
  item_id: 7,
  quantidade,
  observacao: '',
  seletor_medida_id: SeletorDePeso.UNIDADE,
});

/** Its tiles show and change what a shopping list holds. */
@Component({
  imports: [AcoesProdutosDirective, ListaProdutosComponent],
  template: `
    <orv-lista-produtos
      orvAcoesProdutos
      [products]="produtos()"
      [produtosNoCarrinho]="quantidades()"
    />
  `,
  providers: [{ provide: DestinoDasQuantidades, useExisting: forwardRef(() => ListPage) }],
})
class ListPage implements DestinoDasQuantidades {
  /**
   * While quantidades is empty, this 2 is the only count that the first press can lower to the
   * expected 1.
   */
  readonly produtos = signal([{ ...cafe, quantidade: 2 } as Produto]);
  readonly quantidades = signal<ProdutosNoCarrinho>({});

  podeAlterar() {
    return true;
  }
  alterar({ quantity }: ProdutoChangedEvent) {
    // Replaces the whole record, which is enough for a page with one product.
    this.quantidades.set({ 7: linha(quantity) });
  }
}

it('leaves the quantities to the page, and the focus on the tile whose quantity changes', async () => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: ProdutosIndisponiveisService, useValue: {} },
      { provide: CarrinhoItensFacade, useValue: { produtosNoCarrinho$: of({ 7: linha(9) }) } },
    ],
  });
  const fixture = TestBed.createComponent(ListPage);
  const element: HTMLElement = fixture.nativeElement;
  // Only an element that is in the document can take the focus.
  document.body.append(element);
  fixture.detectChanges();
  const shown = () => element.querySelector('output')?.textContent;
  const minus = element.querySelector<HTMLElement>('.minus');
  minus?.focus();
  minus?.click();
  // The change is given 300 ms of fake time to reach the page; the async form also lets pending
  // promises run.
  await vi.advanceTimersByTimeAsync(300);
  fixture.detectChanges();
  expect(shown()).toBe('1');

  // A new object with the same id, as after a reload: the tile must keep its elements, or the
  // focused button would be lost.
  fixture.componentInstance.produtos.set([{ ...cafe, quantidade: 1 } as Produto]);
  fixture.detectChanges();
  expect(document.activeElement).toBe(minus);

  minus?.click();
  await vi.advanceTimersByTimeAsync(300);
  fixture.detectChanges();
  // The line stays in the record with quantity 0; it is not removed.
  expect(fixture.componentInstance.quantidades()[7]?.quantidade).toBe(0);
  expect(shown()).toBeUndefined();
  // At zero the number is gone, and the focus has to move on to plus instead of falling back to
  // the body.
  expect(document.activeElement).toBe(element.querySelector('.plus'));
});
