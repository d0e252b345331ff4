/*
 * Fills one view container either with the templated content or with `repeat` blocks, depending on
 * `isLoading`. Each change of an input empties the container and builds it anew.
 */
import { Directive, inject, input, OnChanges, TemplateRef, ViewContainerRef } from '@angular/core';
import { BaseSkeletonComponent } from './base-skeleton.component';

/**
 * Draws shimmering blocks in place of its content while the data loads:
 * `<p *orvSkeleton="isLoading(); width: '80px'; height: '33px'; repeat: 3">…</p>`.
 */
@Directive({ selector: '[orvSkeleton]' })
export class SkeletonDirective implements OnChanges {
  readonly isLoading = input(false, { alias: 'orvSkeleton' });
  readonly repeat = input(1, { alias: 'orvSkeletonRepeat' });
  readonly width = input<string>(undefined, { alias: 'orvSkeletonWidth' });
  readonly height = input<string>(undefined, { alias: 'orvSkeletonHeight' });
  readonly radius = input<string>(undefined, { alias: 'orvSkeletonRadius' });
  readonly className = input<readonly string[]>([], { alias: 'orvSkeletonClassName' });

  private readonly content = inject(TemplateRef);
  private readonly place = inject(ViewContainerRef);

  /**
   * Clearing comes first, or new blocks would pile up on the old ones. Content that is already
   * shown is also destroyed and recreated when only a size changes, so its inner state is lost.
   */
  ngOnChanges() {
    this.place.clear();
    if (!this.isLoading()) this.place.createEmbeddedView(this.content);
    else for (let i = 0; i < this.repeat(); i++) this.drawBlock();
  }

  /**
   * Sizes left undefined are passed on as they are, and the block then applies its own defaults.
   */
  private drawBlock() {
    const block = this.place.createComponent(BaseSkeletonComponent);
    block.setInput('width', this.width());
    block.setInput('height', this.height());
    block.setInput('radius', this.radius());
    block.setInput('className', this.className());
  }
}
