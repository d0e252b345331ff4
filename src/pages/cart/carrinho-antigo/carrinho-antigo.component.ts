/*
 * The narrow view of the old cart: a title, one read-only list per department and, if there are
 * products, a footer with the choice. The logic comes from the base directive, under whose class
 * the component provides itself so that the buttons find it.
 */
import { Component } from '@angular/core';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { ListaProdutosSelecionadosComponent } from '@widgets/listing/lista-produtos-selecionados.component';
import { CarrinhoAntigoBaseDirective } from './carrinho-antigo-base.directive';
import { EscolhaCarrinhoComponent } from './escolha-carrinho.component';

/**
 * The button component has no box of its own (`display: contents`), so its two buttons are the
 * footer's grid items. They sit side by side when two columns of 8.25rem and the gap fit, and
 * stack otherwise.
 */
@Component({
  selector: 'orv-carrinho-antigo',
  imports: [EscolhaCarrinhoComponent, ListaProdutosSelecionadosComponent, ScreenTitleComponent],
  template: `
    <header>
      <orv-screen-title
        title="Carrinho antigo"
        leftIcon="icon-arrow_back"
        leftIconColor="secondary"
      />
    </header>
    <main class="orv-page-content">
      @for (grupo of produtos(); track grupo.departamento) {
        <orv-lista-produtos-selecionados [produtosAgrupados]="grupo" [disabled]="true" />
      }
    </main>
    @if (produtos().length) {
      <footer>
        <orv-escolha-carrinho />
      </footer>
    }
  `,
  styles: `
    /* Title, list and buttons are the page's own children. */
    :host {
      display: contents;
    }
    orv-lista-produtos-selecionados + orv-lista-produtos-selecionados {
      margin-top: var(--space-3);
    }
    footer {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 8.25rem), 1fr));
      gap: var(--space-3);
      padding: var(--space-3) var(--space-4);
      box-shadow: 0 -1px 6px #10182814;
    }
  `,
  providers: [{ provide: CarrinhoAntigoBaseDirective, useExisting: CarrinhoAntigoComponent }],
})
export class CarrinhoAntigoComponent extends CarrinhoAntigoBaseDirective {}
