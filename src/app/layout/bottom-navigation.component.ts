/*
 * Turns the branch's theme into the type and buttons of the navigation bar, which is not drawn at
 * all when no button is left.
 */
import { Component, computed, input } from '@angular/core';
import type { Tema } from '@core/records/aplicativo';
import { NavigationBarComponent } from './navigation-bar.component';
import { tabItens } from './tab-itens';

/** The tab bar with the buttons that the branch's theme switches on. */
@Component({
  selector: 'orv-bottom-navigation',
  imports: [NavigationBarComponent],
  template: `
    @if (tabItens().length) {
      <orv-navigation-bar [type]="type()" [tabItens]="tabItens()" [itensInCart]="itensInCart()" />
    }
  `,
})
export class BottomNavigationComponent {
  readonly itensInCart = input(0);
  readonly bottomNavigationTheme = input<Tema['component']['bottomNavigation']>();

  /**
   * With `||` an empty type falls back to `type_1`, just as a missing theme does.
   */
  readonly type = computed(() => this.bottomNavigationTheme()?.type || 'type_1');
  /**
   * Takes the input signal itself, unread, so the buttons can follow a theme that arrives later.
   */
  readonly tabItens = tabItens(this.bottomNavigationTheme);
}
