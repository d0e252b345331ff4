/*
 * Shows the customer's forms, fills them from `cliente` and emits an edit request once the
 * password has been asked for. An effect that runs after rendering copies a new `cliente` into the
 * forms and puts back what was being typed. Saving submits the forms on screen, opens the password
 * dialog if they are valid, then merges their values and the answer into one event. Storing the
 * data is left to the listener, which reports progress through `salvando`.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Cliente, EditClienteRequest } from '@core/records/cliente';
import { ButtonComponent } from '@ui/button/button.component';
import { ModalService } from '@ui/modal/modal.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { ConfirmarSenhaComponent } from './confirmar-senha.component';
import { FormPessoaFisicaComponent } from './form-pessoa-fisica.component';
import { FormPessoaJuridicaComponent } from './form-pessoa-juridica.component';

/** Whose data are edited: a person's, a company's, or both. */
export const TipoDeEdicaoMeusDados = {
  PessoaFisica: 'PF',
  PessoaJuridica: 'PJ',
  Ambos: 'AMBOS',
} as const;
export type TipoDeEdicaoMeusDados =
  (typeof TipoDeEdicaoMeusDados)[keyof typeof TipoDeEdicaoMeusDados];

/**
 * Record makes the compiler ask for a title as soon as another kind of edit is added.
 */
const TITULOS: Record<TipoDeEdicaoMeusDados, string> = {
  PF: 'Meus Dados',
  PJ: 'Dados Comerciais',
  AMBOS: 'Completar Cadastro',
};

/** The customer's data, to be changed by whoever knows the password. */
@Component({
  selector: 'orv-meus-dados',
  imports: [
    ButtonComponent,
    FormPessoaFisicaComponent,
    FormPessoaJuridicaComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './meus-dados.component.html',
  styleUrl: './meus-dados.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class MeusDadosComponent {
  private readonly modalService = inject(ModalService);
  private readonly stepBack = inject(StepBackService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly pessoaFisica = viewChild(FormPessoaFisicaComponent);
  private readonly pessoaJuridica = viewChild(FormPessoaJuridicaComponent);

  readonly cliente = input.required<Cliente>();
  readonly tipoDeEdicao = input<TipoDeEdicaoMeusDados>(TipoDeEdicaoMeusDados.PessoaFisica);
  readonly exibeSexo = input(false);
  readonly isDesktop = input(false);
  /** What was confirmed last is on its way. */
  readonly salvando = input(false);

  readonly saveMeusDados = output<EditClienteRequest>();

  protected readonly Tipo = TipoDeEdicaoMeusDados;
  protected readonly title = computed(() => TITULOS[this.tipoDeEdicao()]);

  constructor() {
    // The forms are view children and exist only after rendering. `cliente()` is read outside
    // `untracked`, so it alone makes the effect run again; signals read while filling do not.
    afterRenderEffect(() => {
      const cliente = this.cliente();
      untracked(() => this.preencher(cliente));
    });
  }

  /**
   * On desktop the button also waits for a change, elsewhere just for a running save. With no form
   * on screen `every` yields true, which counts as unchanged.
   */
  protected isSaveDisabled() {
    // A mask that writes a value leaves the group changed, but not the control.
    const isPristine = this.forms()
      .flatMap(({ formGroup }) => Object.values<AbstractControl>(formGroup.controls))
      .every(({ pristine }) => pristine);
    return this.salvando() || (this.isDesktop() && isPristine);
  }

  protected handleCancel() {
    this.stepBack.backTo('/minha-conta/perfil');
  }

  protected async handleSave() {
    // The form on top comes last, and has the focus in the end.
    const isValid = this.forms().map((form) => form.submit());
    // By now every form has been submitted. Submitting inside `every` would stop at the first
    // invalid form and skip the other.
    if (!isValid.every(Boolean)) return;
    const senha = await this.modalService.perguntar(ConfirmarSenhaComponent, {}, 'save', {
      bottom: true,
      ariaLabel: 'Confirmar as alterações',
    });
    // The dialog can end without an answer, and the page can be left while it is open; a destroyed
    // component must not emit.
    if (!senha || this.destroyRef.destroyed) return;
    // Spreading a form that is not on screen adds nothing. Where keys coincide, the later spread
    // wins.
    this.saveMeusDados.emit({
      ...this.pessoaFisica()?.formGroup.value,
      ...this.pessoaJuridica()?.formGroup.value,
      ...senha,
    });
  }

  /** What is being typed stays. */
  private preencher(cliente: Cliente) {
    for (const form of this.forms()) {
      // Taken before setValue overwrites the controls: if "Ana" was typed and the new data say
      // "Bia", the control gets "Bia" and then "Ana" again, while untouched controls keep the new
      // data.
      const digitados = Object.values<AbstractControl>(form.formGroup.controls)
        .filter(({ dirty }) => dirty)
        .map((control) => [control, control.value] as const);
      form.setValue(cliente);
      for (const [control, valor] of digitados) control.setValue(valor);
    }
  }

  /** The forms on screen, from below. */
  private forms() {
    return [this.pessoaFisica(), this.pessoaJuridica()].filter((form) => form !== undefined);
  }
}
