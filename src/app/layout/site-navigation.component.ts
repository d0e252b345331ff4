import { Component } from '@angular/core';
import { MenuItem } from '@core/navigation/menu-itens';
import { BadgeComponent } from '@ui/badge/badge.component';
import { NavigationBarComponent } from './navigation-bar.component';

/** The tabs of a wide window, which stand in the storefront's header. */
@Component({
  selector: 'orv-site-navigation',
  imports: [BadgeComponent],
  template: `
    <nav aria-label="Principal">
      @for (item of tabItens(); track item.key) {
        <button
          type="button"
          [attr.aria-current]="isOpen(item) ? 'page' : null"
          (click)="open(item)"
        >
          <span class="icon">
            <i [class]="'icon-' + item.icon"></i>
            @if (item.center && itensInCart() > 0) {
              <orv-badge position="end" [number]="itensInCart().toString()" />
            }
          </span>
          {{ item.title }}
        </button>
      }
    </nav>
  `,
  styles: `
    nav {
      display: flex;
      gap: var(--space-1);
    }
    button {
      display: grid;
      justify-items: center;
      gap: 0.125rem;
      min-width: 4rem;
      padding: var(--space-2);
      border-radius: var(--corner-md);
      font-size: var(--text-xs);
      font-weight: 500;
      white-space: nowrap;
      transition: background var(--quick);

      &:hover,
      &[aria-current] {
        background: color-mix(in srgb, currentColor 8%, transparent);
      }
    }
    .icon {
      position: relative;
      font-size: 1.5rem;
      line-height: 1;
    }
  `,
})
export class SiteNavigationComponent extends NavigationBarComponent {
  /** Pages without a tab belong to the menu, which covers the header: nothing marks it there. */
  protected isOpen({ value }: MenuItem) {
    return value !== 'menu' && value === this.value();
  }

  /** The cart's leads back from there in the app alone. */
  protected open(item: MenuItem) {
    if (!item.center || !this.isOpen(item)) this.handleItemClick(item);
  }
}
