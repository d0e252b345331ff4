/*
 * Draws the placeholder bars of a bill without any input or output of its own, so a parent only
 * decides when to put it in place.
 */
import { Component } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Stands in for the details of a bill: a title, three lines, the total and a button. */
@Component({
  selector: 'orv-card-detalhes-cobranca-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    <div class="card">
      <orv-base-skeleton width="11rem" height="1.25rem" />
      <div class="orv-divider"></div>
      @for (largura of larguras; track $index) {
        <div class="linha">
          <orv-base-skeleton height="1.125rem" [width]="largura" />
          <orv-base-skeleton height="1.125rem" width="4.5rem" />
        </div>
      }
      <orv-base-skeleton height="3rem" radius="var(--corner-md)" />
    </div>
    <orv-base-skeleton height="3rem" radius="var(--corner-md)" />
  `,
  styles: `
    :host,
    .card {
      display: grid;
      gap: var(--space-3);
    }
    .card {
      padding: var(--space-5);
      border-radius: var(--corner-lg);
      box-shadow: var(--shadow-2);
    }
    .linha {
      display: flex;
      justify-content: space-between;
    }
  `,
})
export class CardDetalhesCobrancaSkeletonComponent {
  /**
   * One entry makes one row: the entry is the width of the left bar, while the right bar stays at
   * 4.5rem. '3.5rem' is there twice, so the loop tracks by $index; tracked by value, two rows
   * would share a key.
   */
  protected readonly larguras = ['3.5rem', '6rem', '3.5rem', '2.5rem'];
}
