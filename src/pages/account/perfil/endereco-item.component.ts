/*
 * Shows one address and, on request, a button beside it. The parent supplies the button's label
 * and decides what a click does, so the same item serves for display and for actions.
 */
import { Component, input, output } from '@angular/core';
import type { Endereco } from '@core/records/cliente';
import { ButtonComponent } from '@ui/button/button.component';

/** An address in three lines, with a button if need be. */
@Component({
  selector: 'orv-endereco-item',
  imports: [ButtonComponent],
  template: `
    <div class="lines">
      <strong>{{ endereco().titulo }}{{ endereco().principal ? ' - Principal' : '' }}</strong>
      <span>{{ endereco().logradouro }}, {{ endereco().numero }}</span>
      <span>
        @if (endereco().complemento) {
          {{ endereco().complemento }},
        }
        {{ endereco().bairro }}
      </span>
    </div>
    @if (button()) {
      <orv-button
        class="orv-botao-do-card"
        type="normal"
        size="small"
        [customSize]="true"
        [ariaLabel]="button() + ' ' + endereco().titulo"
        (btnClick)="buttonClick.emit($event)"
      >
        {{ button() }}
      </orv-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-3);
      padding: var(--space-3) 0;
    }
    .lines {
      flex: 1 1 8rem;
      display: grid;
      overflow-wrap: anywhere;
      font-size: var(--text-sm);
    }
    span {
      color: var(--orv-color-secondary-default-main);
    }
  `,
})
export class EnderecoItemComponent {
  /**
   * A comma follows the complement only if there is one: "Apto 2, Centro", or just "Centro".
   */
  readonly endereco = input.required<Endereco>();
  /**
   * Empty means no button. The label is joined with the address's title for screen readers, as in
   * "Editar Casa", so that buttons in a list can be told apart.
   */
  readonly button = input('');
  /**
   * Passes on the button's own event, so a parent can stop it from bubbling.
   */
  readonly buttonClick = output<MouseEvent>();
}
