import { Component, inject } from '@angular/core';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { ListagemComponent } from '../base/listagem.component';

@Component({
  selector: 'orv-mais-vendidos-container',
  imports: [ListagemComponent],
  template: '<orv-listagem title="Mais Vendidos" [lista]="store" />',
  providers: [ProdutosMaisVendidosStore],
})
export class MaisVendidosContainerComponent {
  protected readonly store = inject(ProdutosMaisVendidosStore);

  constructor() {
    this.store.getMaisVendidos();
  }
}
