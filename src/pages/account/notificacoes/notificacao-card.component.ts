/*
 * Draws one notification as a button with its title, text and day. Three computed signals derive
 * all the variation from the notification: unread ones are marked, and expired ones say "Expirado"
 * instead of the day and lose the arrow. The card has no output of its own; the button's native
 * click bubbles up to the host element, where a parent listens.
 */
import { Component, computed, input } from '@angular/core';
import { expiredDueDate } from '@core/format/cupom';
import type { Notificacao } from '@core/records/atendimento';
import { isNaoLida } from '@state/context/notificacao/notificacao.selectors';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { diaDeEnvio } from './dia-de-envio';

/**
 * `min-width: 0` and `overflow-wrap` let a long word or address in the text break, where it would
 * otherwise push the arrow out of the row.
 */
@Component({
  selector: 'orv-notificacao-card',
  imports: [RippleDirective],
  template: `
    <button type="button" class="orv-border" orvRipple [class.lida]="!naoLida()">
      <span class="texto">
        @if (naoLida()) {
          <span class="orv-visually-hidden">Não lida:</span>
        }
        <strong>{{ notificacao().titulo }}</strong>
        <span>{{ notificacao().descricao }}</span>
        <span class="dia">{{ expirada() ? 'Expirado' : dia() }}</span>
      </span>
      @if (!expirada()) {
        <i class="orv-seta icon-chevron_right" aria-hidden="true" [class.menor]="isDesktop()"></i>
      }
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      width: 100%;
      padding: var(--space-4);
      border-radius: var(--corner-md);
      background: var(--orv-color-app-background-main);
      box-shadow: var(--shadow-1);
      font-size: var(--text-sm);
      text-align: start;
    }
    .lida {
      box-shadow: none;
      color: var(--orv-color-secondary-default-main);

      strong {
        font-weight: 500;
      }
    }
    .texto {
      flex: 1;
      display: grid;
      gap: var(--space-1);
      min-width: 0;
      overflow-wrap: anywhere;
    }
    strong {
      font-size: var(--text-md);
    }
    .dia {
      font-size: var(--text-xs);
    }
    i.menor {
      font-size: var(--text-xl);
    }
  `,
})
export class NotificacaoCardComponent {
  readonly notificacao = input.required<Notificacao>();
  /**
   * Affects nothing but the size of the arrow.
   */
  readonly isDesktop = input(false);

  /**
   * Used twice: its opposite sets the class `lida`, and the visually hidden "Não lida:" tells a
   * screen reader what the styling tells the eye.
   */
  protected readonly naoLida = computed(() => isNaoLida(this.notificacao()));
  /**
   * Recomputed when the notification changes, as the passing of time is no signal.
   */
  protected readonly expirada = computed(() => expiredDueDate(this.notificacao().data_final));
  protected readonly dia = computed(() => diaDeEnvio(this.notificacao().data_envio));
}
