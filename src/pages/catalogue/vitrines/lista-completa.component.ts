import { AsyncPipe } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { ProdutosPaginadosStore } from '@state/catalogue/produto/produtos-paginados.store';
import { ListagemComponent } from '../base/listagem.component';

/** The page of a list that comes as a whole: it has neither filters nor order nor pages. */
@Component({
  selector: 'orv-lista-completa',
  imports: [AsyncPipe, ListagemComponent],
  template: `
    <orv-listagem
      [title]="title()"
      [isSite]="isSite()"
      [products]="(store().produtos$ | async) ?? []"
      [loaded]="!isLoading() && !!(store().loaded$ | async)"
      [falhou]="(store().status$ | async) === 'error'"
      (recarregarClick)="store().goToPage(1)"
    />
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ListaCompletaComponent {
  readonly title = input.required<string>();
  readonly store = input.required<ProdutosPaginadosStore>();
  readonly isSite = input(inject(LayoutUtilsService).isDesktopWithoutScreenWidth());
  /** The program is busy with something else. */
  readonly isLoading = input(false);
}
