import { Component, input, output } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';

/** A row of a card, with the button that changes what it says. A picture or a switch has its side. */
@Component({
  selector: 'orv-linha-alteravel',
  imports: [ButtonComponent],
  template: `
    <ng-content select="orv-image" />
    <div><ng-content /></div>
    <ng-content select="orv-toggle" />
    @if (botao(); as botao) {
      <orv-button
        class="orv-botao-do-card"
        type="normal"
        size="small"
        [customSize]="true"
        [ariaLabel]="botao + ' ' + oQue()"
        (btnClick)="$event.stopPropagation(); botaoClick.emit()"
      >
        <span [class.orv-color-error-main]="botao === 'Remover'">{{ botao }}</span>
      </orv-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-3);
      font-size: var(--text-sm);
    }
    div {
      flex: 1 1 6rem;
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class LinhaAlteravelComponent {
  readonly botao = input<'Alterar' | 'Remover' | null>(null);
  /** Goes on from the button's text, for those who don't see the row: "Alterar o troco". */
  readonly oQue = input('');

  /** The card around it doesn't hear of the press. */
  readonly botaoClick = output();
}
