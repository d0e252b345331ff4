/*
 * Draws a horizontal header with one entry per tab and slides the row of panels to the selected
 * one. Clicks and keys on an entry go to the base class, and the new index comes back through
 * `isSelected` and `shift`. The header's element is also handed to the scroll service, which can
 * lock clicks for this group alone.
 */
import { afterRenderEffect, Component, ElementRef, input, viewChild } from '@angular/core';
import { ScrollableService } from '@core/scroll/scrollable.service';
import { TabGroupBaseDirective } from './tab-group-base.directive';
import { TabItemComponent } from './tab-item.component';

/** Tabs above their panels. */
@Component({
  selector: 'orv-tab-group',
  imports: [TabItemComponent],
  template: `
    <div #contentHeader class="header" role="tablist">
      @for (tab of _allTabs(); track tab) {
        <orv-tab-item
          role="tab"
          [color]="color()"
          [rounded]="rounded()"
          [icon]="tab.icon()"
          [label]="tab.label()"
          [count]="tab.count()"
          [disabled]="tab.disabled()"
          [selected]="isSelected($index)"
          (tabClick)="_handleClick($index)"
          (keydown)="onKeydown($event)"
        />
      }
    </div>
    <div class="panels">
      <div class="row" [style.transform]="shift()"><ng-content select="orv-tab" /></div>
    </div>
  `,
  styleUrl: './tab-group.component.scss',
  providers: [ScrollableService],
  host: {
    '[class.rounded]': 'rounded()',
    '[class.scrollable]': 'scrollable()',
    '[class.desktop]': 'isDesktop()',
  },
})
export class TabGroupComponent extends TabGroupBaseDirective {
  readonly rounded = input(false);
  /** The header scrolls sideways; otherwise its entries share its width. */
  readonly scrollable = input(false);
  /**
   * Sets only a class on the host; the keys and the selection stay the same.
   */
  readonly isDesktop = input(false);

  private readonly contentHeader = viewChild.required<ElementRef<HTMLElement>>('contentHeader');

  constructor() {
    super();
    // Runs after rendering, when the header element exists, and again whenever `scrollable`
    // changes.
    afterRenderEffect((onCleanup) => {
      const header = this.contentHeader().nativeElement;
      // `listenTo` returns the function that stops listening. As a cleanup it runs before each
      // rerun and when the group goes, so listeners don't pile up.
      if (this.scrollable()) onCleanup(this.scrollableService.listenTo(header));
    });
  }
}
