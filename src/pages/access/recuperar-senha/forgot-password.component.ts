/*
 * Draws the password recovery for the step it is given and reports what the customer wants; the
 * step itself is changed by the parent. Steps 1 and 3 show a form, step 2 the offer to send the
 * e-mail again and step 4 a spinner. On the way forward nextStep submits the form on screen and
 * emits its value. The parent makes the request and answers through step, loading and failure.
 */
import { Component, inject, input, output, viewChild } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { RecuperarSenhaRequest } from '@core/records/cliente';
import { LoadingSpinnerComponent } from '@ui/spinner/loading-spinner.component';
import { StepperPageComponent, StepperStep } from '@ui/stepper/stepper-page.component';
import { FormNovaSenhaComponent } from '../nova-senha/form-nova-senha.component';
import { FormValidaUsuarioComponent } from './form-valida-usuario.component';
import { ReenviarEmailComponent } from './reenviar-email.component';

/**
 * The order follows the cases 1 to 4 of the template's switch, so a step added here needs its case
 * there.
 */
const STEPS: StepperStep[] = [
  {
    title: 'Digite seu CPF/CNPJ e e-mail/telefone',
    subtitle: 'Informe seus dados para prosseguirmos com a alteração da senha.',
  },
  {
    title: 'Verifique o link recebido via e-mail',
    subtitle: 'Acesse seu e-mail para prosseguir com a recuperação da senha.',
  },
  {
    title: 'Crie uma nova senha de acesso',
    subtitle: 'Crie uma nova senha para acessar sua conta.',
  },
  {
    title: 'Senha alterada com sucesso',
    subtitle: 'Sua nova senha de acesso foi criada com sucesso.',
  },
];

/**
 * Taken from the form group, so it changes along with the controls. The container tells it from a
 * RecuperarSenhaRequest by the key 'contato', which must therefore not become a control of that
 * form.
 */
export type NovaSenha = ReturnType<FormNovaSenhaComponent['formGroup']['getRawValue']>;

/** The steps from a forgotten password to a new one. */
@Component({
  selector: 'orv-forgot-password',
  imports: [
    FormNovaSenhaComponent,
    FormValidaUsuarioComponent,
    LoadingSpinnerComponent,
    ReenviarEmailComponent,
    StepperPageComponent,
  ],
  template: `
    <orv-stepper-page
      title="Recuperar senha"
      [steps]="steps"
      [step]="step()"
      [isDesktop]="layoutUtils.isDesktop()"
      [isDesktopResponsive]="isDesktopResponsive()"
      [disableBtnNext]="disableBtnNext() || loading()"
      [timeToFinal]="0"
      (goCancel)="goBackStep.emit()"
      (goBack)="goBackStep.emit()"
      (goNext)="nextStep()"
    >
      @switch (step()) {
        @case (1) {
          <orv-form-valida-usuario [dados]="recuperarSenhaRequest()" [failure]="failure()" />
        }
        @case (2) {
          <orv-reenviar-email
            [contatoCliente]="recuperarSenhaRequest()?.contato ?? ''"
            [linkExpirado]="linkExpirado()"
            [loading]="loading()"
            (resendMail)="resendMail.emit()"
          />
        }
        @case (3) {
          <orv-form-nova-senha [failure]="failure()" />
        }
        @case (4) {
          <orv-loading-spinner />
        }
      }
    </orv-stepper-page>
  `,
  styles: `
    :host {
      flex: 1;
      display: flex;
      flex-direction: column;
    }
    orv-loading-spinner {
      margin: auto;
    }
  `,
})
export class ForgotPasswordComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly steps = STEPS;
  /**
   * This query and the next give undefined while their form is not on screen. The switch draws one
   * case at a time, so at most one of them holds a form.
   */
  private readonly formValidaUsuario = viewChild(FormValidaUsuarioComponent);
  private readonly formNovaSenha = viewChild(FormNovaSenhaComponent);

  /**
   * At 0, which the container uses while it checks a link, no case matches and the body stays
   * empty.
   */
  readonly step = input(1);
  readonly disableBtnNext = input(false);
  readonly linkExpirado = input(false);
  readonly recuperarSenhaRequest = input<RecuperarSenhaRequest>();
  readonly isDesktopResponsive = input(false);
  /** A request is under way. */
  readonly loading = input(false);
  /** Why the last one failed. */
  readonly failure = input<unknown>();

  readonly goNext = output<RecuperarSenhaRequest | NovaSenha>();
  readonly goBackStep = output();
  readonly resendMail = output();

  protected nextStep() {
    // The form that is present decides what is sent. The password form's submit returns a boolean,
    // so its values are read only after true; the other form's submit returns the request itself
    // or undefined. At steps 2 and 4 there is no form, the value is undefined and nothing is
    // emitted.
    const form = this.formNovaSenha();
    const value = form
      ? form.submit() && form.formGroup.getRawValue()
      : this.formValidaUsuario()?.submit();
    if (value) this.goNext.emit(value);
  }
}
