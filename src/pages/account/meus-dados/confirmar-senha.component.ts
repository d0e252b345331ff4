/*
 * Asks for the password in a small form and emits it once the form passes. The native submit event
 * calls `validar`, which lets the field renderer judge the group before `save` goes out. Checking
 * the password against the account is left to whoever listens.
 */
import { Component, output, viewChild } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { ButtonComponent } from '@ui/button/button.component';
import { FormField, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';

/**
 * The `control` name must match the key in `formGroup`, and `required` the error key of the
 * validator there.
 */
const CAMPOS: FormField[] = [
  {
    control: 'password',
    label: 'Digitar sua senha',
    type: 'password',
    messages: { required: 'Por favor, informe a senha' },
  },
];

/** Asks for the password that confirms a change of the customer's data, inside a modal. */
@Component({
  selector: 'orv-confirmar-senha',
  imports: [ButtonComponent, FormFieldsComponent],
  template: `
    <form (submit)="validar($event)">
      <h2 class="orv-modal-title">Digite sua senha para confirmar as alterações</h2>
      <p class="orv-modal-sub-title">
        Você precisa digitar a sua senha para confirmar as alterações dos dados pessoais da sua
        conta.
      </p>
      <orv-form-fields [form]="formGroup" [fields]="campos" />
      <div class="orv-modal-buttons"><orv-button>Validar</orv-button></div>
    </form>
  `,
  styles: `
    orv-form-fields {
      margin-top: var(--space-5);
    }
  `,
})
export class ConfirmarSenhaComponent {
  private readonly formFields = viewChild.required(FormFieldsComponent);

  readonly save = output<{ password: string }>();

  protected readonly formGroup = new FormGroup({ password: textControl(Validators.required) });
  protected readonly campos = CAMPOS;

  protected validar(event: Event) {
    // The group isn't bound to the `form` element, so nothing else stops the browser from
    // submitting natively and reloading the page.
    event.preventDefault();
    // An empty password fails the required validator, and then nothing is emitted.
    if (this.formFields().submit()) this.save.emit(this.formGroup.getRawValue());
  }
}
