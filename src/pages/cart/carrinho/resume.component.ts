import { I18nPluralPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { formatReais } from '@core/format/text';
import { RippleDirective } from '@ui/ripple/ripple.directive';

/** The way on from the cart, with what is in it and what it costs. */
@Component({
  selector: 'orv-resume',
  imports: [I18nPluralPipe, RippleDirective],
  template: `
    <button
      type="button"
      orvRipple
      [rippleColor]="'color-' + color() + '-contrast'"
      (click)="resumeClick.emit()"
    >
      <span class="itens">{{ itens() | i18nPlural: itensMap }}</span>
      <strong>{{ label() }}</strong>
      <span class="valor">{{ formatReais(valor()) }}</span>
    </button>
  `,
  styleUrl: './resume.component.scss',
  host: { '[class]': 'color()' },
})
export class ResumeComponent {
  readonly label = input('');
  readonly color = input<'primary' | 'error'>('primary');
  readonly itens = input(0);
  readonly valor = input(0);

  readonly resumeClick = output();

  protected readonly formatReais = formatReais;
  protected readonly itensMap = { '=0': 'Sem itens', '=1': '1 item', other: '# itens' };
}
