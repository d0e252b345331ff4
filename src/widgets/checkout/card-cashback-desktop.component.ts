/*
 * Lays out the cashback card for a wide window; the amounts, the form and the rules come from the
 * base class. A skeleton stands in for the balance while it is undefined, whereas a balance of 0
 * is shown as an amount with the toggle disabled. The toggle turns cashback on or off. While
 * showInput is true the form takes the place of the applied amount, and submitting it calls
 * alterarValorCashback, which closes it only if the amount is valid. "Editar" opens it again with
 * the amount now in use.
 */
import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { MoneyFieldComponent } from '@ui/field/money-field.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { ToggleComponent } from '@ui/toggle/toggle.component';
import { format } from 'date-fns';
import { CardCashbackBaseDirective } from './card-cashback-base.directive';

/** Pays with cashback in a wide window, above the bill. */
@Component({
  selector: 'orv-card-cashback-desktop',
  imports: [
    ButtonComponent,
    CardBasicoComponent,
    MoneyFieldComponent,
    ReactiveFormsModule,
    SkeletonDirective,
    ToggleComponent,
  ],
  template: `
    <orv-card-basico
      icon="icon-cashback"
      title="Cashback disponível"
      titleSize="sm"
      [addTitle]="true"
      [noPadding]="true"
      [cardBasicBorder]="false"
      [disableRipple]="true"
    >
      <p *orvSkeleton="saldoCashback() === undefined; height: '1.225rem'">
        {{ formatReais(saldoCashback() ?? 0) }} | Atualizado às {{ hora }}
        <orv-toggle
          ariaLabel="Pagar com cashback"
          [isDesktopView]="true"
          [checked]="checkedCashback()"
          [disabled]="!podeUsar()"
          (toggle)="toggle()"
        />
      </p>
      @if (showInput()) {
        <form [formGroup]="form" (ngSubmit)="alterarValorCashback()">
          <label for="inputSaldo">Digite o valor que deseja utilizar do saldo cashback:</label>
          <div>
            <orv-money-field
              inputId="inputSaldo"
              [control]="form.controls.saldo"
              [messages]="validations()"
            />
            <orv-button>Ativar</orv-button>
          </div>
        </form>
      } @else if (editable() && cashbackAplicado(); as valor) {
        <p>
          <span class="orv-color-success-main">{{ formatReais(valor) }} aplicado</span>
          <orv-button
            type="underline"
            size="small"
            ariaLabel="Editar o valor do cashback"
            [customSize]="true"
            [noPadding]="true"
            (btnClick)="editableCashBack()"
          >
            Editar
          </orv-button>
        </p>
      }
    </orv-card-basico>
  `,
  styles: `
    :host {
      display: block;
      font-size: var(--text-sm);
    }
    p {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-3);
    }
    form {
      display: grid;
      gap: var(--space-2);
      margin-top: var(--space-3);

      > div {
        display: grid;
        grid-template-columns: 1fr auto;
        align-items: start;
        gap: var(--space-2);
      }
    }
    p + p {
      margin-top: var(--space-2);
    }
    orv-button {
      flex: none;
    }
  `,
})
export class CardCashbackDesktopComponent extends CardCashbackBaseDirective {
  /**
   * Taken once, when the card is created, so it stays the same if the balance changes later. The
   * hour runs from 0 to 23 without a leading zero: five past nine in the morning gives 9:05.
   */
  protected readonly hora = format(new Date(), 'H:mm');
}
