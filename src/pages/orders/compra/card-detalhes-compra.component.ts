/*
 * Renders the heading card of an order in two forms, chosen by `resumoFinal`. When it is set, the
 * card has a check icon and shows just the number; otherwise it lists number, date and status.
 * `isDesktop` separately decides sizes, spacing and wording, and the two together swap the border
 * for the `sombra` class.
 */
import { Component, computed, input } from '@angular/core';
import { DataPipe } from '@core/format/data.pipe';
import type { Compra } from '@core/records/compra';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';

/** Number, date and status of an order; of a new one that it has been placed, and its number. */
@Component({
  selector: 'orv-card-detalhes-compra',
  imports: [CardBasicoComponent, DataPipe],
  template: `
    <orv-card-basico
      [icon]="resumoFinal() ? 'icon-check_circle' : 'icon-info'"
      [title]="title()"
      [titleSize]="isDesktop() ? 'lg' : 'base'"
      [padding]="isDesktop() ? 'desktop' : 'mobile'"
      [showHeaderDivider]="isDesktop()"
      [cardBasicBorder]="!isDesktop() || !resumoFinal()"
      [disableRipple]="true"
    >
      @if (resumoFinal()) {
        <p>
          Compra n° <strong>{{ compra().id }}</strong>
        </p>
      } @else {
        <dl>
          <div>
            <dt>{{ isDesktop() ? 'Compra n°' : 'N°' }}</dt>
            <dd>{{ compra().id }}</dd>
          </div>
          <div>
            <dt>Data</dt>
            <dd>{{ compra().created | data }}</dd>
          </div>
          <div>
            <dt>Status</dt>
            <dd>{{ compra().status_cliente }}</dd>
          </div>
        </dl>
      }
    </orv-card-basico>
  `,
  styleUrl: './card-compra.scss',
  host: {
    '[class.desktop]': 'isDesktop()',
    '[class.sombra]': 'isDesktop() && resumoFinal()',
    '[class.concluida]': 'resumoFinal()',
  },
})
export class CardDetalhesCompraComponent {
  readonly compra = input.required<Compra>();
  readonly isDesktop = input(false);
  readonly resumoFinal = input(false);

  /**
   * Four titles from two switches: `resumoFinal` picks between details and completion, `isDesktop`
   * the spelling. With both set it reads 'Compra concluída com sucesso!'.
   */
  protected readonly title = computed(() => {
    if (!this.resumoFinal()) return this.isDesktop() ? 'Detalhes da compra' : 'Detalhes da Compra';
    return this.isDesktop() ? 'Compra concluída com sucesso!' : 'Compra Concluída';
  });
}
