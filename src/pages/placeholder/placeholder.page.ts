/*
 * Shows a title taken from the route's data. Under the title "Menu" it also offers a button that
 * logs the customer out through AuthService.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AuthService } from '@state/context/cliente/auth.service';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';

/** Keeps the place of a screen that is still being built. */
@Component({
  selector: 'orv-placeholder-page',
  imports: [ButtonComponent, ScreenTitleComponent],
  template: `
    <orv-screen-title leftIcon="icon-arrow_back" [title]="titulo" [isShowDesktop]="true" />
    @if (titulo === 'Menu') {
      <orv-button type="outline" data-cy="sair" (btnClick)="authService.logout()">Sair</orv-button>
    }
  `,
  styles: `
    orv-button {
      max-width: 20rem;
      margin: var(--space-5) auto;
      padding: 0 var(--space-4);
    }
  `,
})
export class PlaceholderPage {
  /**
   * Read once, when the page is created. The text matters beyond display: the template compares it
   * with "Menu" exactly.
   */
  protected readonly titulo: string = inject(ActivatedRoute).snapshot.data['titulo'];
  protected readonly authService = inject(AuthService);
}
