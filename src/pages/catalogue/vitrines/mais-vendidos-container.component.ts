/*
 * Shows the best sellers by handing its own store to the shared listing, which reads the products
 * from there.
 */
import { Component, inject } from '@angular/core';
import { PageView } from '@core/navigation/page-view';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { ListagemComponent } from '../base/listagem.component';

@Component({
  selector: 'orv-mais-vendidos-container',
  imports: [ListagemComponent],
  template: '<orv-listagem title="Mais Vendidos" [lista]="store" />',
  providers: [PageView, ProdutosMaisVendidosStore],
})
export class MaisVendidosContainerComponent {
  protected readonly store = inject(ProdutosMaisVendidosStore);

  constructor() {
    // The request is made from PageView's callback on entering, not directly on construction.
    inject(PageView).onEnter(() => this.store.getMaisVendidos());
  }
}
