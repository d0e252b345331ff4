/*
 * Lists the payments of an order, one entry each, since an order can hold several. An entry shows
 * the logo, then `bandeira` or, where that is empty, the description of the payment method, then
 * the payment text. The line about instalments appears only for payments that `temParcelas`
 * accepts.
 */
import { Component, input } from '@angular/core';
import { pagamentoTexto, parcelasTexto } from '@core/format/pagamento';
import type { Compra } from '@core/records/compra';
import { temParcelas } from '@state/purchase/pagamento/conta';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { ImageComponent } from '@ui/image/image.component';

/** In a wide window: how an order is paid. */
@Component({
  selector: 'orv-card-pagamento-compra',
  imports: [CardBasicoComponent, ImageComponent],
  template: `
    <orv-card-basico
      icon="icon-credit_card"
      title="Forma de Pagamento"
      titleSize="lg"
      padding="desktop"
      [showHeaderDivider]="true"
      [cardBasicBorder]="!resumoFinal()"
      [disableRipple]="true"
    >
      <ul>
        @for (pagamento of compra().compra_pagamentos; track pagamento.id) {
          @let forma = pagamento.forma_pagamento;
          <li>
            <orv-image [imageUrl]="forma.logo" [alt]="forma.descricao" />
            <strong>{{ forma.bandeira || forma.descricao }}</strong>
            <p>{{ pagamentoTexto(pagamento) }}</p>
            @if (temParcelas(pagamento)) {
              <p>{{ parcelasTexto(pagamento) }}</p>
            }
          </li>
        }
      </ul>
    </orv-card-basico>
  `,
  styleUrl: './card-compra.scss',
  host: { class: 'desktop', '[class.sombra]': 'resumoFinal()' },
})
export class CardPagamentoCompraComponent {
  /**
   * Payments are tracked by their id, so ids must differ within an order.
   */
  readonly compra = input.required<Compra>();
  readonly resumoFinal = input(false);

  /**
   * These three are plain functions, held as fields because the template can't call imports
   * directly.
   */
  protected readonly pagamentoTexto = pagamentoTexto;
  protected readonly parcelasTexto = parcelasTexto;
  protected readonly temParcelas = temParcelas;
}
