import { Component, computed, input, output } from '@angular/core';
import { RippleDirective } from '@ui/ripple/ripple.directive';

/** Attributes may come without a value. */
const flag = (value: boolean | string | null | undefined) =>
  value !== undefined && value !== null && value !== false && value !== 'false';

const themeColor = (color: string) =>
  color === 'primary' || color === 'secondary' ? `var(--orv-color-${color}-main)` : color;

/** A row of a menu: a glyph or a picture, what it opens, and what there is to know of it. */
@Component({
  selector: 'orv-menu-item',
  imports: [RippleDirective],
  templateUrl: './menu-item.component.html',
  styleUrl: './menu-item.component.scss',
  host: {
    '[class.desktop]': 'isDesktop()',
    '[class.no-padding-left]': 'noPaddingLeft()',
    '[class.active]': 'active()',
    '[style.--color]': 'rowColor()',
    '[style.--icon-color]': 'glyphColor()',
  },
})
export class MenuItemComponent {
  /** Class of the glyph. */
  readonly icon = input('');
  readonly title = input('');
  readonly subtitle = input('');
  readonly info = input('');
  /** Takes the place of a missing glyph. */
  readonly image = input<string | null>(null);
  /** A row of a dropdown shows texts only. */
  readonly type = input<'mobile' | 'desktop' | 'dropdown'>('mobile');
  /** The card around the row leaves its left edge to the row. */
  readonly noPaddingLeft = input(false);
  readonly isDesktop = input(false);
  /** The row of the page on screen. */
  readonly active = input(false, { transform: flag });
  readonly showDivider = input(true, { transform: flag });
  /** "primary", "secondary", or any colour of the browser. */
  readonly color = input('primary');
  readonly iconColor = input<string>();

  readonly menuClick = output<MenuItemComponent>();

  protected readonly rowColor = computed(() => themeColor(this.color()));
  protected readonly glyphColor = computed(() => themeColor(this.iconColor() ?? this.color()));

  protected onMenuClick() {
    this.menuClick.emit(this);
  }
}
