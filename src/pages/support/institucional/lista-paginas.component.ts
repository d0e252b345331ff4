/*
 * Renders one button per page and hands the tapped page to the parent, which decides where it
 * leads. Rows are tracked by `id`, so ids must be unique; a reloaded list with the same ids keeps
 * its buttons.
 */
import { Component, input, output } from '@angular/core';
import type { PaginaInstitucional } from '@core/records/atendimento';
import { RippleDirective } from '@ui/ripple/ripple.directive';

/** A row for each page. */
@Component({
  selector: 'orv-lista-paginas',
  imports: [RippleDirective],
  template: `
    @for (pagina of paginas(); track pagina.id) {
      <button
        type="button"
        orvRipple
        rippleBorderRadius="0"
        [attr.data-cy]="'list_pagina_' + pagina.id"
        (click)="cardClick.emit(pagina)"
      >
        {{ pagina.titulo }}
        <i class="orv-seta icon-chevron_right" aria-hidden="true"></i>
      </button>
      <div class="orv-divider"></div>
    }
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-3);
      width: 100%;
      min-height: 3.5rem;
      padding: var(--space-3) var(--space-4);
      text-align: start;
      overflow-wrap: anywhere;
    }
  `,
})
export class ListaPaginasComponent {
  /**
   * Empty by default, which renders nothing: placeholder and failure are up to the parent.
   */
  readonly paginas = input<readonly PaginaInstitucional[]>([]);

  /**
   * Carries the whole page, since its destination depends on kind, slug and link together.
   */
  readonly cardClick = output<PaginaInstitucional>();
}
