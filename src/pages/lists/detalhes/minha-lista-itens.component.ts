import { Component, inject, input, output } from '@angular/core';
import { TODOS } from '@core/format/filtros';
import { ImagesPath } from '@core/settings/tokens';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ListagemComponent } from '../../catalogue/base/listagem.component';
import { MinhasListasBaseDirective } from './minhas-listas-base.directive';

/** The products of a list with their quantities, under the heading that the page gives. */
@Component({
  selector: 'orv-minha-lista-itens',
  imports: [ButtonComponent, EmptyComponent, ListagemComponent],
  template: `
    <orv-listagem
      [isSite]="false"
      [lista]="pagina"
      [filters]="pagina.filtros()"
      [produtosNoCarrinho]="pagina.quantidades()"
      (externalFilterClick)="pagina.externalFilterClick($event)"
      (filtersChange)="pagina.externalFilterClick(TODOS)"
    >
      <ng-template #cabecalho><ng-content /></ng-template>
      <ng-template #vazio>
        @if (isDesktop()) {
          <div class="vazio">
            <h2>Sua lista está vazia</h2>
            <p>Adicione produtos na sua lista de compras</p>
            <orv-button size="small" (btnClick)="addProdutos.emit()">
              <i class="icon-add" aria-hidden="true"></i> Adicionar produtos
            </orv-button>
          </div>
        } @else {
          <orv-empty text="Sua lista está vazia." [image]="imageUrl" />
        }
      </ng-template>
    </orv-listagem>
  `,
  styles: `
    :host {
      display: contents;
    }
    .vazio {
      display: grid;
      justify-items: center;
      gap: var(--space-3);
      padding: var(--space-7) var(--space-4);
      text-align: center;
    }
  `,
})
export class MinhaListaItensComponent {
  /**
   * Found by its base type, so the component fits under any page that provides itself as
   * MinhasListasBaseDirective. Without such a provider the injection throws when the component is
   * created.
   */
  protected readonly pagina = inject(MinhasListasBaseDirective);

  /**
   * Affects the empty state alone: true shows a block whose button emits addProdutos, false a
   * picture with text and no button.
   */
  readonly isDesktop = input(false);

  readonly addProdutos = output();

  /**
   * Templates see members of the class and not its imports, hence the copy.
   */
  protected readonly TODOS = TODOS;
  protected readonly imageUrl = `${inject(ImagesPath)}list.svg`;
}
