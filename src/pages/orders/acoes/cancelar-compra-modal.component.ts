/*
 * Collects a reason in a one-field form and has the facade cancel the order with it. The submit
 * runs through `envio`, whose busy state disables the button while the request is under way. Only
 * a successful answer is emitted, so whoever shows this form hears of it after the order has been
 * cancelled.
 */
import { Component, DestroyRef, inject, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { OnePress } from '@core/navigation/one-press';
import type { Compra } from '@core/records/compra';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { FieldComponent } from '@ui/field/field.component';
import { AutofocusDirective } from '@ui/simple-text-form/autofocus.directive';

/** Asks why an order is to be cancelled, and cancels it. A refusal leaves the reason where it is. */
@Component({
  selector: 'orv-cancelar-compra-modal',
  imports: [AutofocusDirective, ButtonComponent, FieldComponent, ReactiveFormsModule],
  template: `
    <form [formGroup]="form" (ngSubmit)="onSubmit()">
      <h2 class="orv-modal-title">Observação</h2>
      @if (linhas() === 1) {
        <p class="orv-modal-sub-title">Deixe uma observação sobre o motivo do seu cancelamento:</p>
      }
      <orv-field label="Informe suas observações*">
        @if (linhas() > 1) {
          <textarea formControlName="observacao" [orvAutofocus]="true" [rows]="linhas()"></textarea>
        } @else {
          <input formControlName="observacao" autocomplete="off" [orvAutofocus]="true" />
        }
      </orv-field>
      <div class="orv-modal-buttons">
        <orv-button [disabled]="form.invalid || envio.isBusy()">Confirmar</orv-button>
      </div>
    </form>
  `,
  styles: `
    orv-field {
      display: block;
      margin-top: var(--space-5);
    }
  `,
})
export class CancelarCompraModalComponent {
  private readonly compraFacade = inject(CompraFacade);
  private readonly destroyRef = inject(DestroyRef);

  readonly compra = input.required<Compra>();
  /** More than one makes the field a text area. */
  readonly linhas = input(1);

  /** The order is cancelled; with the reason. */
  readonly confirmarCancelamento = output<string>();

  protected readonly envio = new OnePress();
  /**
   * `nonNullable` makes the value a plain string, which the facade call and the output both take
   * as it is.
   */
  protected readonly form = new FormGroup({
    observacao: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  protected async onSubmit() {
    // Repeats the condition of the button, so an empty reason never reaches the facade.
    if (this.form.invalid) return;
    const { observacao } = this.form.getRawValue();
    // Taken before the wait, so the request concerns the order and status shown at the moment of
    // the submit.
    const { id, compra_status_id } = this.compra();
    const foiCancelada = await this.envio.run(() =>
      this.compraFacade.cancelarCompra(id, compra_status_id, observacao),
    );
    // The form may have been closed during the request, and Angular throws when a destroyed
    // component emits. A falsy answer emits nothing and leaves the text in the field for another
    // try.
    if (foiCancelada && !this.destroyRef.destroyed) this.confirmarCancelamento.emit(observacao);
  }
}
