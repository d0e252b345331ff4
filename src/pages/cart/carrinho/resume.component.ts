/*
 * Draws the bar that leads on from the cart: placeholders while loading, otherwise one button with
 * the number of items, a label and the amount. All of it comes from the inputs, and a press is
 * only reported.
 */
import { I18nPluralPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { formatReais } from '@core/format/text';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** The way on from the cart, with what is in it and what it costs. */
@Component({
  selector: 'orv-resume',
  imports: [BaseSkeletonComponent, I18nPluralPipe, RippleDirective],
  template: `
    @if (isLoading()) {
      <div class="barra" aria-busy="true">
        <orv-base-skeleton width="3.5rem" />
        <strong><orv-base-skeleton width="9rem" /></strong>
        <orv-base-skeleton class="valor" width="4.5rem" />
      </div>
    } @else {
      <button
        type="button"
        class="barra"
        orvRipple
        [rippleColor]="'color-' + color() + '-contrast'"
        (click)="resumeClick.emit()"
      >
        <span>{{ itens() | i18nPlural: itensMap }}</span>
        <strong>{{ label() }}</strong>
        <span class="valor">{{ formatReais(valor()) }}</span>
      </button>
    }
  `,
  styleUrl: './resume.component.scss',
  host: { '[class]': 'color()' },
})
export class ResumeComponent {
  /** Placeholders in place of what is not known yet. */
  readonly isLoading = input(false);
  readonly label = input('');
  /**
   * Serves both as the host's class and as part of the ripple's colour name, so 'error' gives
   * 'color-error-contrast'. A further value needs both.
   */
  readonly color = input<'primary' | 'error'>('primary');
  readonly itens = input(0);
  readonly valor = input(0);

  /**
   * Can't fire while loading, because the button isn't drawn then.
   */
  readonly resumeClick = output();

  protected readonly formatReais = formatReais;
  /**
   * The exact keys win over `other`, where # becomes the number: 5 gives '5 itens'.
   */
  protected readonly itensMap = { '=0': 'Sem itens', '=1': '1 item', other: '# itens' };
}
