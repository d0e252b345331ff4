import { Component, inject } from '@angular/core';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { ListaCompletaComponent } from './lista-completa.component';

@Component({
  selector: 'orv-mais-vendidos-container',
  imports: [ListaCompletaComponent],
  template: '<orv-lista-completa title="Mais Vendidos" [store]="store" />',
  providers: [ProdutosMaisVendidosStore],
})
export class MaisVendidosContainerComponent {
  protected readonly store = inject(ProdutosMaisVendidosStore);

  constructor() {
    this.store.getMaisVendidos();
  }
}
