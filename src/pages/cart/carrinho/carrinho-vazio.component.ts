/*
 * Shows the empty-cart picture and text with a button to go on shopping. The component decides
 * nothing itself: it passes the press on to its parent.
 */
import { Component, inject, input, output } from '@angular/core';
import { ImagesPath } from '@core/settings/tokens';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';

/** Stands where the lines of the cart would be. */
@Component({
  selector: 'orv-carrinho-vazio',
  imports: [ButtonComponent, EmptyComponent],
  template: `
    <orv-empty
      text="Seu carrinho está vazio."
      [image]="imagem"
      [subtitle]="
        isDesktop() ? 'Navegue pelo nosso site, faça buscas e adicione produtos ao carrinho!' : ''
      "
    />
    <orv-button (btnClick)="continuarClick.emit()">Continuar Comprando</orv-button>
  `,
  styles: `
    :host {
      display: grid;
      /* Stays in its place when suggestions appear below. */
      align-content: start;
      padding-bottom: var(--space-6);
    }
    orv-button {
      justify-self: center;
    }
  `,
})
export class CarrinhoVazioComponent {
  /**
   * Only a wide window gets the longer hint below the text.
   */
  readonly isDesktop = input(false);

  readonly continuarClick = output();

  /**
   * Joined without a separator, so the injected path has to bring its own trailing slash.
   */
  protected readonly imagem = `${inject(ImagesPath)}shopping-cart.svg`;
}
