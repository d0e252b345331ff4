/*
 * Gives a list's items a page of their own, with a title above and a footer button that leads to
 * the page for adding products. The class is registered under its base type too, so the nested
 * listing injects this same instance and reads items, filters and quantities from it.
 */
import { Component } from '@angular/core';
import { PageView } from '@core/navigation/page-view';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { MinhaListaItensComponent } from './minha-lista-itens.component';
import { MinhasListasBaseDirective } from './minhas-listas-base.directive';
import { tilesDaLista } from './quantidades-da-lista.service';

/** All products of a list on the phone. */
@Component({
  selector: 'orv-minha-lista-itens-container',
  imports: [ButtonComponent, MinhaListaItensComponent, ScreenTitleComponent],
  template: `
    <orv-minha-lista-itens>
      <orv-screen-title
        title="Produtos da Lista"
        leftIcon="icon-arrow_back"
        leftIconColor="secondary"
        [isShowDesktop]="true"
      />
    </orv-minha-lista-itens>
    <footer>
      <orv-button (btnClick)="adicionarProdutos()">Adicionar produtos</orv-button>
    </footer>
  `,
  styleUrl: './rodape.scss',
  providers: [
    PageView,
    tilesDaLista,
    { provide: MinhasListasBaseDirective, useExisting: MinhaListaItensContainerComponent },
  ],
})
export class MinhaListaItensContainerComponent extends MinhasListasBaseDirective {
  protected adicionarProdutos() {
    void this.router.navigate(['/minhas-listas/detalhes', this.listaId, 'itens', 'add']);
  }

  /**
   * The base class defines buscarFiltros() but does not call it, so this page asks for its
   * department filters here, before super.entrar() requests the list and its items.
   */
  protected override entrar() {
    this.buscarFiltros();
    super.entrar();
  }
}
