import { Component, input } from '@angular/core';
import { BaseComponentSkeletonComponent } from '@ui/skeleton/base-component-skeleton.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Stands in for the lines of a cart, an order or a recipe. */
@Component({
  selector: 'orv-lista-produtos-selecionados-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    @for (item of items(); track $index) {
      <div class="line">
        <orv-base-skeleton
          class="picture"
          width="5.25rem"
          height="5.25rem"
          radius="var(--corner-sm)"
        />
        <orv-base-skeleton [width]="layoutReceita() ? '60%' : '85%'" />
        <div class="row">
          <orv-base-skeleton width="5rem" />
          <orv-base-skeleton [width]="layoutReceita() ? '5rem' : '7.5rem'" height="2.125rem" />
        </div>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    :host(:not(.receita)) {
      padding: 0 var(--space-4);
    }
    .line {
      display: grid;
      grid-template-columns: auto 1fr;
      gap: var(--space-1) var(--space-3);
      padding: var(--space-3) 0;

      + .line {
        border-top: 1px solid var(--orv-component-divider-color-background);
      }
    }
    .picture {
      grid-row: span 2;
    }
    .row {
      display: flex;
      align-items: flex-end;
      justify-content: space-between;
    }
  `,
  host: { '[class.receita]': 'layoutReceita()' },
})
export class ListaProdutosSelecionadosSkeletonComponent extends BaseComponentSkeletonComponent {
  readonly layoutReceita = input(false);
}
