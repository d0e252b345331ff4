import { Component } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Has the measures of a product's page. */
@Component({
  selector: 'orv-produto-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    <orv-base-skeleton class="foto" height="13rem" width="13rem" radius="var(--corner-md)" />
    <div>
      <orv-base-skeleton width="75%" height="1.75rem" />
      <orv-base-skeleton width="8rem" height="1.25rem" />
      <orv-base-skeleton width="12rem" />
    </div>
    <div>
      <orv-base-skeleton width="9rem" height="2rem" />
      <orv-base-skeleton height="2.75rem" radius="var(--corner-full)" />
    </div>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
      padding: 1.75rem var(--space-4);
    }
    .foto {
      justify-self: center;
    }
    div {
      display: grid;
      gap: var(--space-3);
      align-content: start;
    }
    @media (width > 64em) {
      :host {
        grid-template-columns: 28fr 41fr 31fr;
        min-height: 21.125rem;
        margin: 0 var(--page-inset);
        padding: var(--space-5);
        border: 1px solid var(--orv-color-fourth-default-main);
        border-radius: var(--corner-lg);
      }
      .foto {
        align-self: center;
      }
    }
  `,
  host: { role: 'status', 'aria-label': 'Carregando' },
})
export class ProdutoSkeletonComponent {}
