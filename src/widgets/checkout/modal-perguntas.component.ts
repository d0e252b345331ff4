/*
 * Wraps the shared question form and decides which of its submissions reach the parent. While
 * `exibeNaCompra` is true the form holds back until its mandatory fields are filled, and an empty
 * set may pass as a skip. Otherwise the form is partial and submits with mandatory questions open,
 * so `responderPerguntas` refuses a set without any answer and raises `semResposta`. The next
 * `input` event that bubbles up from a field lowers it again.
 */
import { Component, input, output, signal } from '@angular/core';
import type { Pergunta } from '@core/records/entrega';
import type { Respostas } from '@state/purchase/perguntas/perguntas.actions';
import { ButtonComponent } from '@ui/button/button.component';
import { PerguntasFormularioComponent } from './perguntas-formulario.component';

/** The questions in little room: before the order is sent, or about an order that has been placed. */
@Component({
  selector: 'orv-modal-perguntas',
  imports: [ButtonComponent, PerguntasFormularioComponent],
  template: `
    @if (exibeNaCompra()) {
      <h2><i class="icon-format_list_bulleted" aria-hidden="true"></i> Sobre a Compra</h2>
    }
    <orv-perguntas-formulario
      [perguntas]="perguntas()"
      [linhas]="2"
      [parcial]="!exibeNaCompra()"
      (input)="semResposta.set(false)"
      (salvar)="responderPerguntas($event)"
    >
      @if (semResposta()) {
        <p class="erro" role="alert">Por favor forneça pelo menos uma resposta</p>
      }
      <div class="botoes">
        @if (!exibeNaCompra()) {
          <orv-button>Enviar respostas</orv-button>
        } @else {
          @if (!temPerguntaObrigatoria()) {
            <orv-button type="outline" (btnClick)="pular($event)">Pular</orv-button>
          }
          <orv-button>Responder</orv-button>
        }
      </div>
    </orv-perguntas-formulario>
  `,
  styles: `
    h2 {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      margin-bottom: var(--space-4);
      font-size: var(--text-lg);
    }
    i {
      color: var(--orv-color-secondary-default-main);
    }
    .erro {
      color: var(--orv-color-error-main);
    }
    .botoes {
      display: flex;
      gap: var(--space-3);
    }
    .botoes > * {
      flex: 1;
    }
  `,
})
export class ModalPerguntasComponent {
  readonly exibeNaCompra = input(true);
  /** The customer can't go on without an answer. */
  readonly temPerguntaObrigatoria = input(false);
  readonly perguntas = input<readonly Pergunta[]>([]);

  /** Without any answer the customer has skipped them. */
  readonly salvarPerguntas = output<Respostas>();

  protected readonly semResposta = signal(false);

  /** The button stands in the form, which is not to be sent. */
  protected pular(press: Event) {
    // A submit after the empty set would run `responderPerguntas` too, and what was typed could go
    // out as a second answer.
    press.preventDefault();
    this.salvarPerguntas.emit({});
  }

  protected responderPerguntas(respostas: Respostas) {
    // Null and empty text both count as unanswered: { 1: null, 2: 'Oi' } passes, { 1: null, 2:
    // null } does not.
    const respondeu = Object.values(respostas).some(Boolean);
    // Set anew on each submission, so a good second try also clears the alert. During the purchase
    // it stays false.
    this.semResposta.set(!this.exibeNaCompra() && !respondeu);
    if (!this.semResposta()) this.salvarPerguntas.emit(respostas);
  }
}
