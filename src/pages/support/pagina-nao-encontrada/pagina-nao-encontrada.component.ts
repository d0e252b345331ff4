/*
 * Puts the not-found view on a routable page and answers its button by going to the root address.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { PaginaNaoEncontradaViewComponent } from './pagina-nao-encontrada-view.component';

/** Where an address leads that names something the shop doesn't have. */
@Component({
  selector: 'orv-pagina-nao-encontrada',
  imports: [PaginaNaoEncontradaViewComponent],
  template: '<orv-pagina-nao-encontrada-view (redirectPage)="redirectPage()" />',
  styles: ':host { display: flex; flex-direction: column; }',
  host: { class: 'orv-page-content' },
})
export class PaginaNaoEncontradaComponent {
  private readonly router = inject(Router);

  protected redirectPage() {
    // The leading slash makes the address absolute, whatever page failed. Nothing waits for the
    // navigation's promise.
    void this.router.navigateByUrl('/');
  }
}
