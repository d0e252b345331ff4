/*
 * Draws a card with the name of a list and, on request, its people, items and price. It keeps no
 * state of its own: values come in, and editarNome goes out for the parent to act on. The name
 * decides how the card is pressed. With one, the click on the card is ignored and the Editar
 * button emits; without one, a click anywhere on the card emits. The inner button has no handler
 * in that case because its click bubbles up to the card, and a handler of its own would emit
 * twice.
 */
import { I18nPluralPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { formatReais } from '@core/format/text';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';

/** The name of a list, and what it amounts to. Without a name, the whole card asks for one. */
@Component({
  selector: 'orv-card-lista-detalhes',
  imports: [ButtonComponent, CardBasicoComponent, I18nPluralPipe],
  template: `
    <!-- The keyboard presses the button inside. -->
    <orv-card-basico
      role="presentation"
      icon="icon-info"
      title="Detalhes"
      [disableRipple]="!!nome()"
      (click)="!nome() && editarNome.emit()"
    >
      @if (nome()) {
        <div class="nome">
          <p><small>Nome</small>{{ nome() }}</p>
          @if (podeEditar()) {
            <orv-button
              class="orv-botao-do-card"
              type="normal"
              size="small"
              [customSize]="true"
              (btnClick)="editarNome.emit()"
            >
              Editar
            </orv-button>
          }
        </div>
      } @else {
        <button type="button">Definir nome para a lista</button>
      }
      @if (exibirDetalhes()) {
        <hr class="orv-divider" />
        <ul>
          <li>
            <i class="icon-share" aria-hidden="true"></i>
            {{ quantidade_participantes() | i18nPlural: participantesMessageMap }}
          </li>
          <li>
            <i class="icon-shopping_basket" aria-hidden="true"></i>
            {{ quantidade_itens() | i18nPlural: itensMessageMap }}
          </li>
          <li>
            <i class="icon-monetization_on" aria-hidden="true"></i>
            {{ formatReais(preco()) }}
          </li>
        </ul>
      }
    </orv-card-basico>
  `,
  styles: `
    .nome {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-3);
    }
    p {
      flex: 1 9rem;
      overflow-wrap: anywhere;
    }
    small {
      display: block;
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-xs);
    }
    .orv-divider {
      margin: var(--space-3) 0;
      border-width: 1px 0 0;
    }
    ul {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: var(--space-1) var(--space-3);
      font-size: var(--text-sm);
    }
    i {
      color: var(--orv-color-secondary-main);
      font-size: 1.25em;
      vertical-align: -0.2em;
    }
  `,
})
export class CardListaDetalhesComponent {
  readonly nome = input('');
  /**
   * Null means not known, and i18nPlural renders it as no text at all, so an unknown count is
   * never shown as 0.
   */
  readonly quantidade_participantes = input<number | null>(null);
  readonly quantidade_itens = input<number | null>(null);
  readonly preco = input<number | null>(null);
  /**
   * Off unless the parent asks, so the figures and their divider stay away until it has them to
   * show.
   */
  readonly exibirDetalhes = input(false);
  /**
   * Governs the Editar button, which is drawn only beside an existing name.
   */
  readonly podeEditar = input(false);

  readonly editarNome = output();

  /**
   * A template reaches only members of its class, hence the field for an imported function.
   */
  protected readonly formatReais = formatReais;
  /**
   * An exact key such as "=1" goes before "other", and # takes the number: 1 gives "1 pessoa", 4
   * gives "4 pessoas", 0 gives "0 pessoas".
   */
  protected readonly participantesMessageMap = { '=1': '1 pessoa', other: '# pessoas' };
  /**
   * Unlike people, items have words for none: 0 gives "Sem itens", 1 gives "1 item", 12 gives "12
   * itens".
   */
  protected readonly itensMessageMap = { '=0': 'Sem itens', '=1': '1 item', other: '# itens' };
}
