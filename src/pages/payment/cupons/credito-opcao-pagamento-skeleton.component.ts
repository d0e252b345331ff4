import { Component } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Stands in for the fields of a card, with the promotion code below them. */
@Component({
  selector: 'orv-credito-opcao-pagamento-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    <orv-base-skeleton width="14rem" height="1.5rem" />
    <orv-base-skeleton width="20rem" height="1rem" />
    <div class="bandeiras">
      @for (bandeira of [1, 2, 3, 4]; track bandeira) {
        <orv-base-skeleton width="6rem" height="2.5rem" radius="var(--corner-full)" />
      }
    </div>
    <div class="campos">
      @for (campo of [1, 2, 3, 4, 5, 6]; track campo) {
        <orv-base-skeleton height="3.125rem" radius="var(--corner-md)" />
      }
    </div>
    <hr class="orv-divider" />
    <orv-base-skeleton width="11rem" height="1.25rem" />
    <div class="codigo">
      <orv-base-skeleton height="3.125rem" radius="var(--corner-md)" />
      <orv-base-skeleton height="3.125rem" radius="var(--corner-md)" />
    </div>
    <orv-base-skeleton width="20rem" height="0.75rem" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
    .bandeiras {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }
    .campos {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--space-4);
    }
    .codigo {
      display: grid;
      grid-template-columns: 1fr 7rem;
      gap: var(--space-2);
      max-width: 30rem;
    }
    .orv-divider {
      width: 100%;
      border-width: 1px 0 0;
    }
  `,
  host: { 'aria-busy': 'true' },
})
export class CreditoOpcaoPagamentoSkeletonComponent {}
