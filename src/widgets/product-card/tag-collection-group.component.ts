/*
 * Shows at most two of a product's collections as tags, in the order given. The height is fixed
 * and what overflows is hidden, so a tag that wraps to a second row is cut off rather than making
 * the tile taller.
 */
import { Component, input } from '@angular/core';
import type { ColecaoResumo } from '@core/records/produto';
import { TagCollectionComponent } from '../tag/tag-collection.component';

/** The first collections of a product. */
@Component({
  selector: 'orv-tag-collection-group',
  imports: [TagCollectionComponent],
  template: `
    @for (colecao of collections().slice(0, 2); track colecao.id) {
      <orv-tag-collection
        [label]="colecao.descricao_resumida"
        [icon]="colecao.icone"
        [id]="colecao.id"
        [slug]="colecao.slug"
        [size]="size()"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1);
      height: 1.25rem;
      overflow: hidden;
    }
    :host(.medium) {
      height: 1.5625rem;
    }
  `,
  host: { '[class]': 'size()' },
})
export class TagCollectionGroupComponent {
  /**
   * An empty list draws no tags, yet the host keeps its height.
   */
  readonly collections = input.required<readonly ColecaoResumo[]>();
  /**
   * Goes to each tag and also becomes the host's class, which sets the matching height.
   */
  readonly size = input<'small' | 'medium'>('small');
}
