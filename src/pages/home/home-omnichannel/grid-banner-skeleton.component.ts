/*
 * Fills a banner grid with placeholders while it loads. The number of columns decides both how
 * many there are, through QUANTIDADE, and their shape, through the squares class on the host.
 */
import { Component, computed, input } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** By the number of columns; no other home is foreseen. */
const QUANTIDADE: Partial<Record<number, number>> = { 1: 3, 2: 4 };

/** Three wide banners, or two rows of square ones. */
@Component({
  selector: 'orv-grid-banner-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    @for (banner of banners(); track $index) {
      <div><orv-base-skeleton class="set-sizes-in-parent" height="100%" radius="5px" /></div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
    }
    :host(.squares) {
      grid-template-columns: 1fr 1fr;
    }
    div {
      position: relative;
      height: 100px;

      :host(.squares) & {
        height: auto;
        aspect-ratio: 1;
      }
    }
  `,
  host: { '[class.squares]': 'numeroDeColunas() === 2' },
})
export class GridBannerSkeletonComponent {
  readonly numeroDeColunas = input(1);

  /**
   * One column gives 3 entries and two give 4; a number that isn't in the table gives none. The
   * entries are all undefined, which is why the template tracks them by index.
   */
  protected readonly banners = computed(() =>
    Array.from({ length: QUANTIDADE[this.numeroDeColunas()] ?? 0 }),
  );
}
