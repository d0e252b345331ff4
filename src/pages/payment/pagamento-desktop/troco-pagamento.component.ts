/*
 * Holds the change amount in a form control that starts from the store and goes back to it only
 * through confirmar. The component registers itself with OpcoesPagamentoService as the fields on
 * show, which is how code outside reaches isValid and confirmar. The bill's total sets the lower
 * bound, so a new total validates the entry again.
 */
import { Component, effect, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl, FormControl, Validators } from '@angular/forms';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { MoneyFieldComponent } from '@ui/field/money-field.component';
import { CamposDoPagamento, OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';

/** How much cash the customer will hand over. Whoever leaves it empty needs no change. */
@Component({
  selector: 'orv-troco-pagamento',
  imports: [MoneyFieldComponent],
  template: `
    <p>Você vai precisar de troco?</p>
    <orv-money-field
      label="TROCO PARA*"
      inputId="troco"
      [control]="troco"
      [messages]="{ min: 'Valor do troco tem que ser maior que o da compra.' }"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      max-width: 20rem;
    }
  `,
})
export class TrocoPagamentoComponent implements CamposDoPagamento {
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);
  private readonly conta = inject(PagamentoService).conta;
  private readonly valorTroco = toSignal(this.formaPagamentosFacade.valorTroco$);

  /**
   * A stored 0 becomes null, so the field starts empty, and Validators.min lets an empty value
   * pass. The bound is read at each validation: with a total of 80, 50 fails and 100 passes.
   */
  protected readonly troco = new FormControl(this.valorTroco() || null, [
    (control: AbstractControl) => Validators.min(this.conta()?.total ?? 0)(control),
  ]);
  /** The press tells what is wrong. */
  readonly isValid = signal(true);

  constructor() {
    inject(OpcoesPagamentoService).mostrarCampos(this);
    effect(() => {
      // Read only so that the effect depends on it. A form control does not follow signals: 100
      // entered for a total of 80 would stay valid after the total rose to 120.
      this.conta();
      this.troco.updateValueAndValidity();
    });
  }

  /**
   * Returns false and stores nothing when the amount is invalid. An empty field is valid and is
   * stored as 0.
   */
  confirmar(): boolean {
    this.troco.markAsTouched();
    if (this.troco.invalid) return false;
    this.formaPagamentosFacade.setValorTroco(this.troco.value ?? 0);
    return true;
  }
}
