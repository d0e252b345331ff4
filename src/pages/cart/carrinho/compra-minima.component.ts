/*
 * Works out what is missing to the minimum purchase and shows it as an error band, or draws
 * nothing once the cart is valid. A minimum of 50 and a price of 42 give a lack of 8.
 */
import { Component, computed, input } from '@angular/core';
import { formatReais } from '@core/format/text';
import type { Carrinho } from '@core/records/carrinho';
import { isCarrinhoValido } from './carrinho-valido';
import { FullColorMessageComponent } from './full-color-message.component';

/** Tells how much a cart lacks that costs too little to be bought. */
@Component({
  selector: 'orv-compra-minima',
  imports: [FullColorMessageComponent],
  template: `
    @if (!isValido()) {
      <orv-full-color-message type="error" icon="icon-error_outline" position="neutral">
        Faltam <strong>{{ formatReais(carrinho().valor_minimo - carrinho().preco) }}</strong> para a
        compra mínima de <strong>{{ formatReais(carrinho().valor_minimo) }}</strong>
      </orv-full-color-message>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class CompraMinimaComponent {
  readonly carrinho = input.required<Carrinho>();

  protected readonly formatReais = formatReais;
  /**
   * The same test guards the way on, so band and button can't disagree.
   */
  protected readonly isValido = computed(() => isCarrinhoValido(this.carrinho()));
}
