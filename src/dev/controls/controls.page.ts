/*
 * Shows one family of demos at a time, chosen by a query parameter, under a bar of links and a
 * button that switches the theme. A link changes only the query; the subscription in the
 * constructor turns it into a family name, loads that family's component on demand and hands it to
 * the outlet.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject, signal, Type } from '@angular/core';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { SlugifyUtils } from '@core/text/slugify-utils';
import { ButtonComponent } from '@ui/button/button.component';
import { ThemeService } from '@ui/theme/theme.service';
import { ORANGE_THEME } from './orange-theme';

/** Each control in all its states, one family at a time: /controles?familia=botoes. */
const FAMILIES: Record<string, () => Promise<Type<unknown>>> = {
  // The keys are both the link texts and the source of the slugs, and their order is the order of
  // the links. This first entry is also the fallback.
  Botões: () => import('./buttons.demo').then((m) => m.ButtonsDemo),
  Imagens: () => import('./images.demo').then((m) => m.ImagesDemo),
  Campos: () => import('./fields.demo').then((m) => m.FieldsDemo),
  Escolhas: () => import('./choices.demo').then((m) => m.ChoicesDemo),
  Navegação: () => import('./navigation.demo').then((m) => m.NavigationDemo),
  Passos: () => import('./steps.demo').then((m) => m.StepsDemo),
  Cartões: () => import('./cards.demo').then((m) => m.CardsDemo),
  Avisos: () => import('./overlays.demo').then((m) => m.OverlaysDemo),
  Produtos: () => import('./products.demo').then((m) => m.ProductsDemo),
  Vitrines: () => import('./showcases.demo').then((m) => m.ShowcasesDemo),
  Compra: () => import('./checkout.demo').then((m) => m.CheckoutDemo),
};

@Component({
  selector: 'orv-controls-page',
  imports: [ButtonComponent, NgComponentOutlet, RouterLink],
  template: `
    <header>
      <nav aria-label="Famílias">
        @for (name of names; track name) {
          <a
            routerLink="."
            [queryParams]="{ familia: slugify(name) }"
            [attr.aria-current]="name === family() ? 'page' : null"
            >{{ name }}</a
          >
        }
      </nav>
      <orv-button type="outline" size="ex-small" (btnClick)="changeTheme()">Outro tema</orv-button>
    </header>
    <main>
      <h1>{{ family() }}</h1>
      <ng-container *ngComponentOutlet="component()" />
    </main>
  `,
  styles: `
    header,
    nav {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
    }
    header {
      align-items: center;
      justify-content: space-between;
      padding: var(--space-3) var(--space-4);
      background: var(--orv-color-complementary-main);
    }
    [aria-current] {
      font-weight: 700;
    }
    main {
      max-width: var(--width-content);
      margin: auto;
      padding: var(--space-4);
    }
  `,
})
export class ControlsPage {
  private readonly themeService = inject(ThemeService);
  private other = false;

  /**
   * Called as a method of this page, so it must not rely on this being SlugifyUtils.
   */
  protected readonly slugify = SlugifyUtils.slugify;
  protected readonly names = Object.keys(FAMILIES);
  protected readonly family = signal('');
  /**
   * While this is null, the outlet renders nothing.
   */
  protected readonly component = signal<Type<unknown> | null>(null);

  constructor() {
    inject(ActivatedRoute).queryParamMap.subscribe(async (query) => {
      const asked = query.get('familia');
      // Slugs are compared, not names, so 'botoes' finds Botões. A missing parameter gives null,
      // which equals no slug, and like an unknown one leads to the first family.
      const family = this.names.find((name) => this.slugify(name) === asked) ?? this.names[0];
      // Set before the await, so the heading and the marked link change at once while the previous
      // demo stays until the new one has loaded.
      this.family.set(family);
      this.component.set(await FAMILIES[family]());
    });
  }

  protected changeTheme() {
    this.other = !this.other;
    // The first press passes the orange theme, the second undefined, and so on in turn.
    this.themeService.setupTheme(this.other ? ORANGE_THEME : undefined);
  }
}
