/*
 * Collects a star rating and a comment in a dialog and sends them through a function received as
 * input. Submitting validates the form, sends once, and clears the form and emits only if the
 * answer is true. Otherwise the text stays for another try. The caller owns the form and creates
 * it with the factory here.
 */
import { Component, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { OnePress } from '@core/navigation/one-press';
import { ButtonComponent } from '@ui/button/button.component';
import { ClassificacaoComponent } from '@ui/classificacao/classificacao.component';
import { FieldComponent } from '@ui/field/field.component';

/** What a customer says of a product. */
export interface AvaliacaoDoCliente {
  /**
   * Filled from the form's `comentario` control.
   */
  descricao: string;
  /** "1" to "5". */
  avaliacao: string;
}

/** Sends a review and answers whether it was accepted. */
export type EnviarAvaliacao = (avaliacao: AvaliacaoDoCliente) => Promise<boolean>;

/**
 * Zero means that no star was chosen, and the minimum of 1 rejects it. As the controls are
 * non-nullable, a reset brings back 0 and the empty text instead of null.
 */
export const novaAvaliacao = () =>
  new FormGroup({
    classificacao: new FormControl(0, { nonNullable: true, validators: Validators.min(1) }),
    comentario: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

/** Asks for a review. The form belongs to the page: what was typed stays until it is accepted. */
@Component({
  selector: 'orv-avaliar-produto',
  imports: [ButtonComponent, ClassificacaoComponent, FieldComponent, ReactiveFormsModule],
  template: `
    @let nota = form().controls.classificacao;
    @let comentario = form().controls.comentario;
    <form [formGroup]="form()" (ngSubmit)="enviarAvaliacao()">
      <h2 class="orv-modal-title">Como você avalia o produto?</h2>
      <orv-classificacao
        [clickable]="true"
        [value]="nota.value"
        (valueSelected)="nota.setValue($event)"
      />
      @if (nota.touched && nota.invalid) {
        <p class="orv-color-error-main" role="alert">Clique nas estrelas para escolher a nota</p>
      }
      <p class="orv-modal-sub-title">Deseja escrever algum comentário sobre o produto?</p>
      <orv-field message="Campo obrigatório" [error]="comentario.touched && comentario.invalid">
        <input formControlName="comentario" placeholder="Comentário" aria-label="Comentário" />
      </orv-field>
      <orv-button [disabled]="envio.isBusy()">Enviar avaliação</orv-button>
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--space-4);
      text-align: center;
    }
    orv-classificacao {
      justify-content: center;
    }
  `,
})
export class AvaliarProdutoComponent {
  readonly form = input.required<ReturnType<typeof novaAvaliacao>>();
  readonly enviar = input.required<EnviarAvaliacao>();

  /**
   * Emitted only after acceptance; a refused review leaves the dialog's form as it is.
   */
  readonly enviada = output();

  /**
   * Its busy state disables the button while a review is on its way.
   */
  protected readonly envio = new OnePress();

  protected async enviarAvaliacao() {
    const form = this.form();
    // The messages appear only on touched controls, so a submit without any input would otherwise
    // stop with no explanation.
    form.markAllAsTouched();
    if (form.invalid) return;
    const { comentario: descricao, classificacao } = form.getRawValue();
    // The names change on the way out: four stars with "Bom" become `descricao` "Bom" and
    // `avaliacao` "4", a string.
    const avaliacao = { descricao, avaliacao: String(classificacao) };
    if (!(await this.envio.run(() => this.enviar()(avaliacao)))) return;
    // Comes after the accepted answer, since the same form serves the next opening. It also clears
    // the touched state, so that no errors greet the customer there.
    form.reset();
    this.enviada.emit();
  }
}
