import { Component, inject } from '@angular/core';
import { ProdutosVitrinesPatrocinadosStore } from '@state/catalogue/produto/produtos-vitrines-patrocinados.store';
import { ListagemComponent } from '../base/listagem.component';

@Component({
  selector: 'orv-produtos-patrocinados-container',
  imports: [ListagemComponent],
  template: '<orv-listagem title="Produtos Patrocinados" [lista]="store" />',
  providers: [ProdutosVitrinesPatrocinadosStore],
})
export class ProdutosPatrocinadosContainerComponent {
  protected readonly store = inject(ProdutosVitrinesPatrocinadosStore);

  constructor() {
    this.store.getMaisPatrocinados();
  }
}
