import { Component } from '@angular/core';
import { MessageBaseDirective } from '@ui/message/message-base.directive';

/** A coloured band with a message that stays as long as it is true. */
@Component({
  selector: 'orv-full-color-message',
  template: `
    <i [class]="icon()" aria-hidden="true"></i>
    <p><ng-content /></p>
  `,
  styleUrl: './full-color-message.component.scss',
  host: { role: 'status', '[class]': "type() + ' ' + position()" },
})
export class FullColorMessageComponent extends MessageBaseDirective {}
