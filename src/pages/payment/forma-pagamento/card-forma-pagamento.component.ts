/*
 * Draws one payment method as a selectable card and reports a press on it. It keeps no selection
 * of its own: the parent passes the checked state in, and has to change it after the event for the
 * card to look chosen.
 */
import { Component, input, output } from '@angular/core';
import type { FormaPagamento } from '@core/records/pagamento';
import { ImageComponent } from '@ui/image/image.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';

/** A way to pay, with its logo. */
@Component({
  selector: 'orv-card-forma-pagamento',
  imports: [ImageComponent, SelectableCardComponent],
  template: `
    <orv-selectable-card
      iconSize="large"
      [checked]="checked()"
      [disableAutoToggle]="true"
      (changed)="escolhida.emit()"
    >
      <span title class="forma">
        <orv-image alt="" [imageUrl]="formaPagamento().logomarca" />
        {{ formaPagamento().descricao }}
      </span>
    </orv-selectable-card>
  `,
  styles: `
    .forma {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      min-height: 1.625rem;
    }
    orv-image {
      flex: none;
      width: 2.5rem;
      height: 1.625rem;
    }
  `,
})
export class CardFormaPagamentoComponent {
  readonly formaPagamento = input.required<FormaPagamento>();
  /**
   * Stays as the parent set it; a press doesn't change it here.
   */
  readonly checked = input(false);

  /**
   * Carries no value, since the parent that binds a card knows which method it stands for.
   */
  readonly escolhida = output();
}
