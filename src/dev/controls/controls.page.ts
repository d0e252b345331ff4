import { NgComponentOutlet } from '@angular/common';
import { Component, inject, signal, Type } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { ThemeService } from '@ui/theme/theme.service';
import { map } from 'rxjs';
import { ORANGE_THEME } from './orange-theme';

/** Each control in all its states, one family at a time: /controles?familia=botoes. */
const FAMILIES: Record<string, () => Promise<Type<unknown>>> = {
  botoes: () => import('./buttons.demo').then((m) => m.ButtonsDemo),
  imagens: () => import('./images.demo').then((m) => m.ImagesDemo),
  campos: () => import('./fields.demo').then((m) => m.FieldsDemo),
  escolhas: () => import('./choices.demo').then((m) => m.ChoicesDemo),
  navegacao: () => import('./navigation.demo').then((m) => m.NavigationDemo),
  passos: () => import('./steps.demo').then((m) => m.StepsDemo),
  cartoes: () => import('./cards.demo').then((m) => m.CardsDemo),
  avisos: () => import('./overlays.demo').then((m) => m.OverlaysDemo),
  produtos: () => import('./products.demo').then((m) => m.ProductsDemo),
  vitrines: () => import('./showcases.demo').then((m) => m.ShowcasesDemo),
  listagens: () => import('./listings.demo').then((m) => m.ListingsDemo),
};

@Component({
  selector: 'orv-controls-page',
  imports: [NgComponentOutlet, RouterLink],
  template: `
    <header>
      <nav aria-label="Famílias">
        @for (name of names; track name) {
          <a
            routerLink="."
            [queryParams]="{ familia: name }"
            [attr.aria-current]="name === family() ? 'page' : null"
            >{{ name }}</a
          >
        }
      </nav>
      <button type="button" (click)="changeTheme()">Outro tema</button>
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
      justify-content: space-between;
    }
    header {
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

  protected readonly names = Object.keys(FAMILIES);
  protected readonly component = signal<Type<unknown> | null>(null);
  protected readonly family = toSignal(
    inject(ActivatedRoute).queryParamMap.pipe(
      map((query) => query.get('familia') ?? this.names[0]),
    ),
    { initialValue: this.names[0] },
  );

  constructor() {
    inject(ActivatedRoute).queryParamMap.subscribe(async (query) => {
      this.component.set((await FAMILIES[query.get('familia') ?? this.names[0]]?.()) ?? null);
    });
  }

  protected changeTheme() {
    this.other = !this.other;
    this.themeService.setupTheme(this.other ? ORANGE_THEME : undefined);
  }
}
