/*
 * Offers the two actions on an existing note and tells the parent which one was pressed; nothing
 * is edited or removed here.
 */
import { Component, output } from '@angular/core';

/** What can be done with a note. */
@Component({
  selector: 'orv-opcoes-observacao',
  template: `
    <button type="button" (click)="choice.emit('edit')">
      <i class="icon-edit"></i>
      Editar observação
    </button>
    <div class="orv-divider"></div>
    <button type="button" (click)="choice.emit('remove')">
      <i class="icon-close orv-color-error-main"></i>
      Remover observação
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      width: 100%;
      min-height: 3rem;
    }
    i {
      font-size: 1.25rem;
    }
  `,
})
export class OpcoesObservacaoComponent {
  /**
   * Carries the choice alone, so the listener has to know which note it is about.
   */
  readonly choice = output<'edit' | 'remove'>();
}
