/*
 * Shows the note with a button for its options, or a button to add one while it is empty. Both
 * ways lead through dialogs of ModalService to mudar, which emits the new text. The displayed note
 * is still the input, so it changes only when the parent passes a new one. What was typed last is
 * remembered, to be offered again if the note stays as it was.
 */
import { Component, inject, input, output } from '@angular/core';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { ModalService } from '@ui/modal/modal.service';
import { SimpleTextFormComponent } from '@ui/simple-text-form/simple-text-form.component';
import { OpcoesObservacaoComponent } from './opcoes-observacao.component';

/** The customer's note on a product, such as how ripe it should be. */
@Component({
  selector: 'orv-card-produto-observacao',
  imports: [ButtonComponent, ButtonIconRoundedComponent],
  template: `
    @if (showDivider()) {
      <div class="orv-divider-dashed"></div>
    }
    @if (observacao()) {
      <div class="note" [class.disabled]="disabled()">
        <p>{{ observacao() }}</p>
        <orv-button-icon-rounded
          type="normal"
          size="small"
          ariaLabel="Opções da observação"
          ariaHaspopup="dialog"
          [disabled]="disabled()"
          (btnClick)="openOptions()"
        >
          <i class="icon-more_vert"></i>
        </orv-button-icon-rounded>
      </div>
    } @else {
      <orv-button
        class="orv-botao-do-card"
        type="normal"
        size="small"
        [customSize]="true"
        [isDesktop]="isDesktop()"
        [disabled]="disabled()"
        (btnClick)="edit()"
      >
        <i class="icon-add_comment"></i>
        <strong>Adicionar Observação</strong>
      </orv-button>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    .note {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-2);
      color: var(--orv-color-secondary-main);
      font-size: var(--text-sm);
    }
    .disabled {
      color: var(--orv-color-disabled-main);
    }
    p {
      min-width: 0;
      overflow-wrap: anywhere;
    }
    orv-button {
      width: fit-content;
      margin: 0 0 0 calc(-1 * var(--space-2));
    }
  `,
})
export class CardProdutoObservacaoComponent {
  private readonly modalService = inject(ModalService);

  readonly observacao = input('');
  readonly disabled = input(false);
  readonly isDesktop = input(false);
  readonly showDivider = input(true);

  /** The new note; an empty one removes it. */
  readonly changeObservacao = output<string>();

  /** What was typed last, and the note that it was meant to replace. */
  private digitada?: { texto: string; antes: string };

  /**
   * Asks whether to edit or remove the note. Another answer, such as undefined, leaves it alone.
   */
  protected async openOptions() {
    const choice = await this.modalService.perguntar(OpcoesObservacaoComponent, {}, 'choice', {
      bottom: true,
      ariaLabel: 'Observação',
    });
    if (choice === 'edit') await this.edit();
    // The empty text is emitted directly, since edit ignores an empty answer.
    if (choice === 'remove') this.mudar('');
  }

  /**
   * Opens the form with the text that wasn't taken, if there is one, and otherwise with the
   * present note.
   */
  protected async edit() {
    const observacao = await this.modalService.perguntar(
      SimpleTextFormComponent,
      {
        title: 'Observação',
        fieldPlaceholder: 'Como você deseja receber o seu produto?',
        fieldRows: 3,
        fieldMaxLength: 200,
        fieldValue: this.recusada() ?? this.observacao(),
        autofocus: true,
      },
      'confirmClick',
      { ariaLabel: 'Observação' },
    );
    // An undefined or empty answer emits nothing, so clearing the field doesn't remove the note;
    // that goes through the options.
    if (observacao) this.mudar(observacao);
  }

  private mudar(texto: string) {
    // Recorded before the emit, so that antes holds the note as it was before a listener reacts.
    this.digitada = { texto, antes: this.observacao() };
    this.changeObservacao.emit(texto);
  }

  /** The cart hasn't taken it: the former note is back. */
  private recusada() {
    // If the input still equals the note from before the change, the change hasn't arrived. After
    // typing "b" over "a", an input of "a" offers "b" again, while "b" or any other note gives
    // undefined and is offered itself.
    return this.digitada?.antes === this.observacao() ? this.digitada.texto : undefined;
  }
}
