import { Component, input, signal } from '@angular/core';

/** One panel of a tab group, and what the group's header says of it. */
@Component({
  selector: 'orv-tab',
  template: '<ng-content />',
  styles: `
    :host {
      display: block;
      flex: none;
      width: 100%;
      overflow-y: auto;
      scrollbar-width: none;
    }
  `,
  host: {
    role: 'tabpanel',
    '[attr.aria-label]': 'chidrenLabel() || label()',
    '[attr.inert]': "isShown() ? null : ''",
  },
})
export class TabComponent {
  readonly label = input('');
  readonly icon = input('');
  readonly count = input<string | number>('');
  readonly disabled = input(false);
  /** For the page's own use. */
  readonly id = input<unknown>();

  // The rest concerns the side menu.
  /** Draws `label` and `icon` as a heading above the tab's own row. */
  readonly showParent = input(false);
  readonly chidrenLabel = input('');
  readonly chidrenIcon = input('');
  readonly disabledText = input('');

  /** Set by the group. */
  readonly isShown = signal(false);
}
