/*
 * Shows a picture and a text with a button that asks the parent to try again, all inside an alert.
 */
import { Component, inject, input, output } from '@angular/core';
import { ImagesPath } from '@core/settings/tokens';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';

/** Stands where something could not be loaded, with a way to try again. */
@Component({
  selector: 'orv-falha',
  imports: [ButtonComponent, EmptyComponent],
  template: `
    <orv-empty [text]="texto()" [image]="imagem()" />
    <orv-button type="outline" (btnClick)="repetirClick.emit()">Tentar novamente</orv-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      padding-bottom: var(--space-6);
    }
  `,
  host: { role: 'alert' },
})
export class FalhaComponent {
  readonly texto = input.required<string>();
  /**
   * The token's value is joined to the file name as it is, so it has to bring its own closing
   * slash. A bound `image` replaces this default.
   */
  readonly imagem = input(`${inject(ImagesPath)}warning.svg`);

  readonly repetirClick = output();
}
