/*
 * Two buttons, for pieces and for weight, that show the current measure and tell which one was
 * pressed. The component keeps no choice of its own: the pressed state follows the input, so it
 * moves only when the parent answers an event with a new value.
 */
import { Component, input, output } from '@angular/core';
import { RippleDirective } from '@ui/ripple/ripple.directive';

/** Whether a product is counted by the piece or by weight. */
@Component({
  selector: 'orv-seletor-de-peso',
  imports: [RippleDirective],
  template: `
    <button
      type="button"
      orvRipple
      [disabled]="disabled()"
      [attr.aria-pressed]="defaultSelection() === 'unit'"
      (click)="unidadeSelecionada.emit()"
    >
      @if (hasDetailProduct()) {
        <i class="icon-und"></i>
      }
      Unidade
    </button>
    <button
      type="button"
      orvRipple
      [disabled]="disabled()"
      [attr.aria-pressed]="defaultSelection() === 'weight'"
      (click)="pesoSelecionado.emit()"
    >
      @if (hasDetailProduct()) {
        <i class="icon-weight"></i>
      }
      Peso
    </button>
  `,
  styleUrl: './seletor-de-peso.component.scss',
  host: {
    role: 'group',
    'aria-label': 'Comprar por',
    '[class.detalhe]': 'hasDetailProduct()',
    '[class.tablet]': 'isTablet()',
  },
})
export class SeletorDePesoComponent {
  /**
   * The only source of the pressed state, which assistive technology reads from aria-pressed;
   * exactly one of the two buttons has it.
   */
  readonly defaultSelection = input<'unit' | 'weight'>('unit');
  /** The large form of the product's page. */
  readonly hasDetailProduct = input(false);
  readonly isTablet = input(false);
  readonly disabled = input(false);

  /**
   * Also told when this measure is already the current one, so a listener must bear a repeated
   * choice.
   */
  readonly unidadeSelecionada = output();
  readonly pesoSelecionado = output();
}
