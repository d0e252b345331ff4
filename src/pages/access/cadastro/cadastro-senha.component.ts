/*
 * Gathers the password and the consents of the third step and emits them as one object. The
 * password lives in the child form, the three checkboxes in the form of this component. The parent
 * calls save(), which looks at the terms first and the password second and emits when both are in
 * order. The legal texts are not opened here; the buttons just tell the parent.
 */
import { Component, inject, input, output, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import type { AddClienteRequest } from '@core/records/cliente';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { FormNovaSenhaComponent } from '../nova-senha/form-nova-senha.component';

/**
 * A function, so that each box gets a control of its own. Being non-nullable, a control goes back
 * to false on a reset and not to null.
 */
const checkbox = () => new FormControl(false, { nonNullable: true });

/** The password, what the branch may send, and the terms of use. */
@Component({
  selector: 'orv-cadastro-senha',
  imports: [CheckboxComponent, FormNovaSenhaComponent, ReactiveFormsModule],
  template: `
    @if (!isTelevendas()) {
      <orv-form-nova-senha
        passwordInputLabel="SENHA*"
        newPasswordInputLabel="CONFIRMAR SENHA*"
        [failure]="failure()"
      />
    }
    <div class="escolhas" [formGroup]="form">
      <orv-checkbox
        formControlName="comunicacao_email"
        label="Desejo receber via e-mail os tablóides"
      />
      <orv-checkbox formControlName="comunicacao_sms" label="Desejo receber via SMS as promoções" />
      <orv-checkbox formControlName="termos_aceite">
        <span checkboxText>
          Li e aceito os
          <button type="button" (click)="openTermosDeUso.emit()">termos de uso</button>
        </span>
      </orv-checkbox>
    </div>
    <p>
      Por favor verifique a nossa
      <button type="button" (click)="openPoliticaDePrivacidade.emit()">
        Política de Privacidade
      </button>
    </p>
  `,
  styles: `
    :host,
    .escolhas {
      display: grid;
      gap: var(--space-4);
    }
    button {
      color: var(--orv-color-primary-main);
      text-decoration: underline;
    }
  `,
})
export class CadastroSenhaComponent {
  private readonly dialogService = inject(DialogService);
  /**
   * Undefined when an operator signs the customer up, since the template then leaves the password
   * form out.
   */
  private readonly novaSenha = viewChild(FormNovaSenhaComponent);

  /** An operator signs the customer up, who has no password then. */
  readonly isTelevendas = input(false);
  /** Why the last sign-up failed. */
  readonly failure = input<unknown>();

  readonly confirmSenha = output<AddClienteRequest>();
  readonly openTermosDeUso = output();
  readonly openPoliticaDePrivacidade = output();

  /**
   * The names are those of the request's fields, because save() spreads the values into it
   * unchanged.
   */
  protected readonly form = new FormGroup({
    comunicacao_email: checkbox(),
    comunicacao_sms: checkbox(),
    termos_aceite: checkbox(),
  });

  save() {
    const novaSenha = this.novaSenha();
    // The terms come before the password: while they are not accepted the visitor sees just the
    // dialog, and the password form is not submitted. The void drops the dialog's promise, as
    // nothing here waits for it.
    if (!this.form.value.termos_aceite) return void this.pedirAceite();
    // Without a password form there is nothing more to check, and an operator's sign-up goes out
    // with the three choices alone.
    if (novaSenha && !novaSenha.submit()) return;
    this.confirmSenha.emit({
      ...this.form.getRawValue(),
      ...novaSenha?.formGroup.getRawValue(),
    });
  }

  private pedirAceite() {
    return this.dialogService.perguntar({
      title: 'Por favor, aceite os termos de uso!',
      subTitle: 'É necessário aceitar os termos de uso para finalizarmos o seu cadastro.',
      buttonConfirmText: 'Aceitar termos de uso',
      showCloseButton: false,
      disabled: true,
    });
  }
}
