/*
 * Lists a recipe's ingredients as products, with a button below that buys them all. The number in
 * the address serves both jobs: IngredientesStore loads the products with it at entry, and the
 * facade buys with it.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import { IngredienteReceitaFacade } from '@state/lists/ingredientes-receita/ingrediente-receita.facade';
import { IngredientesStore } from '@state/lists/ingredientes-receita/ingredientes.store';
import { ButtonComponent } from '@ui/button/button.component';
import { ListagemComponent } from '../../catalogue/base/listagem.component';

/** The products of a recipe, to be bought one by one or all at once. */
@Component({
  selector: 'orv-ingredientes-receitas-container',
  imports: [ButtonComponent, ListagemComponent],
  template: `
    <orv-listagem
      title="Lista de Ingredientes"
      [isSite]="false"
      [lista]="ingredientes"
      [produtosNoCarrinho]="semCarrinho"
    />
    <footer>
      <orv-button (btnClick)="comprarProdutos()">Comprar todos ingredientes</orv-button>
    </footer>
  `,
  styles: `
    footer {
      padding: var(--space-3) var(--space-4);
      padding-bottom: calc(var(--orv-bottom-navigation-space) + var(--space-4));
      box-shadow: var(--shadow-2);
    }
    orv-button {
      display: block;
      max-width: 24rem;
      margin: 0 auto;
    }
  `,
  providers: [IngredientesStore, PageView],
})
export class IngredientesReceitasContainerComponent {
  private readonly facade = inject(IngredienteReceitaFacade);
  /**
   * Provided by this component, so each instance of the page has its own store, which is destroyed
   * with it.
   */
  protected readonly ingredientes = inject(IngredientesStore);
  /** Each tile begins with what the recipe takes. */
  protected readonly semCarrinho = {};
  /**
   * Read once from the snapshot and then fixed for the life of the component. A missing parameter
   * would give NaN, as Number(undefined) does.
   */
  private readonly listaId = Number(inject(ActivatedRoute).snapshot.params['lista_id']);

  constructor() {
    inject(PageView).onEnter(() => this.ingredientes.getIngredientes(this.listaId));
  }

  protected comprarProdutos() {
    // Only the number is sent; quantities set on single tiles are not passed along.
    this.facade.comprarIngredientes(this.listaId);
  }
}
