import { Component, inject, input } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { trilhaDaPagina } from '@state/context/layout/trilha-da-pagina';
import { PageHeadComponent } from '@ui/breadcrumb/page-head.component';

/** The head of a page in a wide storefront, after the way by which the customer came. */
@Component({
  selector: 'orv-cabeca-pagina',
  imports: [PageHeadComponent],
  template: `
    @if (layoutUtils.isDesktop()) {
      <orv-page-head
        [title]="title()"
        [breadcrumbs]="trilha.itens()"
        (breadCrumbClick)="trilha.abrir($event)"
      />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  // The browser would show the attribute as a tooltip.
  host: { '[attr.title]': 'null' },
})
export class CabecaPaginaComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);

  readonly title = input.required<string>();

  protected readonly trilha = trilhaDaPagina(this.title);
}
