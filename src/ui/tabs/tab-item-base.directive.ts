import { computed, Directive, HostAttributeToken, inject, input, output } from '@angular/core';

export type TabColor = 'primary' | 'secondary';

/**
 * One entry that can be chosen among several. Alone it is a button; in a group its place gives it
 * another role: "tab", or "none" where it only lends its look to a control around it.
 */
@Directive({
  host: {
    '[class.selected]': 'isCurrent()',
    '[class.secondary]': "color() === 'secondary'",
    '[class.disabled]': 'disabled()',
    '[attr.role]': 'role',
    '[attr.tabindex]': 'tabIndex()',
    '[attr.aria-selected]': "role === 'tab' ? isCurrent() : null",
    '[attr.aria-pressed]': "role === 'button' ? isCurrent() : null",
    '[attr.aria-disabled]': "role !== 'none' && disabled() ? true : null",
    '(click)': 'handleClick()',
    '(keydown.enter)': 'press($event)',
    '(keydown.space)': 'press($event)',
  },
})
export abstract class TabItemBaseDirective {
  readonly color = input<TabColor>('primary');
  /** A class that colours the icon apart from the label. */
  readonly iconColor = input('');
  /** A pill, not an underlined entry. */
  readonly rounded = input(false);
  readonly selected = input(false);
  readonly label = input('');
  readonly icon = input('');
  readonly count = input<string | number>('');
  readonly disabled = input(false);
  readonly disabledText = input('');
  readonly noBorder = input(false);

  readonly tabClick = output();

  protected readonly role = inject(new HostAttributeToken('role'), { optional: true }) ?? 'button';
  protected readonly isCurrent = computed(() => this.selected() && !this.disabled());
  protected readonly tabIndex = computed(() => {
    if (this.role === 'none') return null;
    return this.disabled() || (this.role === 'tab' && !this.selected()) ? -1 : 0;
  });
  protected readonly rippleColor = computed(() =>
    this.selected() && this.rounded() ? 'color-primary-contrast' : 'color-primary-main',
  );

  protected handleClick() {
    if (!this.disabled()) this.tabClick.emit();
  }

  protected press(event: Event) {
    if (this.role === 'none') return;
    event.preventDefault();
    this.handleClick();
  }
}
