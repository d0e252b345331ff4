/*
 * Button for one order, with its number, status and expected delivery. The delivery time and the
 * present moment are both moved to the clocks of the destination state before their days are
 * compared, so that 'Hoje' and 'Amanhã' hold where the order arrives and not where the customer's
 * device is.
 */
import { Component, computed, input, output } from '@angular/core';
import { DataPipe } from '@core/format/data.pipe';
import { horaNoEstado } from '@core/format/fuso';
import { comIniciaisMaiusculas } from '@core/format/text';
import type { Compra } from '@core/records/compra';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { addDays, isSameDay } from 'date-fns';

/** An order that is on its way. */
@Component({
  selector: 'orv-purchase-history-item',
  imports: [DataPipe, RippleDirective],
  template: `
    <button type="button" orvRipple (click)="compraClick.emit()">
      <span class="linha">
        <span><b>Compra</b> n° {{ compra().id }}</span>
        <b class="status orv-text-ellipsis">{{ compra().status_cliente }}</b>
      </span>
      <span class="entrega orv-text-ellipsis">
        @if (dia(); as dia) {
          <b>Entrega prevista:</b>
          {{ dia }}, {{ entrega() | data: "dd/MM 'às' HH:mm" }}
        }
      </span>
    </button>
  `,
  styles: `
    button {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-1);
      width: 100%;
      padding: var(--space-3);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-md);
      background: var(--orv-color-app-background-main);
      font-size: var(--text-sm);
      text-align: start;
    }
    .linha {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: 0 var(--space-3);
      white-space: nowrap;
    }
    .status {
      max-width: 50%;
      color: var(--orv-color-primary-main);
    }
    .entrega {
      min-height: 1.4em;
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-xs);
    }
  `,
})
export class PurchaseHistoryItemComponent {
  /**
   * Made by hand because the weekday is formatted in code; the template uses its own instance.
   */
  private readonly data = new DataPipe();

  readonly compra = input.required<Compra>();

  readonly compraClick = output();

  /**
   * Already moved to the destination, so it is meant for display and for comparison with other
   * moved dates. Moving it again, or comparing it with a plain new Date(), would give wrong days.
   */
  protected readonly entrega = computed(() => this.noDestino(this.compra().data_entrega));
  protected readonly dia = computed(() => {
    const entrega = this.entrega();
    // Goes through the same conversion as the delivery. Otherwise, near midnight, two clocks an
    // hour apart could put the same moment on different days.
    const hoje = this.noDestino(new Date());
    if (isSameDay(entrega, hoje)) return 'Hoje';
    // Whole calendar days count, not 24 hours: at 14:07 on the 13th, a delivery at 09:30 on the
    // 14th is 'Amanhã'.
    if (isSameDay(entrega, addDays(hoje, 1))) return 'Amanhã';
    // Any other day goes by its weekday, and the template adds the date: 18 March 2024 at 08:00
    // reads 'Segunda-feira, 18/03 às 08:00'.
    return comIniciaisMaiusculas(this.data.transform(entrega, 'EEEE'));
  });

  /** By the clocks of the place where the purchase arrives. */
  private noDestino(data: Date) {
    // The state comes from the order's own address, so orders in one list may go by different
    // clocks.
    return horaNoEstado(data, this.compra().endereco.sigla);
  }
}
