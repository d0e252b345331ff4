/*
 * Shows the sponsored products: the page only starts the request and gives its store to the shared
 * listing.
 */
import { Component, inject } from '@angular/core';
import { PageView } from '@core/navigation/page-view';
import { ProdutosVitrinesPatrocinadosStore } from '@state/catalogue/produto/produtos-vitrines-patrocinados.store';
import { ListagemComponent } from '../base/listagem.component';

@Component({
  selector: 'orv-produtos-patrocinados-container',
  imports: [ListagemComponent],
  template: '<orv-listagem title="Produtos Patrocinados" [lista]="store" />',
  providers: [PageView, ProdutosVitrinesPatrocinadosStore],
})
export class ProdutosPatrocinadosContainerComponent {
  protected readonly store = inject(ProdutosVitrinesPatrocinadosStore);

  constructor() {
    // Both PageView and the store are provided by this component, so loading and state belong to
    // the same instance.
    inject(PageView).onEnter(() => this.store.getMaisPatrocinados());
  }
}
