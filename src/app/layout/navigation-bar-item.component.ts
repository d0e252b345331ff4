/*
 * Derives the icon and the ripple colour of one tab button from its menu item, its inputs and the
 * theme, as signals that follow each change of an input.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { MenuItem } from '@core/navigation/menu-itens';
import { BadgeComponent } from '@ui/badge/badge.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { ThemeService } from '@ui/theme/theme.service';

@Component({
  selector: 'orv-navigation-bar-item',
  imports: [BadgeComponent, RippleDirective],
  templateUrl: './navigation-bar-item.component.html',
  styleUrl: './navigation-bar-item.component.scss',
  host: { '[class.center]': 'item().center' },
})
export class NavigationBarItemComponent {
  private readonly themeService = inject(ThemeService);

  readonly item = input.required<MenuItem>();
  readonly type = input('type_1');
  readonly active = input(false);
  readonly badge = input(0);
  readonly itemClick = output<MenuItem>();

  /**
   * An active centre item becomes a close icon under type_1 alone. An active item whose icon is
   * 'cart' gives 'icon-close' there if it is the centre one, and 'icon-cart_filled' otherwise.
   */
  protected readonly icon = computed(() => {
    const { icon, center } = this.item();
    if (!this.active()) return `icon-${icon}`;
    return center && this.type() === 'type_1' ? 'icon-close' : `icon-${icon}_filled`;
  });

  /** The longest name makes all of them smaller. */
  protected readonly hasDepartments = computed(
    () => this.themeService.theme.component.bottomNavigation.buttons['departments'],
  );

  /**
   * A colour set in the theme for the bar wins over the primary one. For a centre item without a
   * notch colour, inactive gives 'color-primary-contrast' and active 'color-primary-main'.
   */
  protected readonly rippleColor = computed(() => {
    const { icon, notch } = this.themeService.theme.component.navigationBar.color;
    const bar = 'component-navigation-bar-color';
    if (!this.item().center) return icon.main ? `${bar}-icon-main` : 'color-primary-main';
    const shade = this.active() ? 'main' : 'contrast';
    return notch.main ? `${bar}-notch-${shade}` : `color-primary-${shade}`;
  });
}
