/*
 * Shows the change of password and checks each form before handing its values to the container,
 * which owns the step and the failure and passes them back as inputs. nextStep serves both forms:
 * it turns the errors on, then emits only if the form of the present step is valid. The form for
 * the present password is created here and not in its child, so its values do not depend on that
 * child being rendered.
 */
import { Component, computed, effect, input, output, signal, viewChild } from '@angular/core';
import { Failure, semResposta } from '@core/failures/failure';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { statusOf } from '@ui/stepper/step-status';
import { StepperPageComponent, StepperStep } from '@ui/stepper/stepper-page.component';
import { FormNovaSenhaComponent } from '../../access/nova-senha/form-nova-senha.component';
import { formSenhaAtual, FormSenhaAtualComponent } from './form-senha-atual.component';
import { StepComponent } from './step.component';
import { StepperVerticalComponent } from './stepper-vertical.component';

/**
 * The order is that of the step numbers: step 1 is the first entry. The titles of the first two
 * carry markup, which a plain interpolation would show as text.
 */
const STEPS: readonly StepperStep[] = [
  {
    title: 'Validar <strong>senha atual</strong>',
    subtitle:
      'Para realizar a alteração da senha, precisamos que você digite a senha atual para validá-la.',
    nextBtnLabel: 'Validar Senha',
    msgCompleted: 'Senha atual validada com sucesso.',
  },
  {
    title: 'Crie a <strong>nova senha</strong>',
    subtitle: 'Agora é só você criar uma nova senha para acessar a sua conta.',
    nextBtnLabel: 'Confirmar',
    backBtnLabel: 'Cancelar',
    msgCompleted: 'Senha alterada com sucesso!',
  },
  {
    title: 'Senha alterada com sucesso!',
    subtitle:
      'Sua senha foi alterada com sucesso. Utilize-a para fazer login no aplicativo e no site.',
  },
];

/**
 * Both types are derived from the forms, so a control added there reaches the outputs without a
 * change here.
 */
export type SenhaAtual = ReturnType<ReturnType<typeof formSenhaAtual>['getRawValue']>;
export type NovaSenha = ReturnType<FormNovaSenhaComponent['formGroup']['getRawValue']>;

/** The steps from the present password to a new one. What was typed in one stays during the others. */
@Component({
  selector: 'orv-alterar-senha',
  imports: [
    ButtonComponent,
    FormNovaSenhaComponent,
    FormSenhaAtualComponent,
    ScreenTitleComponent,
    StepComponent,
    StepperPageComponent,
    StepperVerticalComponent,
  ],
  templateUrl: './alterar-senha.component.html',
  styleUrl: './alterar-senha.component.scss',
})
export class AlterarSenhaComponent {
  private readonly formNovaSenha = viewChild(FormNovaSenhaComponent);

  /** Counted from 1. */
  readonly step = input(1);
  /** Why the last request failed. */
  readonly failure = input<Failure>();
  readonly disableBtnNext = input(false);
  readonly isDesktop = input(false);

  readonly goBack = output();
  readonly goBackStep = output();
  readonly confirmSenhaAtual = output<SenhaAtual>();
  readonly confirmSenhaNova = output<NovaSenha>();

  protected readonly steps = STEPS;
  /** The last one only tells the end. */
  protected readonly rows = computed(() =>
    STEPS.slice(0, -1).map((step, i) => ({ ...step, status: statusOf(i + 1, this.step()) })),
  );
  /**
   * Passed to the child as an input and read by nextStep, so both work on the same controls.
   */
  protected readonly formSenhaAtual = formSenhaAtual();
  protected readonly validated = signal(false);
  /**
   * Only an answered failure means that the password was refused; without an answer nothing is
   * known about it, and the field gets no message.
   */
  protected readonly senhaAtualErrorMessage = computed(() => {
    const failure = this.failure();
    return failure && !semResposta(failure) ? 'Senha atual incorreta' : '';
  });

  /**
   * Reading step() is what makes the effect run again at each change of step, besides its first
   * run. Errors are hidden again, and the typed password stays because only the captcha is reset.
   */
  constructor() {
    effect(() => {
      this.step();
      this.validated.set(false);
      // The check has used the captcha's answer up; whoever comes back gives another one.
      this.formSenhaAtual.controls.recaptcha.reset();
    });
  }

  /**
   * validated is set before the validity is looked at, so that a press on an incomplete form shows
   * what is missing.
   */
  protected nextStep() {
    this.validated.set(true);
    if (this.step() === 1) {
      if (this.formSenhaAtual.valid) this.confirmSenhaAtual.emit(this.formSenhaAtual.getRawValue());
      return;
    }
    // The form is undefined while it is not rendered, and then nothing is emitted.
    const form = this.formNovaSenha();
    if (form?.submit()) this.confirmSenhaNova.emit(form.formGroup.getRawValue());
  }
}
