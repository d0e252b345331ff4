/*
 * Asks for a new cashback password and emits the form's values once they are accepted. The rules
 * for the digits go to the shared form as inputs, and the repeated password is typed there too.
 * While loading is set the confirm button is disabled, but cancelling stays possible.
 */
import { Component, input, output, viewChild } from '@angular/core';
import { GoBackDirective } from '@core/navigation/go-back.directive';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { FormNovaSenhaComponent } from '../../access/nova-senha/form-nova-senha.component';

/** Six digits, typed twice. */
@Component({
  selector: 'orv-alterar-senha-cashback',
  imports: [ButtonComponent, FormNovaSenhaComponent, GoBackDirective, ScreenTitleComponent],
  template: `
    <orv-screen-title title="Alterar Senha Cashback" leftIcon="icon-arrow_back" />
    <div class="content">
      <div>
        <h2>Crie uma nova senha</h2>
        <p>Esta será a sua senha de acesso para a plataforma de cashback</p>
      </div>
      <orv-form-nova-senha [maxLength]="6" [onlyNumbers]="true" />
      <div class="buttons">
        <orv-button goBack [type]="isDesktop() ? 'normal' : 'outline'">Cancelar</orv-button>
        <orv-button [disabled]="loading()" (btnClick)="confirmar()">Alterar Senha</orv-button>
      </div>
    </div>
  `,
  styleUrl: './alterar-senha-cashback.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class AlterarSenhaCashbackComponent {
  /**
   * Required, because the template renders the form without a condition; it can be read only after
   * the view exists, as in a press on the button.
   */
  private readonly form = viewChild.required(FormNovaSenhaComponent);

  readonly loading = input(false);
  readonly isDesktop = input(false);

  readonly confirmAlterarSenha =
    output<ReturnType<FormNovaSenhaComponent['formGroup']['getRawValue']>>();

  /**
   * submit decides whether the values may go out; when it refuses, nothing is emitted and the
   * customer stays on the form.
   */
  protected confirmar() {
    const form = this.form();
    if (form.submit()) this.confirmAlterarSenha.emit(form.formGroup.getRawValue());
  }
}
