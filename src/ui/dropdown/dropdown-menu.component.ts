/*
 * Draws a list box that shows itself through `showPanel` while `open` is true. The element's own
 * parent serves as the anchor, so where the tag stands in a template decides where the list
 * appears. Cancelling `mousedown` keeps the browser from moving the focus off the opener when an
 * entry is pressed.
 */
import { afterRenderEffect, Component, ElementRef, inject, input, output } from '@angular/core';
import type { DropdownItemEvent } from './dropdown-item-event';
import { showPanel } from './show-panel';

export type AnimationDirection =
  | 'top-left-to-bottom-right'
  | 'top-right-to-bottom-left'
  | 'bottom-left-to-top-right'
  | 'bottom-right-to-top-left'
  | 'left-to-right'
  | 'right-to-left'
  | 'top-to-bottom'
  | 'bottom-to-top';

/**
 * A list of `orv-dropdown-item` beside the element that holds it. Whoever opens it keeps the focus
 * and the keys.
 */
@Component({
  selector: 'orv-dropdown-menu',
  template: '<ng-content />',
  styleUrl: './dropdown-menu.component.scss',
  host: {
    role: 'listbox',
    popover: 'manual',
    '[class]': 'animationDirection()',
    '[class.open]': 'open()',
    '[class.backdrop]': 'backdrop()',
    '[class.scroll-style]': 'isDesktop()',
    '(mousedown)': '$event.preventDefault()',
  },
})
export class DropdownMenuComponent {
  readonly open = input(false);
  /** In the middle of the dimmed page. */
  readonly backdrop = input(false);
  readonly animationDirection = input<AnimationDirection>('bottom-right-to-top-left');
  readonly isDesktop = input(false);

  readonly itemClick = output<DropdownItemEvent>();

  constructor() {
    const panel = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Runs again after a render in which `open` changed. The registered cleanup runs before that
    // next run and on destruction, so the popover is hidden and its frame loop stops. The gap is 4
    // pixels.
    afterRenderEffect((onCleanup) => {
      if (this.open() && panel.parentElement) onCleanup(showPanel(panel, panel.parentElement, 4));
    });
  }
}
