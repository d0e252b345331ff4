import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { MoneyFieldComponent } from '@ui/field/money-field.component';
import { ModalComponent } from '@ui/modal/modal.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { ToggleComponent } from '@ui/toggle/toggle.component';
import { CardCashbackBaseDirective } from '@widgets/checkout/card-cashback-base.directive';
import { LinhaAlteravelComponent } from '@widgets/checkout/linha-alteravel.component';

/** Pays with cashback on a phone; the amount is typed in a modal. */
@Component({
  selector: 'orv-card-cashback',
  imports: [
    ButtonComponent,
    CardBasicoComponent,
    LinhaAlteravelComponent,
    ModalComponent,
    MoneyFieldComponent,
    ReactiveFormsModule,
    SkeletonDirective,
    ToggleComponent,
  ],
  template: `
    <orv-card-basico icon="icon-cashback" title="Pagar com cashback" [disableRipple]="true">
      <orv-linha-alteravel *orvSkeleton="saldoCashback() === undefined; height: '2.45rem'">
        <p>Saldo Cashback</p>
        <p class="detalhe">Disponível: {{ formatReais(saldoCashback() ?? 0) }}</p>
        <orv-toggle
          ariaLabel="Pagar com cashback"
          [checked]="checkedCashback()"
          [disabled]="!podeUsar()"
          (toggle)="toggle()"
        />
      </orv-linha-alteravel>
      @if (podeUsar() && cashbackAplicado(); as valor) {
        <hr class="orv-divider" />
        <orv-linha-alteravel
          oQue="o valor do cashback"
          botao="Alterar"
          (botaoClick)="editableCashBack()"
        >
          <p>Utilizando</p>
          <p class="orv-color-success-main">{{ formatReais(valor) }}</p>
        </orv-linha-alteravel>
      }
    </orv-card-basico>
    <orv-modal ariaLabel="Cashback" [open]="showInput()" (closeClick)="fecharModal()">
      <form [formGroup]="form" (ngSubmit)="alterarValorCashback()">
        <h2 class="orv-modal-title">Cashback</h2>
        <label class="orv-modal-sub-title" for="inputSaldo">
          Digite o valor que você deseja utilizar do seu saldo de cashback:
        </label>
        <orv-money-field
          inputId="inputSaldo"
          [control]="form.controls.saldo"
          [messages]="validations()"
        />
        <orv-button>Salvar</orv-button>
      </form>
    </orv-modal>
  `,
  styles: `
    :host {
      display: block;
    }
    label {
      display: block;
    }
    .detalhe {
      color: var(--orv-color-secondary-default-main);
    }
    .orv-divider {
      margin: var(--space-3) 0;
      border-width: 1px 0 0;
    }
    orv-money-field {
      margin: var(--space-5) 0;
    }
  `,
})
export class CardCashbackComponent extends CardCashbackBaseDirective {}
