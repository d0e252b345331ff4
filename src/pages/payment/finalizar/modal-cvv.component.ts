/*
 * Holds a one-field form and emits the code when it is submitted in a valid state. An invalid
 * submit keeps the form open with its error shown. Storing the code and ending the question are
 * left to the caller, which also has to deal with a customer who closes it without an answer.
 */
import { Component, output } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { ButtonComponent } from '@ui/button/button.component';
import { FieldComponent } from '@ui/field/field.component';
import { provideMasks } from '@ui/field/provide-masks';
import { AutofocusDirective } from '@ui/simple-text-form/autofocus.directive';
import { NgxMaskDirective } from 'ngx-mask';

/** Asks for the code on the back of a saved card, which the branch doesn't keep. */
@Component({
  selector: 'orv-modal-cvv',
  imports: [
    AutofocusDirective,
    ButtonComponent,
    FieldComponent,
    NgxMaskDirective,
    ReactiveFormsModule,
  ],
  template: `
    <form (submit)="confirm($event)">
      <h2 class="orv-modal-title">Digite o CVV do Cartão</h2>
      <p class="orv-modal-sub-title">
        Precisamos fazer a confirmação do código de segurança do cartão selecionado.
      </p>
      <orv-field
        [error]="cvvControl.touched && cvvControl.invalid"
        [validations]="cvvControl.errors"
        [message]="{ required: 'Campo obrigatório', minlength: 'CVV inválido' }"
      >
        <input
          [orvAutofocus]="true"
          type="tel"
          autocomplete="cc-csc"
          aria-label="CVV"
          placeholder="***"
          mask="0000"
          [formControl]="cvvControl"
        />
      </orv-field>
      <div class="orv-modal-buttons">
        <orv-button>Confirmar pagamento</orv-button>
      </div>
    </form>
  `,
  styles: `
    orv-field {
      display: block;
      max-width: 10rem;
      margin: var(--space-5) auto 0;
    }
    input {
      text-align: center;
    }
  `,
  providers: [provideMasks()],
})
export class ModalCvvComponent {
  readonly cvvChange = output<string>();

  /**
   * The mask lets in up to four digits and the validator wants at least three: '12' is refused,
   * '123' and '1234' pass.
   */
  protected readonly cvvControl = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, Validators.minLength(3)],
  });

  protected confirm(event: Event) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // Errors are shown on a touched field only, so a submit with nothing typed needs this to show
    // one.
    this.cvvControl.markAsTouched();
    if (this.cvvControl.valid) this.cvvChange.emit(this.cvvControl.value);
  }
}
