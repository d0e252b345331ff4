import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, contentChild, input, TemplateRef } from '@angular/core';

/**
 * Repeats a placeholder item, the template `#skeletonContent`, which learns whether its item is an
 * even one. The placeholder of a widget extends this class and hands its
 * inputs on to an `orv-base-component-skeleton` in its view.
 */
@Component({
  selector: 'orv-base-component-skeleton',
  imports: [NgTemplateOutlet],
  template: `
    @for (isEven of items(); track $index) {
      <div class="item">
        @if (skeletonContent(); as content) {
          <ng-container *ngTemplateOutlet="content; context: { $implicit: isEven }" />
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
    }
    :host(.flex-wrap) {
      flex-wrap: wrap;
    }
    .item {
      display: flex;
      flex-direction: column;
      gap: var(--space-2);
    }
  `,
  host: { '[class.flex-wrap]': "listDirection() === 'vertical'" },
})
export class BaseComponentSkeletonComponent {
  readonly quantity = input(6);
  readonly listDirection = input<'horizontal' | 'vertical'>('horizontal');

  protected readonly skeletonContent =
    contentChild<TemplateRef<{ $implicit: boolean }>>('skeletonContent');
  protected readonly items = computed(() =>
    Array.from({ length: this.quantity() }, (_, i) => i % 2 === 1),
  );
}
