/*
 * Offers the given options in a select and emits the chosen one on submit. The control holds just
 * the option's text value, and submit looks the whole option up again, so the caller also gets the
 * amount that belongs to it.
 */
import { Component, input, OnInit, output } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import type { OpcaoParcela } from '@state/purchase/pagamento/parcelas';
import { ButtonComponent } from '@ui/button/button.component';
import { SelectComponent } from '@ui/select/select.component';

/** Asks in how many parts a card is charged. */
@Component({
  selector: 'orv-modal-numero-parcelas',
  imports: [ButtonComponent, ReactiveFormsModule, SelectComponent],
  template: `
    <form (submit)="submit($event)">
      <h2 class="orv-modal-title">Número de Parcelas</h2>
      <p class="orv-modal-sub-title">Selecione o número de parcelas desejadas:</p>
      <orv-select
        label="NÚMERO DE PARCELAS"
        [formControl]="installmentsControl"
        [options]="parcelas()"
        [showEmpty]="false"
        [error]="installmentsControl.touched && installmentsControl.invalid"
        [validations]="installmentsControl.errors"
        [message]="{ required: 'Campo obrigatório' }"
      />
      <div class="orv-modal-buttons">
        <orv-button>Confirmar</orv-button>
      </div>
    </form>
  `,
  styles: `
    orv-select {
      display: block;
      margin-top: var(--space-5);
    }
  `,
})
export class ModalNumeroParcelasComponent implements OnInit {
  readonly parcelas = input<OpcaoParcela[]>([]);
  readonly parcelaSelecionada = input<number>();

  readonly selecionarParcela = output<OpcaoParcela>();

  /**
   * Null means that nothing is chosen yet, and the required validator then shows its message once
   * the control is touched.
   */
  protected readonly installmentsControl = new FormControl<string | null>(
    null,
    Validators.required,
  );

  /**
   * Inputs have no values from the parent in the constructor, so the preselection waits for this
   * hook.
   */
  ngOnInit() {
    const selecionada = this.parcelaSelecionada();
    // Option values are text, so a preselected 4 has to become '4' to match.
    if (selecionada) this.installmentsControl.setValue(String(selecionada));
  }

  protected submit(event: Event) {
    event.preventDefault();
    this.installmentsControl.markAsTouched();
    const { value } = this.installmentsControl;
    // No match, for null or for a number that is no longer offered, emits nothing and leaves the
    // question open.
    const opcao = this.parcelas().find((parcela) => parcela.value === value);
    if (opcao) this.selecionarParcela.emit(opcao);
  }
}
