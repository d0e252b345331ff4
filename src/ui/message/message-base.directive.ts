import { Directive, input, output } from '@angular/core';

export type MessageType = 'error' | 'success' | 'info';

/** What a toast shares with the coloured message strips of the cart's pages. */
@Directive()
export abstract class MessageBaseDirective {
  readonly type = input<MessageType>('info');
  readonly icon = input('');
  readonly position = input('top');
  /** How many toasts stood there before this one. */
  readonly totalOpenMessages = input(0);

  /** A click anywhere but on the closing button. */
  readonly messageClick = output<void>();
  readonly closeClick = output<void>();

  protected onClick(event: Event) {
    event.preventDefault();
    if (!(event.target as Element).closest('button')) this.messageClick.emit();
  }
}
