import { Component, input } from '@angular/core';
import type { Compra } from '@core/records/compra';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';

/** Tells that the order has been placed, and its number. */
@Component({
  selector: 'orv-card-detalhes-compra',
  imports: [CardBasicoComponent],
  template: `
    <orv-card-basico
      icon="icon-check_circle"
      [title]="isDesktop() ? 'Compra concluída com sucesso!' : 'Compra Concluída'"
      [titleSize]="isDesktop() ? 'lg' : 'base'"
      [padding]="isDesktop() ? 'desktop' : 'mobile'"
      [showHeaderDivider]="isDesktop()"
      [cardBasicBorder]="!isDesktop()"
      [disableRipple]="true"
    >
      <p>
        Compra n° <strong>{{ compra().id }}</strong>
      </p>
    </orv-card-basico>
  `,
  styleUrl: './card-compra.scss',
  host: { '[class.desktop]': 'isDesktop()', class: 'concluida' },
})
export class CardDetalhesCompraComponent {
  readonly compra = input.required<Compra>();
  readonly isDesktop = input(false);
}
