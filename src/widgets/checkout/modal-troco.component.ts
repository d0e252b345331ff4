/*
 * Gets one amount from the customer and emits it through `alterarValorTrocoEvent`. The form emits
 * what was typed once it is valid, while the button below the form emits the total itself.
 * `ModalTrocoService` reads an amount that is not above the total as no change, so both ways out
 * can share one output.
 */
import { Component, input, OnInit, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { ButtonComponent } from '@ui/button/button.component';
import { MoneyFieldComponent } from '@ui/field/money-field.component';

/** Asks how much cash the customer will hand over, so that the change can be brought. */
@Component({
  selector: 'orv-modal-troco',
  imports: [ButtonComponent, MoneyFieldComponent, ReactiveFormsModule],
  template: `
    <h2 class="orv-modal-title">Vai precisar de troco?</h2>
    <p class="orv-modal-sub-title">
      Atenção: O pagamento com Dinheiro deverá ser realizado no momento da entrega.
    </p>
    <form [formGroup]="form" (ngSubmit)="alterarValorTroco()">
      <orv-money-field
        label="TROCO PARA*"
        inputId="input-troco"
        [control]="form.controls.troco"
        [messages]="validations"
      />
      <orv-button>Confirmar</orv-button>
    </form>
    <orv-button type="normal" (btnClick)="alterarValorTrocoEvent.emit(totalCompra())">
      Não quero troco
    </orv-button>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--space-5);
      margin: var(--space-5) 0 var(--space-2);
    }
  `,
})
export class ModalTrocoComponent implements OnInit {
  /** The least that has to be handed over. */
  readonly totalCompra = input.required<number>();
  readonly valorTroco = input(0);

  readonly alterarValorTrocoEvent = output<number>();

  protected readonly form = new FormGroup({ troco: new FormControl<number | null>(0) });
  protected readonly validations = {
    required: 'Por favor, informe um valor.',
    min: 'Valor do troco tem que ser maior que o da compra.',
  };

  /**
   * The total is a required input, which throws when read during construction, so the minimum can
   * only be set here.
   */
  ngOnInit() {
    const { troco } = this.form.controls;
    troco.setValidators([Validators.required, Validators.min(this.totalCompra())]);
    // Has to follow `setValidators`, which does not validate by itself: this call checks the value
    // against the new rules. With a total of 50, a value of 40 is now invalid and 50 is valid.
    troco.setValue(this.valorTroco());
  }

  protected alterarValorTroco() {
    this.form.markAllAsTouched();
    const { troco } = this.form.getRawValue();
    // `required` already refuses null; the second check narrows the type for the output.
    if (this.form.valid && troco !== null) this.alterarValorTrocoEvent.emit(troco);
  }
}
