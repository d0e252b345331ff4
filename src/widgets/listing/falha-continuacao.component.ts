/*
 * Shows the given text with a button to try again, in an element whose alert role has screen
 * readers announce it when it appears.
 */
import { Component, input, output } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';

/** Stands where a list ends because its next page could not be loaded. */
@Component({
  selector: 'orv-falha-continuacao',
  imports: [ButtonComponent],
  template: `
    <p>{{ texto() }}</p>
    <orv-button type="outline" (btnClick)="repetirClick.emit()">Tentar novamente</orv-button>
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--space-3);
      padding: var(--space-2) var(--space-4) var(--space-6);
    }
    orv-button {
      width: auto;
    }
  `,
  host: { role: 'alert' },
})
export class FalhaContinuacaoComponent {
  readonly texto = input.required<string>();

  /**
   * Nothing is loaded here: whoever listens has to know which page to ask for again.
   */
  readonly repetirClick = output();
}
