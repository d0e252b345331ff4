/*
 * Renders a price and its unit as one short text, by default in the look of a small coloured tag.
 * The text is computed from the inputs, so it follows their changes.
 */
import { Component, computed, input } from '@angular/core';
import { formatReais } from '@core/format/text';

/** The price of a common measure, to compare products by: "R$ 2,50/100g". */
@Component({
  selector: 'orv-produto-preco-unidade',
  template: '{{ texto() }}',
  styles: `
    :host {
      color: var(--orv-color-secondary-default-main);
      font-size: 0.6875rem;
      /* Breaks only where large letters leave no room for it. */
      overflow-wrap: anywhere;
    }
    :host(.tag) {
      padding: 0.125rem 0.375rem;
      border-radius: 3px;
      background: color-mix(
        in srgb,
        var(--orv-color-primary-main) 15%,
        var(--orv-color-app-background-main)
      );
      color: var(--orv-color-primary-main);
      font-size: var(--text-xs);
      font-weight: 500;
    }
  `,
  host: { '[class.tag]': 'isTag()' },
})
export class ProdutoPrecoUnidadeComponent {
  readonly preco = input.required<number | null>();
  readonly siglaUnidade = input.required<string>();
  /**
   * Puts the tag class on the host; false leaves plain text in the secondary colour.
   */
  readonly isTag = input(true);

  /**
   * A null price is formatted as 0, so there is an amount before the slash even then.
   */
  protected readonly texto = computed(
    () => `${formatReais(this.preco() ?? 0)}/${this.siglaUnidade()}`,
  );
}
