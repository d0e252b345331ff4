import { Component, computed, input } from '@angular/core';
import { COMBO_OFERTA_TAG } from '@core/constants';
import type { ColecaoResumo, Oferta } from '@core/records/produto';
import { TagCollectionGroupComponent } from '@widgets/product-card/tag-collection-group.component';
import { TagComponent } from '@widgets/tag/tag.component';

/** The offer and the collections of a product, each with a way to its page. */
@Component({
  selector: 'orv-carousel-tags',
  imports: [TagCollectionGroupComponent, TagComponent],
  template: `
    @if (tag(); as oferta) {
      <orv-tag
        type="full-rounded"
        [label]="oferta.nome"
        [classeOferta]="oferta.classe_oferta"
        [tag]="oferta.tag"
        [isTextSmall]="isDesktop()"
      />
    }
    @if (!isDesktop() && collections().length) {
      <orv-tag-collection-group size="medium" [collections]="collections()" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-2);
    }
  `,
})
export class CarouselTagsComponent {
  readonly isDesktop = input(false);
  readonly oferta = input<Pick<Oferta, 'nome' | 'classe_oferta' | 'tag'> | null>();
  readonly collections = input<readonly ColecaoResumo[]>([]);
  /** The product belongs to a combo, which counts more than its own offer. */
  readonly combo = input(false);

  protected readonly tag = computed(() => (this.combo() ? COMBO_OFERTA_TAG : this.oferta()));
}
