/*
 * Draws grey lines in the shape of the product lines that are still loading, one for each of the
 * inherited items. A single custom property for the picture size sets both the first column and
 * the height of a line, so the two change together. The two inputs become classes on the host, and
 * the styles vary the layout through these; the recipe input also decides in the template whether
 * there is a heading.
 */
import { Component, input } from '@angular/core';
import { BaseComponentSkeletonComponent } from '@ui/skeleton/base-component-skeleton.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Stands in for the lines of a cart or an order, below the name of a department, or of a recipe. */
@Component({
  selector: 'orv-lista-produtos-selecionados-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    @if (!layoutReceita()) {
      <div class="heading"><orv-base-skeleton width="6rem" height="0.75rem" /></div>
    }
    @for (item of items(); track $index) {
      <div class="line">
        <orv-base-skeleton class="picture" height="100%" radius="var(--corner-md)" />
        <div class="name">
          <orv-base-skeleton width="70%" height="0.75rem" />
          <orv-base-skeleton width="40%" height="0.75rem" />
        </div>
        <orv-base-skeleton class="price" width="4.5rem" height="1rem" />
        <div class="spin"></div>
      </div>
    }
  `,
  styles: `
    :host {
      --picture: 5.25rem;

      display: block;
    }
    :host(.receita) {
      --picture: 4rem;
    }
    .heading {
      display: flex;
      align-items: center;
      height: 2.225rem;
      padding: 0 var(--space-4);
      background: var(--orv-color-complementary-main);
    }
    .line {
      display: grid;
      grid-template: auto 1fr / var(--picture) minmax(0, 1fr) auto;
      gap: var(--space-1) var(--space-3);
      height: calc(var(--picture) + 2 * var(--space-3));
      margin: 0 var(--space-4);
      padding: var(--space-3) 0;

      + .line {
        box-shadow: 0 -1px var(--orv-component-divider-color-background);
      }
    }
    /* Pictures show their product with room around it. */
    .picture {
      grid-row: span 2;
      place-self: center;
      width: 65%;
      height: 80%;
    }
    .name {
      grid-column: span 2;
      display: grid;
      gap: 0.375rem;
      max-width: 20rem;
      padding-top: 0.125rem;
    }
    .price {
      align-self: end;
    }
    .spin {
      align-self: end;
      width: 7.5rem;
      height: 2.125rem;
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-full);
    }

    :host(:is(.desktop, .receita)) .line {
      margin: 0;
    }
    :host(.desktop) .heading {
      border-radius: var(--corner-md);
    }
  `,
  host: { '[class.desktop]': 'isDesktop()', '[class.receita]': 'layoutReceita()' },
})
export class ListaProdutosSelecionadosSkeletonComponent extends BaseComponentSkeletonComponent {
  /**
   * Drops the heading, shrinks the picture from 5.25rem to 4rem and with it each line by 1.25rem,
   * and takes away the margins at the sides.
   */
  readonly layoutReceita = input(false);
  /**
   * Takes away the side margins of the lines and rounds the heading; the size of the picture stays
   * as it is.
   */
  readonly isDesktop = input(false);
}
