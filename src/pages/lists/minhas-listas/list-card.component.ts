/*
 * Draws one list as a button with its name, number of participants, number of items and total
 * price, adding the creator when the list is shared. It declares no output, so a host listens for
 * the native click that bubbles up from the button. Missing counts become 0 in the template before
 * the plural maps turn them into words.
 */
import { I18nPluralPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { formatReais } from '@core/format/text';
import type { Lista } from '@core/records/lista';
import { RippleDirective } from '@ui/ripple/ripple.directive';

/** A shopping list among others on the phone. The whole card is pressed. */
@Component({
  selector: 'orv-list-card',
  imports: [I18nPluralPipe, RippleDirective],
  template: `
    @let lista = list();
    <button type="button" orvRipple>
      <span class="nome">{{ lista.nome || 'Lista' }}</span>
      @if (lista.compartilhada) {
        <span class="criador">{{ lista.nome_criador }}</span>
      }
      <span class="linha">
        <span>
          <i class="icon-share" aria-hidden="true"></i>
          {{ lista.quantidade_participantes || 0 | i18nPlural: participantesMessageMap }}
        </span>
        <span>
          <i class="icon-shopping_basket" aria-hidden="true"></i>
          {{ lista.quantidade || 0 | i18nPlural: itensMessageMap }}
        </span>
        <span>
          <i class="icon-monetization_on" aria-hidden="true"></i>
          {{ formatReais(lista.preco) }}
        </span>
      </span>
    </button>
  `,
  styles: `
    button {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      justify-content: space-between;
      gap: var(--space-3);
      width: 100%;
      padding: var(--space-4);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-lg);
      text-align: start;
      overflow-wrap: anywhere;
    }
    .nome {
      flex: 1 1 8rem;
      font-weight: 600;
    }
    .criador,
    .linha {
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-xs);
    }
    .linha {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: var(--space-1) var(--space-3);
      width: 100%;
    }
    i {
      font-size: 1.25em;
      vertical-align: -0.2em;
    }
  `,
})
export class ListCardComponent {
  readonly list = input.required<Lista>();

  protected readonly formatReais = formatReais;
  /**
   * The pipe tries an exact key such as '=1' before it falls back to other, where # becomes the
   * number. So 1 gives '1 participante' and 4 gives '4 participantes'. Zero has no key of its own
   * here and reads '0 participantes'.
   */
  protected readonly participantesMessageMap = { '=1': '1 participante', other: '# participantes' };
  /**
   * Zero has its own text here, and a missing quantidade arrives as 0 too: both read 'Sem itens',
   * while 1 reads '1 item' and 12 reads '12 itens'.
   */
  protected readonly itensMessageMap = { '=0': 'Sem itens', '=1': '1 item', other: '# itens' };
}
