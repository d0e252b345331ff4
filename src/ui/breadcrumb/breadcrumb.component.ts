/*
 * Draws the trail in the order of `breadcrumbs` and sends out the link of a pressed crumb, without
 * navigating itself. Earlier crumbs are buttons followed by an arrow; the last is plain text
 * marked as the current page. An empty list draws no `nav`, while the host still takes up its
 * height.
 */
import { Component, input, output } from '@angular/core';

export interface Breadcrumb {
  label: string;
  /** Address of the route. */
  link: string;
}

/** The way to the current page; whoever shows it opens the link that was pressed. */
@Component({
  selector: 'orv-breadcrumb',
  template: `
    @if (breadcrumbs().length) {
      <nav aria-label="Você está em">
        <ol>
          @for (crumb of breadcrumbs(); track $index) {
            <li>
              @if ($last) {
                <span class="orv-breadcrumb-label last" aria-current="page">{{ crumb.label }}</span>
              } @else {
                <button
                  type="button"
                  class="orv-breadcrumb-label"
                  (click)="breadCrumbClick.emit(crumb.link)"
                >
                  {{ crumb.label }}
                </button>
                <i class="orv-breadcrumb-icon icon-chevron_right" aria-hidden="true"></i>
              }
            </li>
          }
        </ol>
      </nav>
    }
  `,
  styles: `
    /* As high as one line, also before there is any. */
    :host {
      display: block;
      min-height: 1.375rem;
    }
    ol {
      display: flex;
      flex-wrap: wrap;
    }
    li {
      display: flex;
      align-items: center;
      color: var(--orv-color-first-default-main);
    }
    .orv-breadcrumb-label {
      padding: var(--space-1) 0;
      font-size: var(--text-xs);
      line-height: 14px;
      letter-spacing: 0.5px;
      text-align: left;
    }
    button:hover {
      text-decoration: underline;
    }
    .last {
      font-weight: 700;
    }
    .orv-breadcrumb-icon {
      margin: 0 var(--space-1);
      font-size: 14px;
    }
  `,
})
export class BreadcrumbComponent {
  /**
   * The last entry counts as the current page and its link is not used; a single entry gives no
   * button at all. Crumbs are tracked by position, so two may share a link.
   */
  readonly breadcrumbs = input<readonly Breadcrumb[]>([]);
  readonly breadCrumbClick = output<string>();
}
