/*
 * Draws grey space for an order that is loading: three bars of 5, 10 and 12rem, and the skeleton
 * of the bill when `isDesktop` is set. The host is announced as busy and carries the class
 * `estreita` in the narrow form.
 */
import { Component, input } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { CardDetalhesCobrancaSkeletonComponent } from '@widgets/checkout/card-detalhes-cobranca-skeleton.component';

/** Stands in for an order on its way. */
@Component({
  selector: 'orv-compra-skeleton',
  imports: [BaseSkeletonComponent, CardDetalhesCobrancaSkeletonComponent],
  template: `
    <div>
      @for (altura of ['5rem', '10rem', '12rem']; track altura) {
        <orv-base-skeleton radius="var(--corner-lg)" [height]="altura" />
      }
    </div>
    @if (isDesktop()) {
      <orv-card-detalhes-cobranca-skeleton />
    }
  `,
  styleUrl: './colunas.scss',
  host: { 'aria-busy': 'true', '[class.estreita]': '!isDesktop()' },
})
export class CompraSkeletonComponent {
  readonly isDesktop = input(false);
}
