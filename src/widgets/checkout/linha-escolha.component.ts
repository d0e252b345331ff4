import { Component, input } from '@angular/core';

/** The row of a card where nothing is chosen yet. A press on the card around it leads to the choice. */
@Component({
  selector: 'orv-linha-escolha',
  template: `
    <button type="button" [disabled]="disabled()">
      <ng-content />
      <i class="orv-seta icon-chevron_right" aria-hidden="true"></i>
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-2);
      width: 100%;
      min-height: 2.75rem;
      /* As high as its text among the card's rows, and as a finger for a press. */
      margin: calc((1.4em - 2.75rem) / 2) 0;
      border-radius: var(--corner-sm);
      font-size: var(--text-sm);
      font-weight: 600;
      text-align: left;
    }
    :disabled {
      color: var(--disabled-text);
      cursor: default;

      i {
        display: none;
      }
    }
  `,
})
export class LinhaEscolhaComponent {
  readonly disabled = input(false);
}
