/*
 * Shows a fixed message with one button, whose click goes out as `fecharModal`. It doesn't close
 * itself: the deletion page opens it through `ModalService` and passes the name of that output.
 */
import { Component, output } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';

/** Tells that the request has been sent, and when to expect its outcome. */
@Component({
  selector: 'orv-modal-solicitacao-exclusao',
  imports: [ButtonComponent],
  template: `
    <h2 class="orv-modal-title">Solicitação enviada</h2>
    <p class="orv-modal-sub-title">
      A exclusão não é imediata. Aguarde o prazo de 10 dias úteis para a confirmação de exclusão da
      conta.
    </p>
    <orv-button (btnClick)="fecharModal.emit()">Entendi</orv-button>
  `,
  styles: `
    h2.orv-modal-title,
    p.orv-modal-sub-title {
      text-align: center;
    }
    orv-button {
      display: block;
      width: 12rem;
      margin: var(--space-5) auto 0;
    }
  `,
})
export class ModalSolicitacaoExclusaoComponent {
  /**
   * Carries no value, since there is a single way to answer.
   */
  readonly fecharModal = output();
}
