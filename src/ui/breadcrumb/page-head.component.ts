import { Component, input, output } from '@angular/core';
import { Breadcrumb, BreadcrumbComponent } from './breadcrumb.component';

/** What a page begins with in a wide window. Both keep their place until they are known. */
@Component({
  selector: 'orv-page-head',
  imports: [BreadcrumbComponent],
  template: `
    <orv-breadcrumb
      [breadcrumbs]="breadcrumbs()"
      (breadCrumbClick)="breadCrumbClick.emit($event)"
    />
    <h1>{{ title() }}</h1>
  `,
  styles: `
    :host {
      display: block;
    }
    h1 {
      min-height: 1lh;
      margin: var(--space-2) 0 var(--space-4);
      font-size: var(--text-xxl);
      line-height: 1.25;
      overflow-wrap: anywhere;
    }
  `,
  // The browser would show the attribute as a tooltip.
  host: { '[attr.title]': 'null' },
})
export class PageHeadComponent {
  readonly title = input('');
  readonly breadcrumbs = input<readonly Breadcrumb[]>([]);
  readonly breadCrumbClick = output<string>();
}
