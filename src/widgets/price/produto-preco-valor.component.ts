/*
 * Shows an amount with its currency symbol in an element of its own, so that the symbol can be
 * smaller than the digits, and the unit after them. Two computed values feed the template, while
 * the size and weight inputs become classes on the host, which select --size.
 */
import { Component, computed, input } from '@angular/core';
import { unidadeDiferente } from '@core/format/produto';
import { formatReais } from '@core/format/text';
import type { TamanhoProdutoPreco } from './tamanho-produto-preco';

/** A price with its unit: "R$ 9,90 /un". */
@Component({
  selector: 'orv-produto-preco-valor',
  template: `<span class="valor"
      ><small>{{ texto()[0] }}&nbsp;</small>{{ texto()[1] }}</span
    >
    <span class="unidade"> {{ unidade() }}</span>`,
  styles: `
    :host {
      --size: 0.75rem;

      color: var(--orv-color-secondary-default-main);
      font-size: var(--size);
      line-height: 1.2;
    }
    .valor {
      white-space: nowrap;
    }
    :host(.grande) {
      --size: 1.125rem;
    }
    :host(.negrito) {
      --size: 1rem;
    }
    :host(.negrito.medio) {
      --size: 1.25rem;
    }
    :host(.negrito.grande) {
      --size: 1.875rem;
    }
    :host(.negrito) .valor {
      color: var(--orv-color-first-default-main);
      font-weight: 800;
      letter-spacing: -0.02em;
    }
    small {
      font-size: 1em;
    }
    :host(.negrito) small {
      font-size: 0.65em;
      font-weight: 700;
    }
    .unidade {
      color: var(--orv-color-secondary-default-main);
      font-size: max(0.5em, 0.75rem);
    }
  `,
  host: { '[class]': 'tamanho()', '[class.negrito]': 'isNegrito()' },
})
export class ProdutoPrecoValorComponent {
  readonly preco = input.required<number>();
  readonly siglaUnidade = input('UN');
  readonly quantidadeUnidade = input(1);
  /**
   * Becomes a class name on the host, so its values have to match the selectors above. The same
   * name gives another size in bold: 'grande' is 1.125rem plain and 1.875rem with negrito.
   */
  readonly tamanho = input<TamanhoProdutoPreco>('medio');
  readonly isNegrito = input(true);

  /** Currency and amount. */
  protected readonly texto = computed(() => formatReais(this.preco()).split('\u00a0'));
  /**
   * An empty result of unidadeDiferente is passed on as it is, so that no lone slash stands after
   * the price.
   */
  protected readonly unidade = computed(() => {
    const unidade = unidadeDiferente(this.quantidadeUnidade(), this.siglaUnidade());
    return unidade && `/${unidade}`;
  });
}
