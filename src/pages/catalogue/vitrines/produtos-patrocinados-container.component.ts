import { Component, inject } from '@angular/core';
import { ProdutosVitrinesPatrocinadosStore } from '@state/catalogue/produto/produtos-vitrines-patrocinados.store';
import { ListaCompletaComponent } from './lista-completa.component';

@Component({
  selector: 'orv-produtos-patrocinados-container',
  imports: [ListaCompletaComponent],
  template: '<orv-lista-completa title="Produtos Patrocinados" [store]="store" />',
  providers: [ProdutosVitrinesPatrocinadosStore],
})
export class ProdutosPatrocinadosContainerComponent {
  protected readonly store = inject(ProdutosVitrinesPatrocinadosStore);

  constructor() {
    this.store.getMaisPatrocinados();
  }
}
