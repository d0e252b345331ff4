/*
 * Shows the steps of the sign-up and turns presses into outputs. It does not move by itself: the
 * step is an input, and the parent changes it in answer to an output. nextStep() has the form of
 * the current step saved, and that form reports its data just when they are valid. The address
 * form comes from the base class, while profile and password are child components with forms of
 * their own, reached through the view queries.
 */
import { Component, computed, inject, input, output, viewChild } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { AddClienteRequest, NovoEndereco } from '@core/records/cliente';
import { ImagesPath } from '@core/settings/tokens';
import { backByStep } from '@services/phone/back-by-step';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { StepperPageComponent, StepperStep } from '@ui/stepper/stepper-page.component';
import { EnderecoFormBaseDirective } from '../../account/endereco/endereco-form-base.directive';
import { FormEnderecoComponent } from '../../account/endereco/form-endereco.component';
import { CartaoAcessoComponent } from '../cartao.component';
import {
  ClienteValidacao,
  ValidarCelularComponent,
} from '../validar-celular/validar-celular.component';
import { CadastroPerfilComponent } from './cadastro-perfil.component';
import { CadastroSenhaComponent } from './cadastro-senha.component';

/** The steps of the sign-up. Each keeps what was typed while another is shown. */
@Component({
  selector: 'orv-cadastro-view',
  imports: [
    ButtonComponent,
    ButtonIconRoundedComponent,
    CadastroPerfilComponent,
    CadastroSenhaComponent,
    CartaoAcessoComponent,
    EmptyComponent,
    FormEnderecoComponent,
    ScreenTitleComponent,
    StepperPageComponent,
    ValidarCelularComponent,
  ],
  templateUrl: './cadastro-view.component.html',
  styleUrl: '../pagina.scss',
})
export class CadastroViewComponent extends EnderecoFormBaseDirective {
  protected readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * A required query throws when it is read before its component is rendered, so this and senha
   * may be read only once the view exists. perfil is optional and gives undefined instead, hence
   * the question marks where it is used.
   */
  private readonly formEndereco = viewChild.required(FormEnderecoComponent);
  protected readonly perfil = viewChild(CadastroPerfilComponent);
  private readonly senha = viewChild.required(CadastroSenhaComponent);

  /**
   * Counted from one, so step 1 is the first entry of steps.
   */
  readonly step = input(1);
  readonly exibeSexo = input(false);
  readonly emRevisao = input(false);
  readonly semEcommerce = input(false);
  readonly isTelevendas = input(false);
  readonly pinAtivo = input(false);
  readonly loading = input(false);
  /** Why the last request failed. */
  readonly failure = input<unknown>();
  readonly clienteValidacao = input<ClienteValidacao>();
  readonly tempoMaximo = input<Date>();
  readonly tempoInicial = input<Date>();

  readonly goBackStep = output();
  readonly goCancel = output();
  readonly confirmEndereco = output<NovoEndereco>();
  readonly confirmDadosPessoais = output<AddClienteRequest>();
  readonly confirmSenha = output<AddClienteRequest>();
  readonly openTermosDeUso = output();
  readonly openPoliticaDePrivacidade = output();
  readonly enviarSms = output();
  readonly confirmValidacaoCelular = output<string>();
  readonly goToEntregaRetirada = output();

  /**
   * The path is joined as it stands and has to bring its own closing slash.
   */
  protected readonly imagem = `${inject(ImagesPath)}shopping-bag.svg`;
  /**
   * The order gives the steps their numbers, which this class and the container compare with as
   * figures: 3 is the password, 4 the code, 5 the end. The list is computed because its texts
   * depend on inputs; an operator's third step speaks of the terms alone, as no password is asked
   * for there.
   */
  protected readonly steps = computed((): StepperStep[] => [
    {
      title: 'Qual o seu <strong>endereço</strong>?',
      subtitle: this.semEcommerce()
        ? 'Nos informe os dados do seu endereço principal.'
        : 'Nos informe o endereço que você deseja receber as suas compras.',
    },
    {
      title: 'Qual o seu <strong>tipo de perfil</strong>?',
      subtitle: 'Selecione o tipo de perfil que você mais se encaixa e preencha seus dados.',
    },
    this.isTelevendas()
      ? {
          title: 'Aceite os termos de uso',
          subtitle: 'Aceite os termos de uso para começar acessar o site.',
        }
      : {
          title: 'Crie uma <strong>senha de acesso</strong>',
          subtitle: 'Crie uma senha para acessar o aplicativo e aceite os termos de uso.',
        },
    {
      title: '<strong>Validar</strong> número de celular',
      subtitle: 'Enviamos um código para o seu número de celular para efetuar a validação',
    },
    {
      title: '<strong>Cadastro realizado com sucesso!</strong>',
      subtitle: this.semEcommerce()
        ? 'Oba! Você já pode navegar pelo nosso aplicativo!'
        : 'Oba! Você já pode começar a fazer suas compras em nosso aplicativo!',
    },
  ]);

  /** After the last step it closes the page; the one for the code has no way back. */
  protected readonly hasBackButton = computed(() => this.step() > 1 && this.step() !== 4);

  constructor() {
    super();
    // Gets the signal itself and not its present value, since the inputs are not yet set in the
    // constructor and the answer changes from step to step.
    backByStep(this.hasBackButton, () => this.handleBackFromTitle());
    // The address given here goes out marked as the principal one, with the raw value that
    // saveEndereco emits. The form belongs to the base class, so this has to follow super().
    this.form.controls.principal.setValue(true);
  }

  /**
   * One press saves one step. An output may make the parent move on at once, but the input follows
   * only with the next change detection, so the later conditions still see the old number. In
   * steps 4 and 5 this does nothing.
   */
  protected nextStep() {
    if (this.step() === 1) this.saveEndereco();
    if (this.step() === 2) this.perfil()?.save();
    if (this.step() === 3) this.senha().save();
  }

  /** The chosen profile can be taken back without leaving its step. */
  protected handleBack() {
    // With a profile chosen in step 2 the first press leads back to the choice, and the second,
    // with nothing chosen any more, to step 1.
    if (this.step() === 2 && this.perfil()?.perfilSelecionado()) {
      this.perfil()?.resetPerfilSelecionado();
    } else {
      this.goBackStep.emit();
    }
  }

  /**
   * Unlike handleBack, this leaves step 2 at once even when a profile is chosen. In step 5 there
   * is nothing to go back to, so going back means finishing.
   */
  protected handleBackFromTitle() {
    if (this.step() === 5) this.goToEntregaRetirada.emit();
    else this.goBackStep.emit();
  }

  private saveEndereco() {
    // A CEP whose lookup failed is handed out again on this press. Whether the address can be
    // confirmed is still for submit() to say.
    if (this.cepFalhou()) this.changeCep.emit(this.cepFormControl.value);
    if (!this.formEndereco().submit()) return;
    // Each confirmed address clears the chosen profile, so step 2 opens with the choice again,
    // even for a visitor who had gone back from it.
    this.perfil()?.resetPerfilSelecionado();
    this.confirmEndereco.emit(this.form.getRawValue());
  }
}
