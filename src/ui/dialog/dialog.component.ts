/*
 * Adds the texts, icons and answer of a question to the modal base; `DialogService` creates it,
 * fills its inputs and listens to its outputs.
 */
import { Component, input, output } from '@angular/core';
import { ButtonComponent } from '../button/button.component';
import { ModalBaseDirective } from '../modal/modal-base.directive';
import { ModalComponent } from '../modal/modal.component';

let dialogs = 0;

/** A question with up to two buttons. */
@Component({
  selector: 'orv-dialog',
  imports: [ButtonComponent, ModalComponent],
  templateUrl: './dialog.component.html',
})
export class DialogComponent extends ModalBaseDirective {
  readonly title = input('');
  /** HTML. */
  readonly subTitle = input('');
  readonly buttonConfirmText = input('');
  readonly buttonConfirmIcon = input('');
  readonly buttonCancelText = input('');
  readonly buttonCancelIcon = input('');

  readonly dialogClick = output<boolean>();

  /**
   * Counted across all dialogs because a closing one can still be in the document beside its
   * successor: `orv-dialog-text-0`, then `orv-dialog-text-1`.
   */
  protected readonly textId = `orv-dialog-text-${dialogs++}`;

  /**
   * Only tells the answer; taking the dialog away is left to the listener.
   */
  protected handleDialogClick(confirmed: boolean) {
    this.dialogClick.emit(confirmed);
  }
}
